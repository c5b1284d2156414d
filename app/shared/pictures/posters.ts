/** The addresses of a post's pictures; a picture that isn't there has none. */
export function posterPictures(
  folder: string,
  { avatar, avatar1, avatar2 }: { avatar: string; avatar1: string; avatar2: string },
): string[] {
  return [
    avatar && `${folder}/avatar.png`,
    avatar1 && `${folder}/avatar1.png`,
    avatar2 && `${folder}/avatar2.png`,
  ];
}
