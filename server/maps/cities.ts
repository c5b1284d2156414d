/**
 * Holds the cities that the made-up map is built around and answers which of them is nearest to a
 * place and whether a place counts as open sea. Both answers rest on distance, a flat
 * approximation in kilometres. The rows of the table become the objects in cities, in the same
 * order, and these very objects are handed out.
 */
export interface Place {
  lat: number;
  lng: number;
}

export interface City extends Place {
  name: string;
  district: string;
  state: string;
  /** The first three digits of its postal codes. */
  pin: string;
}

/**
 * Latitude stands before longitude. The pin is text, because three more digits are appended to it:
 * 600 and 001 make 600001.
 */
const table: [name: string, lat: number, lng: number, district: string, state: string, pin: string][] = [
  ['Chennai', 13.0827, 80.2707, 'Chennai', 'Tamil Nadu', '600'],
  ['Mumbai', 19.076, 72.8777, 'Mumbai', 'Maharashtra', '400'],
  ['New Delhi', 28.6139, 77.209, 'New Delhi', 'Delhi', '110'],
  ['Bengaluru', 12.9716, 77.5946, 'Bengaluru Urban', 'Karnataka', '560'],
  ['Kolkata', 22.5726, 88.3639, 'Kolkata', 'West Bengal', '700'],
  ['Hyderabad', 17.385, 78.4867, 'Hyderabad', 'Telangana', '500'],
  ['Ahmedabad', 23.0225, 72.5714, 'Ahmedabad', 'Gujarat', '380'],
  ['Pune', 18.5204, 73.8567, 'Pune', 'Maharashtra', '411'],
  ['Jaipur', 26.9124, 75.7873, 'Jaipur', 'Rajasthan', '302'],
  ['Lucknow', 26.8467, 80.9462, 'Lucknow', 'Uttar Pradesh', '226'],
  ['Guwahati', 26.1445, 91.7362, 'Kamrup Metropolitan', 'Assam', '781'],
  ['Srinagar', 34.0837, 74.7973, 'Srinagar', 'Jammu and Kashmir', '190'],
  ['Nagpur', 21.1458, 79.0882, 'Nagpur', 'Maharashtra', '440'],
  ['Patna', 25.5941, 85.1376, 'Patna', 'Bihar', '800'],
  ['Bhopal', 23.2599, 77.4126, 'Bhopal', 'Madhya Pradesh', '462'],
  ['Visakhapatnam', 17.6868, 83.2185, 'Visakhapatnam', 'Andhra Pradesh', '530'],
  ['Bhubaneswar', 20.2961, 85.8245, 'Khordha', 'Odisha', '751'],
  ['Kochi', 9.9312, 76.2673, 'Ernakulam', 'Kerala', '682'],
  ['Port Blair', 11.6234, 92.7265, 'South Andaman', 'Andaman and Nicobar Islands', '744'],
  ['Coimbatore', 11.0168, 76.9558, 'Coimbatore', 'Tamil Nadu', '641'],
  ['Madurai', 9.9252, 78.1198, 'Madurai', 'Tamil Nadu', '625'],
  ['Tiruchirappalli', 10.7905, 78.7047, 'Tiruchirappalli', 'Tamil Nadu', '620'],
  ['Salem', 11.6643, 78.146, 'Salem', 'Tamil Nadu', '636'],
  ['Tirunelveli', 8.7139, 77.7567, 'Tirunelveli', 'Tamil Nadu', '627'],
  ['Vellore', 12.9165, 79.1325, 'Vellore', 'Tamil Nadu', '632'],
  ['Puducherry', 11.9416, 79.8083, 'Puducherry', 'Puducherry', '605'],
  ['Thiruvananthapuram', 8.5241, 76.9366, 'Thiruvananthapuram', 'Kerala', '695'],
  ['Kozhikode', 11.2588, 75.7804, 'Kozhikode', 'Kerala', '673'],
  ['Mysuru', 12.2958, 76.6394, 'Mysuru', 'Karnataka', '570'],
  ['Mangaluru', 12.9141, 74.856, 'Dakshina Kannada', 'Karnataka', '575'],
  ['Hubballi', 15.3647, 75.124, 'Dharwad', 'Karnataka', '580'],
  ['Panaji', 15.4909, 73.8278, 'North Goa', 'Goa', '403'],
  ['Vijayawada', 16.5062, 80.648, 'NTR', 'Andhra Pradesh', '520'],
  ['Surat', 21.1702, 72.8311, 'Surat', 'Gujarat', '395'],
  ['Rajkot', 22.3039, 70.8022, 'Rajkot', 'Gujarat', '360'],
  ['Indore', 22.7196, 75.8577, 'Indore', 'Madhya Pradesh', '452'],
  ['Raipur', 21.2514, 81.6296, 'Raipur', 'Chhattisgarh', '492'],
  ['Ranchi', 23.3441, 85.3096, 'Ranchi', 'Jharkhand', '834'],
  ['Varanasi', 25.3176, 82.9739, 'Varanasi', 'Uttar Pradesh', '221'],
  ['Agra', 27.1767, 78.0081, 'Agra', 'Uttar Pradesh', '282'],
  ['Jodhpur', 26.2389, 73.0243, 'Jodhpur', 'Rajasthan', '342'],
  ['Chandigarh', 30.7333, 76.7794, 'Chandigarh', 'Chandigarh', '160'],
  ['Amritsar', 31.634, 74.8723, 'Amritsar', 'Punjab', '143'],
  ['Dehradun', 30.3165, 78.0322, 'Dehradun', 'Uttarakhand', '248'],
];

/**
 * Large and remote cities come first. The map leaves out names that would cover earlier ones, so theirs show from far
 * away.
 */
export const cities: City[] = table.map(([name, lat, lng, district, state, pin]) => ({
  name,
  lat,
  lng,
  district,
  state,
  pin,
}));

export function nearestCity(place: Place): City {
  // Measures the way to each city. Coordinates must be real numbers: with NaN the minimum is NaN
  // too, indexOf gives -1 and the result is undefined.
  const distances = cities.map((city) => distance(city, place));
  // On a tie the earlier city wins. The object comes from cities itself, which matters because
  // middleOf looks cities up by identity and would not find a copy.
  return cities[distances.indexOf(Math.min(...distances))];
}

/**
 * True for the open sea around India, and at 0°, 0°. All land far away has the names of the nearest city, so that the
 * app can be tried from everywhere.
 */
export function atSea(place: Place): boolean {
  const { lat, lng } = place;
  // The first box spans the seas around India but also much of its land; the second surrounds 0°,
  // 0°.
  const open = (lat > -50 && lat < 24 && lng > 52 && lng < 95) || (Math.abs(lat) < 4 && Math.abs(lng) < 8);
  // The distance keeps land and coast in the box from counting as sea. At 10° north, 88° east the
  // nearest city is Port Blair, about 547 km away, so that is sea; Bhopal lies in the box too, but
  // at 0 km from a city.
  return open && distance(nearestCity(place), place) > 400;
}

/** Kilometres, near enough to compare. */
export function distance(one: Place, other: Place): number {
  const north = one.lat - other.lat;
  // Degrees of longitude shrink towards the poles, so they are scaled by the cosine of the mean
  // latitude. Dividing by 360 both halves the sum and turns degrees into radians.
  const east = (one.lng - other.lng) * Math.cos(((one.lat + other.lat) * Math.PI) / 360);
  // One degree is about 111.2 km. Chennai and Bengaluru differ by 0.11° north and a scaled 2.61°
  // east, which gives about 290 km.
  return Math.hypot(north, east) * 111.2;
}
