namespace Mobbi.SpaceExplorers;

/// <summary>Peg of the shuttle. Astronauts and items that are dropped on it board the shuttle.</summary>
public sealed class SpaceShuttleSnapPeg : BaseSnapPeg;
