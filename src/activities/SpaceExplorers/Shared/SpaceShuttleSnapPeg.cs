namespace Mobbi.SpaceExplorers;

/// <summary>
/// Peg (<see cref="BaseSnapPeg"/>) at the shuttle's doors. Astronauts and cargo items dropped on it are loaded into the shuttle.
/// </summary>
public sealed class SpaceShuttleSnapPeg : BaseSnapPeg;
