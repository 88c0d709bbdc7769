namespace Mobbi.PlayHouse;

enum PugAudio { None, Bark, Grunt, GruntPickUp }
