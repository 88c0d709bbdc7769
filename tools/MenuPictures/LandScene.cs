namespace Toybox.MenuPictures;

/// <summary>
/// Scene of a single layer of the landscape behind the menu, without a background. Its left and right edges join seamlessly.
/// </summary>
sealed class LandScene(LandScene.Strip strip, bool isNight) : Scene
{
    // Width of a landscape layer, in units.
    const float StripLength = 24;

    public static readonly IReadOnlyList<Strip> Strips =
    [
        new("Far hills", Width: 1200, Height: 360, 7.2f, Palette.Lagoon.Mix(Palette.Sky, .45f),
            new(StripLength, Height: 4.6f, .9f, 2, .4f)),
        new("Hills", Width: 1440, Height: 420, 7, Palette.Leaf.Mix(Palette.Lagoon, .25f), new(StripLength, Height: 3.1f, .6f, 2, 2.6f)),
        new("Meadow", Width: 1680, Height: 420, 6, Palette.Leaf.Mix(Palette.Lime, .55f), new(StripLength, Height: 1.7f, .3f, 3, 1.1f)),
        new("Clouds", Width: 1200, Height: 360, 7.2f, Palette.Milk, Ridge: null),
    ];

    /// <summary>Describes a layer of the landscape.</summary>
    /// <param name="WorldHeight">Height of the layer, in units.</param>
    public sealed record Strip(string Name, int Width, int Height, float WorldHeight, Colour Colour, Ridge? Ridge);

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, strip.WorldHeight / 2, -20), name: "Camera");
        camera.IsMain = true;
        camera.OrthographicSize = StripLength / strip.Width * strip.Height / 2;
        camera.Background = RgbaColour.Clear;
        camera.FocusRange = new(0, 400);
        camera.Transform.Position = new(0, camera.OrthographicSize!.Value, -20);
        var zone = Add<LightingZone>();
        zone.Lighting = (isNight ? LightingPresets.Evening : LightingPresets.Day) with { FogRange = new(900, 999) };
        // Moves the shadow area far away, because flat layers must not have shadows.
        zone.ShadowBounds = new(new(500), new(501));
        if (strip.Ridge is { } ridge) AddRidge(ridge);
        foreach (var (toy, x, height, yaw, y) in GetToys()) AddRepeatedly(toy, x, height, yaw, y);
    }

    void AddRidge(Ridge ridge) => this.AddBackdropPart("Hills", Model.Create(mesh =>
    {
        mesh.Paint = strip.Colour.WithGloss(.12f);
        mesh.AddExtruded(CreateOutline(mesh, ridge), thickness: 1, edgeRadius: .3f);
    }), new(0, 0, 6));

    /// <summary>
    /// Adds three copies of a model, each one layer width apart, so that a model that extends beyond one edge of the picture continues at
    /// the other.
    /// </summary>
    void AddRepeatedly(Toy toy, float x, float height, float yaw, float y)
    {
        var bounds = toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Middle].Bounds;
        float scale = height / (bounds.Max.Y - MathF.Max(bounds.Min.Y, 0));
        float ground = strip.Ridge is { } ridge ? ridge.GetHeight(x) - .25f : 0;
        for (int i = -1; i <= 1; i++) Add(toy, new(x + i * StripLength, ground + y, 4.4f), yaw, scale);
    }

    // Creates the outline of a landscape layer. It is wider than the picture, so that its ends are not visible.
    static Outline CreateOutline(MeshBuilder mesh, Ridge ridge)
    {
        int parts = mesh.GetStepCount(90);
        var corners = new List<Vector2>();
        for (int i = 0; i <= parts; i++)
        {
            float x = StripLength * (.75f - 1.5f * i / parts);
            corners.Add(new(x, ridge.GetHeight(x)));
        }
        return mesh.RoundedOutline(.1f, [.. corners, new(-.75f * StripLength, -2), new(.75f * StripLength, -2)]);
    }

    /// <summary>Returns the models on the landscape layer. Their heights are in units, and y is the height above the ground.</summary>
    IEnumerable<(Toy Toy, float X, float Height, float Yaw, float Y)> GetToys() => strip.Name switch
    {
        "Far hills" =>
        [
            (Toy.Windmill(), -6, 1.7f, 10, 0),
            (Toy.Castle(), 5.5f, 1.8f, 0, 0),
            (Toy.Fir(), -1, .9f, 0, 0),
            (Toy.Fir(), -1.8f, .7f, 0, 0),
            (Toy.Fir(), 9.6f, .8f, 0, 0),
        ],
        "Hills" =>
        [
            (Toy.House(Palette.Milk, Palette.Poppy), -7.6f, 1.7f, 8, 0),
            (Toy.House(Palette.Honey, Palette.Ocean), -5.4f, 1.4f, -6, 0),
            (Toy.Tree(), -9.4f, 1.5f, 0, 0),
            (Toy.Fir(), 1, 1.6f, 0, 0),
            (Toy.Fir(), 2.1f, 1.3f, 0, 0),
            (Toy.Fir(), .2f, 1.1f, 0, 0),
            (Toy.Barn(), 6.6f, 1.8f, -8, 0),
            (Toy.Poplar(), 9, 1.9f, 0, 0),
        ],
        "Meadow" =>
        [
            (Toy.AppleTree(), -8.4f, 2.3f, 0, 0),
            (Toy.Bush(), -6.4f, .8f, 0, 0),
            (Toy.Flower(Palette.Blossom), -3.6f, .7f, 0, 0),
            (Toy.Flower(Palette.Milk), -2.8f, .6f, 0, 0),
            (Toy.Animal("sheep"), .6f, 1, 150, 0),
            (Toy.Animal("sheep"), 2.3f, .8f, 205, 0),
            (Toy.Bush(), 5, .9f, 40, 0),
            (Toy.Flower(Palette.Honey), 6.5f, .7f, 0, 0),
            (Toy.Tree(), 8.6f, 2, 0, 0),
            (Toy.Mushroom(), 10.4f, .6f, 0, 0),
        ],
        _ =>
        [
            (Toy.Cloud(kind: 0), -7.5f, 1.5f, 0, 3.9f),
            (Toy.Cloud(kind: 1), 1, 1.2f, 0, 5),
            (Toy.Cloud(kind: 2), 8, 1.4f, 0, 3.2f),
        ],
    };
}
