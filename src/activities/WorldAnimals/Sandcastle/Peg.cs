namespace Mobbi.WorldAnimals;

/// <summary>Peg on top of a brick.</summary>
public sealed class Peg : Component
{
    /// <summary>Hole of the brick on the peg, or null.</summary>
    public Hole? ConnectedHole { get; set; }

    /// <summary>Whether a figure stands on the peg.</summary>
    public bool IsForceOccupied { get; set; }

    public bool IsOccupied => ConnectedHole is not null || IsForceOccupied;

    public Brick ParentBrick => field ??= this.RequireInParents<Brick>();
}
