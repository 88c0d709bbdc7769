namespace Mobbi.SpaceShuttle;

/// <summary>Gravity of a world in the gravity sub-scene.</summary>
public enum GravityState { Heavy, Low, Zero, Normal }
