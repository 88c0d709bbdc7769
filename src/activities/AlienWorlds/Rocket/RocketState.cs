namespace Mobbi.SpaceShuttle;

/// <summary>
/// Stage of the rocket's cycle: <c>Idle</c> until the first landing, and <c>Exploded</c> while the player builds a new rocket from its
/// bricks.
/// </summary>
public enum RocketState { Idle, Launched, Exploded, Landed }
