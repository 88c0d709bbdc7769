namespace Mobbi.SpaceShuttle;

/// <summary>Gravity of a world.</summary>
public enum GravityState { Heavy, Low, Zero, Normal }
