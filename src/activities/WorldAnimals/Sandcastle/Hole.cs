namespace Mobbi.WorldAnimals;

/// <summary>Where a brick has room for a peg, on its underside.</summary>
public sealed class Hole : Component
{
    public Peg? ConnectedPeg { get; set; }

    public bool IsOccupied => ConnectedPeg is not null;
}
