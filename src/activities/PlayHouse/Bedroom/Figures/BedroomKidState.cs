namespace Mobbi.PlayHouse;

enum BedroomKidState { AwakeOutOfBed, AwakeInBed, Sleeping, Transitioning }
