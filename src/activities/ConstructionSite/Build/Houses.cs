namespace Mobbi.ConstructionSite;

/// <summary>Houses that the player can build, as models that consist of bricks.</summary>
static class Houses
{
    /// <summary>Depth of a brick, in units.</summary>
    const float Depth = 2 * Grid.PegSpacing - Grid.Gap;

    static readonly BrickShape wall = BrickShape.Brick(2);
    static readonly BrickShape floor = BrickShape.Brick(4, layers: 1);

    static readonly BrickShape door = new("Door", "oo", 4, static (mesh, size) =>
    {
        mesh.AddStandingBox(new(size, Depth), Grid.EdgeRadius);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .03f, -Depth / 2, new(1.2f, 1.66f, .1f), .05f);
        mesh.SetPaint(Palette.Berry).AddStandingBox(0, .03f, -Depth / 2 - .03f, new(.96f, 1.54f, .1f), .05f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.3f, .75f, -Depth / 2 - .1f), .09f);
        using (mesh.PushTransform(0, 1.2f, -Depth / 2 - .06f)) mesh.SetPaint(Palette.Sky).AddUprightDisc(.2f, .05f);
    });

    static readonly BrickShape window = new("Window", "oo", 2, static (mesh, size) =>
    {
        mesh.AddStandingBox(new(size, Depth), Grid.EdgeRadius);
        mesh.SetPaint(Palette.Milk).AddBox(0, size.Y / 2, -Depth / 2, new(1.14f, .7f, .1f), .05f);
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .5f))
            .ForBothSides(.26f, x => mesh.AddBox(x, size.Y / 2, -Depth / 2 - .03f, new(.43f, .52f, .08f), .04f));
    });

    static readonly BrickShape awning = new("Awning", "oooo", 1, static (mesh, size) =>
    {
        mesh.AddStandingBox(new(size, Depth), Grid.EdgeRadius);
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < 4; i++) mesh.AddBox((i - 1.5f) * Grid.PegSpacing, size.Y / 2, -Depth / 2, new(.38f, size.Y - .06f, .08f), .03f);
    });

    static readonly BrickShape roof = CreateGable("Roof", "....", 3);
    static readonly BrickShape smallRoof = CreateGable("Small roof", "..", 2);

    public static IReadOnlyList<BrickModel> All { get; } =
    [
        new("Cottage", new(door, Palette.Honey, -1, 0), new(wall, Palette.Ocean, 1, 0), new(window, Palette.Lime, 1, 2),
            new(floor, Palette.Milk, 0, 4), new(roof, Palette.Poppy, 0, 5)),
        new("Tower house", new(wall, Palette.Lagoon, -1, 0), new(door, Palette.Carrot, 1, 0), new(window, Palette.Honey, -1, 2),
            new(window, Palette.Honey, -1, 4), new(smallRoof, Palette.Ocean, 1, 4), new(smallRoof, Palette.Ocean, -1, 6)),
        new("Shop", new(wall, Palette.Plum, -1, 0), new(door, Palette.Lime, 1, 0), new(window, Palette.Blossom, -1, 2),
            new(awning, Palette.Poppy, 0, 4), new(window, Palette.Honey, 0, 5), new(smallRoof, Palette.Lagoon, 0, 7)),
        new("Long house", new(wall, Palette.Poppy, -2, 0), new(door, Palette.Sky, 0, 0), new(window, Palette.Poppy, 2, 0),
            new(window, Palette.Honey, -2, 2), new(smallRoof, Palette.Leaf, 2, 2), new(smallRoof, Palette.Leaf, -2, 4),
            new(smallRoof, Palette.Leaf, 0, 4)),
    ];

    static BrickShape CreateGable(string name, string places, int layers) => new(name, places, layers, static (mesh, size) =>
    {
        mesh.AddExtruded(
            mesh.RoundedOutline(.1f, new(-size.X / 2, 0), new(size.X / 2, 0), new(size.X / 2, .2f), new(0, size.Y + .04f),
                new(-size.X / 2, .2f)),
            Depth, .08f);
        using (mesh.PushTransform(0, size.Y * .38f, -Depth / 2)) mesh.SetPaint(Palette.Milk).AddUprightDisc(size.Y * .2f, .06f);
    });
}
