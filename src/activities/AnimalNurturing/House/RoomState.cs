namespace Mobbi.AnimalNurturing;

/// <summary>Rooms of the pet's house, in the order of their buttons.</summary>
public enum RoomState { Kitchen, Bedroom, Bathroom }
