namespace Mobbi.SpaceExplorers;

/// <summary>The peg of the shuttle: whoever is let go on it goes on board.</summary>
public sealed class SpaceShuttleSnapPeg : BaseSnapPeg;
