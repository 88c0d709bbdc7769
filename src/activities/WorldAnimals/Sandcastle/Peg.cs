namespace Mobbi.WorldAnimals;

/// <summary>A knob on top of a brick.</summary>
public sealed class Peg : Component
{
    /// <summary>What sits on it.</summary>
    public Hole? ConnectedHole { get; set; }

    /// <summary>A figure stands over it.</summary>
    public bool IsForceOccupied { get; set; }

    public bool IsOccupied => ConnectedHole is not null || IsForceOccupied;

    public Brick ParentBrick => field ??= this.RequireAbove<Brick>();
}
