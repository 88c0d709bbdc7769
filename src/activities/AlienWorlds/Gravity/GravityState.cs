namespace Mobbi.SpaceShuttle;

/// <summary>How much things weigh.</summary>
public enum GravityState { Heavy, Low, Zero, Normal }
