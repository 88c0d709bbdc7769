namespace Mobbi.WorldAnimals;

/// <summary>Component for a hole on the bottom of a sandcastle brick, which fits on a peg.</summary>
public sealed class Hole : Component
{
    /// <summary>Peg to which the hole is connected, or null.</summary>
    public Peg? ConnectedPeg { get; set; }

    public bool IsOccupied => ConnectedPeg is not null;
}
