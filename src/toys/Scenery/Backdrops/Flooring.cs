namespace Toybox.Toys.Scenery;

/// <summary>
/// A rectangle of ground at the height of its object: a whole floor, or a path, a pad or a mat that lies a hair above one.
/// </summary>
public sealed record Flooring(Pattern Pattern) : IDesign
{
    public string Name => "Floor";

    public float Wide { get; init; } = 80;

    /// <summary>The z of its near edge.</summary>
    public float Front { get; init; } = -16;

    public float Back { get; init; } = 14;

    /// <summary>Things that fall land on it.</summary>
    public bool IsSolid { get; init; } = true;

    public void Furnish(SceneObject thing)
    {
        Covering.Of(Pattern).Lay(thing, new(-Wide / 2, Front), new(Wide / 2, Back));
        if (!IsSolid) return;
        Solid.Box(new(Wide, 2, Back - Front), new(0, -1, (Front + Back) / 2)).Furnish(thing);
        thing.With<StrewnFloor>().pattern = Pattern;
    }
}
