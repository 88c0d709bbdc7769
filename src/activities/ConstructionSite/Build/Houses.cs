namespace Mobbi.ConstructionSite;

/// <summary>Brick models of the houses that the player can build.</summary>
static class Houses
{
    /// <summary>Depth of a house brick, in units.</summary>
    const float Depth = 2 * Grid.PegSpacing - Grid.Gap;

    static readonly BrickShape wall = BrickShape.Brick(2);
    static readonly BrickShape floor = BrickShape.Brick(width: 4, layers: 1);

    static readonly BrickShape door = new("Door", pegs: "oo", layers: 4, static (mesh, size) =>
    {
        const float Front = -Depth / 2;
        mesh.AddStandingBox(new(size, Depth), Grid.EdgeRadius);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .03f, Front, new(1.2f, 1.66f, .1f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Berry).AddStandingBox(0, .03f, Front - .03f, new(.96f, 1.54f, .1f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.3f, .75f, Front - .1f), radius: .09f);
        using (mesh.PushTransform(0, 1.2f, Front - .06f)) mesh.SetPaint(Palette.Sky).AddUprightDisc(radius: .2f, thickness: .05f);
    });

    static readonly BrickShape window = new("Window", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        const float Front = -Depth / 2;
        Paint glass = Palette.Ocean.Mix(Palette.Sky, .5f);
        mesh.AddStandingBox(new(size, Depth), Grid.EdgeRadius);
        mesh.SetPaint(Palette.Milk).AddBox(0, size.Y / 2, Front, new(1.14f, .7f, .1f), edgeRadius: .05f);
        mesh.SetPaint(glass).ForBothSides(.26f, x => mesh.AddBox(x, size.Y / 2, Front - .03f, new(.43f, .52f, .08f), edgeRadius: .04f));
    });

    static readonly BrickShape awning = new("Awning", pegs: "oooo", layers: 1, static (mesh, size) =>
    {
        mesh.AddStandingBox(new(size, Depth), Grid.EdgeRadius);
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < 4; i++)
            mesh.AddBox((i - 1.5f) * Grid.PegSpacing, size.Y / 2, -Depth / 2, new(.38f, size.Y - .06f, .08f), edgeRadius: .03f);
    });

    static readonly BrickShape roof = CreateGable("Roof", places: "....", layers: 3);
    static readonly BrickShape smallRoof = CreateGable("Small roof", places: "..", layers: 2);

    public static IReadOnlyList<BrickModel> All { get; } =
    [
        new("Cottage",
            new(door, Palette.Honey, X: -1, Layer: 0),
            new(wall, Palette.Ocean, X: 1, Layer: 0),
            new(window, Palette.Lime, X: 1, Layer: 2),
            new(floor, Palette.Milk, X: 0, Layer: 4),
            new(roof, Palette.Poppy, X: 0, Layer: 5)),
        new("Tower house",
            new(wall, Palette.Lagoon, X: -1, Layer: 0),
            new(door, Palette.Carrot, X: 1, Layer: 0),
            new(window, Palette.Honey, X: -1, Layer: 2),
            new(window, Palette.Honey, X: -1, Layer: 4),
            new(smallRoof, Palette.Ocean, X: 1, Layer: 4),
            new(smallRoof, Palette.Ocean, X: -1, Layer: 6)),
        new("Shop",
            new(wall, Palette.Plum, X: -1, Layer: 0),
            new(door, Palette.Lime, X: 1, Layer: 0),
            new(window, Palette.Blossom, X: -1, Layer: 2),
            new(awning, Palette.Poppy, X: 0, Layer: 4),
            new(window, Palette.Honey, X: 0, Layer: 5),
            new(smallRoof, Palette.Lagoon, X: 0, Layer: 7)),
        new("Long house",
            new(wall, Palette.Poppy, X: -2, Layer: 0),
            new(door, Palette.Sky, X: 0, Layer: 0),
            new(window, Palette.Poppy, X: 2, Layer: 0),
            new(window, Palette.Honey, X: -2, Layer: 2),
            new(smallRoof, Palette.Leaf, X: 2, Layer: 2),
            new(smallRoof, Palette.Leaf, X: -2, Layer: 4),
            new(smallRoof, Palette.Leaf, X: 0, Layer: 4)),
    ];

    /// <summary>Creates a gable roof brick with a round window.</summary>
    /// <param name="places">Pegs on top of the brick, as in <see cref="BrickShape"/>.</param>
    static BrickShape CreateGable(string name, string places, int layers) => new(name, places, layers, static (mesh, size) =>
    {
        const float EavesHeight = .2f;
        float halfWidth = size.X / 2;
        var gable = mesh.RoundedOutline(.1f, new(-halfWidth, 0), new(halfWidth, 0), new(halfWidth, EavesHeight), new(0, size.Y + .04f),
            new(-halfWidth, EavesHeight));
        mesh.AddExtruded(gable, Depth, edgeRadius: .08f);
        using (mesh.PushTransform(0, size.Y * .38f, -Depth / 2)) mesh.SetPaint(Palette.Milk).AddUprightDisc(size.Y * .2f, thickness: .06f);
    });
}
