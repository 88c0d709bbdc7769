namespace Toybox.Toys.Scenery;

/// <summary>A floor and the wall behind it, which fill the picture.</summary>
public sealed record RoomBackdrop(Pattern Floor, Pattern Wall) : IDesign
{
    public string Name => "Room";

    public float Wide { get; init; } = 64;

    /// <summary>The z of the wall.</summary>
    public float Back { get; init; } = 8;

    /// <inheritdoc cref="Walling.Lower"/>
    public Pattern? Lower { get; init; }

    public float LowerHigh { get; init; } = 3.4f;

    /// <inheritdoc cref="Walling.Trim"/>
    public Colour Trim { get; init; } = Palette.Milk;

    /// <inheritdoc cref="Walling.HasSkirting"/>
    public bool HasSkirting { get; init; } = true;

    public IReadOnlyList<WallWindow> Windows { get; init; } = [];

    /// <summary>What the windows show below the sky.</summary>
    public Skyline View { get; init; } = Skyline.Trees();

    /// <summary>The ground outside, where a window is low enough to show it.</summary>
    public Pattern Outside { get; init; } = Pattern.Grass();

    public void Furnish(SceneObject thing)
    {
        const float Garden = 14;
        thing.Put(new Flooring(Floor) { Wide = Wide, Back = Back });
        Walling wall =
            new(Wall) { Wide = Wide, Lower = Lower, LowerHigh = LowerHigh, Trim = Trim, HasSkirting = HasSkirting, Windows = Windows };
        thing.Put(wall, new(0, 0, Back));
        Solid.Box(new(Wide, 24, 2), new(0, 12, Back + 1)).Furnish(thing);
        if (Windows.Count == 0) return;
        thing.Put(View with { Wide = Wide }, new(0, 0, Back + Garden));
        if (Windows.Any(window => window.Sill < 3))
            thing.Put(new Flooring(Outside) { Wide = 1.5f * Wide, Front = Back, Back = Back + Garden, IsSolid = false });
    }
}
