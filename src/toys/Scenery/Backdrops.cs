namespace Toybox.Toys.Scenery;

/// <summary>What many scenes share: the ground, the hills behind it, the sky over them.</summary>
public static class Backdrops
{
    static readonly Model smooth = Model.Create(mesh => mesh.Tile(.45f));
    static readonly Model open = Model.Create(mesh => mesh.Tile(.6f, pegs: true));

    /// <summary>Lays tiles so many to the left and right and from one row to another; the colour says what each is.</summary>
    /// <param name="pegged">Which of them children may build on.</param>
    public static void AddGroundTiles(this Scene scene, int half, int firstRow, int lastRow, Func<int, int, float, Colour> colour,
        Func<int, int, bool>? pegged = null, Transform? parent = null)
    {
        var random = new Random(5);
        for (int x = -half; x < half; x++)
            for (int z = firstRow; z <= lastRow; z++)
                scene.AddBackdropPart("Tile", pegged?.Invoke(x, z) == true ? open : smooth,
                    new Vector3((x + .5f) * Grid.TileSize, 0, z * Grid.TileSize + 1) * ToyUnit(scene, parent),
                    colour(x, z, random.NextSingle()),
                    parent);
    }

    public static Colour Grass(float progress) => Palette.Lime.Mix(Palette.Leaf, .08f + progress * .14f);

    public static Colour Sand(float progress) => Palette.Straw.Mix(Palette.Honey, .1f + progress * .12f);

    public static Colour Snow(float progress) => Palette.Milk.Mix(Palette.Sky, .06f + progress * .1f);

    /// <summary>Under the sea.</summary>
    public static Colour SeaBed(float progress) => Palette.Straw.Mix(Palette.Sky, .35f + progress * .12f);

    public static Colour MoonDust(float progress) => Palette.Milk.Mix(Palette.Night, .26f + progress * .08f);

    /// <summary>
    /// Three sawn ridges, paler with distance. Their widths are multiples of the way to the neighbour, so that they join.
    /// </summary>
    /// <param name="land">The colour of the nearest; those behind it take on the sky. Green if nothing is said.</param>
    public static (Ridge Near, Ridge Middle, Ridge Far) AddHills(this Scene scene, float by = 0, Transform? parent = null,
        Colour? land = null)
    {
        const float Width = 3 * Grid.SubSceneSpacing;
        Ridge near = new(Width, 4.2f, .8f, 6, .5f);
        Ridge middle = new(Width, 5.8f, 1.1f, 5, 3.1f);
        Ridge far = new(4 * Grid.SubSceneSpacing, 8.2f, 1.6f, 5, 1.4f);
        foreach (var (ridge, z, colour) in new[]
        {
            (near, 15, land ?? Palette.Leaf.Mix(Palette.Lime, .5f)), (middle, 22, land?.Mix(Palette.Lagoon, .22f) ?? Palette.Leaf),
            (far, 34, land?.Mix(Palette.Lagoon, .5f) ?? Palette.Lagoon),
        })
            scene.AddBackdropPart("Hills", Model.Create(mesh => { mesh.Paint = colour.Shine(.15f); mesh.Hills(ridge); }),
                new Vector3(0, by, z) * ToyUnit(scene, parent),
                parent: parent);
        return (near, middle, far);
    }

    /// <summary>A sun with a face, or the moon at night.</summary>
    public static void AddSunAndClouds(this Scene scene, Vector3 sun, bool night, params ReadOnlySpan<Vector3> clouds)
    {
        for (int i = 0; i < clouds.Length; i++)
        {
            int kind = i;
            scene.AddBackdropPart("Cloud", Model.Create(mesh => mesh.Cloud(kind)), clouds[i]).LocalScale = new(1.8f - .2f * i);
        }
        scene.AddBackdropPart(night ? "Moon" : "Sun", Model.Create(mesh => { if (night) mesh.Moon(); else mesh.Sun(); }), sun).LocalScale =
            new(1.35f);
    }

    /// <summary>A flat or a floor: it is seen and shaded, but throws no shadow and is not touched.</summary>
    public static Transform AddBackdropPart(this Scene scene, string name, Model model, Vector3 position, Colour? colour = null,
        Transform? parent = null)
    {
        var flat = scene.Add(name, position, parent: parent);
        flat.Transform.Sizing = Sizing.Toy;
        var renderer = flat.Add<ModelRenderer>();
        renderer.Model = model;
        renderer.Colour = colour ?? Palette.Milk;
        renderer.Role = RenderRole.Backdrop;
        return flat.Transform;
    }

    static float ToyUnit(Scene scene, Transform? parent) => scene.ToySize / (parent?.Unit ?? 1);
}
