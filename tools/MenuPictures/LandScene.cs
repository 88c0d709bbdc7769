namespace Toybox.MenuPictures;

/// <summary>
/// Scene of a single layer of the landscape behind the menu, without a background. Its left and right edges join seamlessly.
/// </summary>
sealed class LandScene(LandScene.Strip strip, bool isNight) : Scene
{
    // Width of a landscape layer, in units.
    const float StripLength = 24;

    // Right end of the outline, which is wider than the picture. The left end is at the same distance from the centre.
    const float OutlineEnd = .75f * StripLength;

    public static readonly IReadOnlyList<Strip> Strips =
    [
        new("Far hills", Width: 1200, Height: 360, static () =>
        [
            new(Toy.Windmill(), X: -6, Height: 1.7f, Yaw: 10),
            new(Toy.Castle(), X: 5.5f, Height: 1.8f),
            new(Toy.Fir(), X: -1, Height: .9f),
            new(Toy.Fir(), X: -1.8f, Height: .7f),
            new(Toy.Fir(), X: 9.6f, Height: .8f),
        ])
        {
            Ridge = new(StripLength, Height: 4.6f, .9f, 2, .4f),
            Colour = Palette.Lagoon.Mix(Palette.Sky, .45f),
        },
        new("Hills", Width: 1440, Height: 420, static () =>
        [
            new(Toy.House(Palette.Milk, Palette.Poppy), X: -7.6f, Height: 1.7f, Yaw: 8),
            new(Toy.House(Palette.Honey, Palette.Ocean), X: -5.4f, Height: 1.4f, Yaw: -6),
            new(Toy.Tree(), X: -9.4f, Height: 1.5f),
            new(Toy.Fir(), X: 1, Height: 1.6f),
            new(Toy.Fir(), X: 2.1f, Height: 1.3f),
            new(Toy.Fir(), X: .2f, Height: 1.1f),
            new(Toy.Barn(), X: 6.6f, Height: 1.8f, Yaw: -8),
            new(Toy.Poplar(), X: 9, Height: 1.9f),
        ])
        {
            Ridge = new(StripLength, Height: 3.1f, .6f, 2, 2.6f),
            Colour = Palette.Leaf.Mix(Palette.Lagoon, .25f),
        },
        new("Meadow", Width: 1680, Height: 420, static () =>
        [
            new(Toy.AppleTree(), X: -8.4f, Height: 2.3f),
            new(Toy.Bush(), X: -6.4f, Height: .8f),
            new(Toy.Flower(Palette.Blossom), X: -3.6f, Height: .7f),
            new(Toy.Flower(Palette.Milk), X: -2.8f, Height: .6f),
            new(Toy.Animal("sheep"), X: .6f, Height: 1, Yaw: 150),
            new(Toy.Animal("sheep"), X: 2.3f, Height: .8f, Yaw: 205),
            new(Toy.Bush(), X: 5, Height: .9f, Yaw: 40),
            new(Toy.Flower(Palette.Honey), X: 6.5f, Height: .7f),
            new(Toy.Tree(), X: 8.6f, Height: 2),
            new(Toy.Mushroom(), X: 10.4f, Height: .6f),
        ])
        {
            Ridge = new(StripLength, Height: 1.7f, .3f, 3, 1.1f),
            Colour = Palette.Leaf.Mix(Palette.Lime, .55f),
        },
        new("Clouds", Width: 1200, Height: 360, static () =>
        [
            new(Toy.Cloud(kind: 0), X: -7.5f, Height: 1.5f, Y: 3.9f),
            new(Toy.Cloud(kind: 1), X: 1, Height: 1.2f, Y: 5),
            new(Toy.Cloud(kind: 2), X: 8, Height: 1.4f, Y: 3.2f),
        ]),
    ];

    /// <summary>Parallax layer of the landscape, which is rendered to an image.</summary>
    /// <param name="Width">Width of the image, in pixels.</param>
    /// <param name="Height">Height of the image, in pixels.</param>
    public sealed record Strip(string Name, int Width, int Height, Func<StripToy[]> CreateToys)
    {
        /// <summary>Shape of the hills on which the models stand. Null for models that float in the air, such as clouds.</summary>
        public Ridge? Ridge { get; init; }

        /// <summary>Colour of the hills.</summary>
        public Colour Colour { get; init; }
    }

    /// <summary>Model on a layer of the landscape.</summary>
    /// <param name="Height">Height to which the model is scaled, in units.</param>
    /// <param name="Y">Height of the model above the ground, in units.</param>
    public sealed record StripToy(Toy Toy, float X, float Height, float Yaw = 0, float Y = 0);

    protected override void Build()
    {
        float viewHeight = StripLength / strip.Width * strip.Height;
        var camera = Add<Camera>(new(0, viewHeight / 2, -20), name: "Camera");
        camera.IsMain = true;
        camera.OrthographicSize = viewHeight / 2;
        camera.Background = RgbaColour.Clear;
        camera.FocusRange = new(0, 400);
        var zone = Add<LightingZone>();
        zone.Lighting = (isNight ? LightingPresets.Evening : LightingPresets.Day) with { FogRange = new(900, 999) };
        // Moves the shadow area far away, because flat layers must not have shadows.
        zone.ShadowBounds = new(new(500), new(501));
        if (strip.Ridge is { } ridge) AddRidge(ridge);
        foreach (var toy in strip.CreateToys()) AddRepeatedly(toy);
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
    void AddRepeatedly(StripToy item)
    {
        var bounds = item.Toy.RiggedModel?.RestBounds ?? item.Toy.Model![DetailLevel.Middle].Bounds;
        float scale = item.Height / (bounds.Max.Y - MathF.Max(bounds.Min.Y, 0));
        float ground = strip.Ridge is { } ridge ? ridge.GetHeight(item.X) - .25f : 0;
        for (int i = -1; i <= 1; i++) Add(item.Toy, new(item.X + i * StripLength, ground + item.Y, 4.4f), item.Yaw, scale);
    }

    // Creates the outline of a landscape layer. It is wider than the picture, so that its ends are not visible.
    static Outline CreateOutline(MeshBuilder mesh, Ridge ridge)
    {
        int parts = mesh.GetStepCount(90);
        var corners = new List<Vector2>();
        for (int i = 0; i <= parts; i++)
        {
            float x = OutlineEnd * (1 - 2f * i / parts);
            corners.Add(new(x, ridge.GetHeight(x)));
        }
        return mesh.RoundedOutline(.1f, [.. corners, new(-OutlineEnd, -2), new(OutlineEnd, -2)]);
    }
}
