namespace Mobbi.PlayHouse;

enum BathroomCharacterState { Invalid, Idle, OnToilet, InBath, OnStool, AtSink, Drying, Jumping }
