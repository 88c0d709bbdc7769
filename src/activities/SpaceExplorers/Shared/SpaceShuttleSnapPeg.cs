namespace Mobbi.SpaceExplorers;

/// <summary>
/// Peg (<see cref="BaseSnapPeg"/>) at the doors of the shuttle. Astronauts and cargo items that are dropped on it board the shuttle.
/// </summary>
public sealed class SpaceShuttleSnapPeg : BaseSnapPeg;
