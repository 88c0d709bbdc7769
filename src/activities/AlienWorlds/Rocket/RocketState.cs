namespace Mobbi.SpaceShuttle;

/// <summary>State of the rocket. Idle means that it has not landed for the first time yet.</summary>
public enum RocketState { Idle, Launched, Exploded, Landed }
