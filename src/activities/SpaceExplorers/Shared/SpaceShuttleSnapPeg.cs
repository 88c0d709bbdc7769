namespace Mobbi.SpaceExplorers;

/// <summary>Peg of the shuttle. Astronauts and items that are dropped on it go on board.</summary>
public sealed class SpaceShuttleSnapPeg : BaseSnapPeg;
