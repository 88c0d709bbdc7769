namespace Mobbi.WorldAnimals;

/// <summary>Peg on top of a sandcastle brick.</summary>
public sealed class Peg : Component
{
    /// <summary>Hole connected to the peg, or null.</summary>
    public Hole? ConnectedHole { get; set; }

    /// <summary>Whether a character is on the peg.</summary>
    public bool IsForceOccupied { get; set; }

    public bool IsOccupied => ConnectedHole is not null || IsForceOccupied;

    public Brick ParentBrick => field ??= this.RequireInParents<Brick>();
}
