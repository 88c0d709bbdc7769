namespace Mobbi.SpaceShuttle;

/// <summary>Kind of gravity of a world in the gravity sub-scene.</summary>
public enum GravityState { Heavy, Low, Zero, Normal }
