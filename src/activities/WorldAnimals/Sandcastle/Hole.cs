namespace Mobbi.WorldAnimals;

/// <summary>Hole in the bottom of a sandcastle brick, which fits onto a peg.</summary>
public sealed class Hole : Component
{
    /// <summary>Peg connected to the hole, or null.</summary>
    public Peg? ConnectedPeg { get; set; }

    public bool IsOccupied => ConnectedPeg is not null;
}
