namespace Mobbi.WorldAnimals;

/// <summary>Component for a peg on top of a sandcastle brick.</summary>
public sealed class Peg : Component
{
    /// <summary>Hole of the brick that is connected to the peg, or null.</summary>
    public Hole? ConnectedHole { get; set; }

    /// <summary>Whether a figure stands on the peg.</summary>
    public bool IsForceOccupied { get; set; }

    public bool IsOccupied => ConnectedHole is not null || IsForceOccupied;

    public Brick ParentBrick => field ??= this.RequireInParents<Brick>();
}
