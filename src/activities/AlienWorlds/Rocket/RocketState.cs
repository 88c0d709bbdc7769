namespace Mobbi.SpaceShuttle;

/// <summary>State of the rocket. It is <c>Idle</c> until the first landing.</summary>
public enum RocketState { Idle, Launched, Exploded, Landed }
