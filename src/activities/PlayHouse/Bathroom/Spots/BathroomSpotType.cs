namespace Mobbi.PlayHouse;

enum BathroomSpotType { None, Rug, Sink, Stool, Toilet, Bathtub }
