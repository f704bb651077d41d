// On a phone all screens lie in one file, and each runs when it is first opened.
export {};
