namespace Mobbi.AnimalNurturing;

/// <summary>The rooms, in the order of their buttons.</summary>
public enum RoomState { Kitchen, Bedroom, Bathroom }
