namespace Mobbi.SpaceShuttle;

/// <summary>What has happened to the rocket last.</summary>
public enum RocketState { Idle, Launched, Exploded, Landed }
