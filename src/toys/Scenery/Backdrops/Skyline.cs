namespace Toybox.Toys.Scenery;

/// <summary>
/// Prefab of three rows of distant scenery, which get paler with distance. The rows repeat, so that they can scroll endlessly.
/// </summary>
public sealed record Skyline : IPrefab
{
    /// <summary>Length after which the skyline repeats, in units.</summary>
    public const float RepeatLength = 48;

    internal const int RowCount = 3;

    static readonly Cache<(Skyline Skyline, int Row), Model> rows = new(capacity: 24);

    readonly Action<SkylineRow> draw;

    Skyline(Action<SkylineRow> draw, Colour near, Colour far)
    {
        this.draw = draw;
        NearColour = near;
        FarColour = far;
    }

    public string Name => "Skyline";

    public Colour NearColour { get; init; }

    public Colour FarColour { get; init; }

    /// <summary>Vertical scale of the skyline. Lower values leave more sky visible.</summary>
    public float Height { get; init; } = 1;

    public float Width { get; init; } = 120;

    public static Skyline Hills(Colour? near = null, Colour? far = null) =>
        new(SkylineHills.DrawHills, near ?? Palette.Leaf.Mix(Palette.Lime, .55f), far ?? Palette.Lagoon.Mix(Palette.Leaf, .4f));

    public static Skyline Trees(Colour? near = null, Colour? far = null) =>
        new(SkylineForests.DrawTrees, near ?? Palette.Leaf.Mix(Palette.Lime, .45f), far ?? Palette.Leaf);

    public static Skyline Firs(Colour? near = null, Colour? far = null) =>
        new(SkylineForests.DrawFirs, near ?? Palette.Pine.Mix(Palette.Leaf, .6f), far ?? Palette.Lagoon);

    public static Skyline Mountains(Colour? near = null, Colour? far = null) =>
        new(SkylineHills.DrawMountains, near ?? new(0xB4C4EC), far ?? new(0x8C9CD8));

    public static Skyline Mesas(Colour? near = null, Colour? far = null) =>
        new(SkylineMesas.DrawMesas, near ?? new(0xDC8450), far ?? new(0xC07078));

    /// <summary>Returns a skyline of houses. Their windows light up in the dark.</summary>
    public static Skyline Town(Colour? near = null, Colour? far = null) =>
        new(SkylineTown.DrawTown, near ?? new(0x9C8CCC), far ?? new(0xC0C4EC));

    public static Skyline Reef(Colour? near = null, Colour? far = null) =>
        new(SkylineSea.DrawReef, near ?? new(0x58A8B8), far ?? new(0x3C78B8));

    public static Skyline Clouds(Colour? near = null, Colour? far = null) =>
        new(SkylineHills.DrawClouds, near ?? Palette.Milk, far ?? new(0xFFDCE0));

    /// <summary>Returns a skyline of open water with distant islands.</summary>
    public static Skyline Sea(Colour? water = null, Colour? islands = null) =>
        new(SkylineSea.DrawSea, water ?? new(0x48D0D8), islands ?? Palette.Leaf);

    public void Build(SceneObject sceneObject)
    {
        for (int row = 0; row < RowCount; row++)
        {
            // The cache ignores the width, which does not change the model.
            var shape = this with { Width = 0 };
            var model = rows.GetOrCreate((shape, row), static key => key.Skyline.DrawRow(key.Row));
            float distance = row * (6 + row);
            sceneObject.AddChild($"Row {row + 1}", new(0, 0, distance)).AddModelRow("Scenery", model, RepeatLength, Width, 0);
        }
    }

    Model DrawRow(int row) => BackdropParts.CreateModel(mesh =>
    {
        using var _ = mesh.PushScale(y: Height);
        draw(new(mesh, row, this));
    });
}
