namespace Mobbi.WorldAnimals;

/// <summary>Component for a hole on the bottom of a brick, which fits on a peg.</summary>
public sealed class Hole : Component
{
    /// <summary>Peg in the hole, or null.</summary>
    public Peg? ConnectedPeg { get; set; }

    public bool IsOccupied => ConnectedPeg is not null;
}
