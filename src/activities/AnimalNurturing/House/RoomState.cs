namespace Mobbi.AnimalNurturing;

/// <summary>Rooms of the house, in the order of their buttons.</summary>
public enum RoomState { Kitchen, Bedroom, Bathroom }
