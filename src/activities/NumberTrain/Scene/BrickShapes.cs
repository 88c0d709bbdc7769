namespace Mobbi.NumberTrain;

/// <summary>
/// Models of the bricks that a carrier brings: number bricks and cargo bricks. Each brick is one peg wide and has a peg on top.
/// </summary>
static class BrickShapes
{
    /// <summary>Height of a number brick without its peg, in units.</summary>
    public const float Number = 2 * Grid.Layer;

    /// <summary>Height of a cargo brick without its peg, in units.</summary>
    public const float Cargo = .84f;

    const float Width = Grid.PegSpacing - Grid.Gap;

    /// <summary>Models of the bricks with the numbers 0 to 9, indexed by number. The number is on the front and the back.</summary>
    public static readonly Model[] Numbers = [.. Enumerable.Range(0, 10).Select(static number => Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddBlock(new(Width, Number - Grid.Gap, Width), .12f);
        mesh.Pegs(1, 1, Number);
        mesh.Paint = Palette.Milk;
        foreach (float yaw in stackalloc[] { 0f, 180 })
            using (mesh.At(Vector3.Zero, yaw))
            using (mesh.At(0, .1f, -Width / 2))
            using (mesh.Scaled(z: .5f)) mesh.Glyph((char)('0' + number), .74f, .1f);
    }))];

    /// <summary>Colours of the number bricks, indexed by number.</summary>
    public static readonly Colour[] NumberColours =
    [
        Palette.Night, Palette.Poppy, Palette.Ocean, Palette.Leaf, Palette.Carrot, Palette.Plum, Palette.Lagoon, Palette.Berry,
        Palette.Ocean.Mix(Palette.Night, .4f), Palette.Pine,
    ];

    /// <summary>Models of cargo bricks: crates and barrels. Enough for the longest row.</summary>
    public static readonly Model[] Cargoes =
    [
        Crate(static mesh => mesh.Extrude(Symbols.Star(mesh, .27f), .07f, .02f)),
        Barrel(static mesh =>
        {
            foreach (float y in stackalloc[] { .16f, .56f })
                mesh.Turn(new(0, y, 0), 24, .015f, new(.36f, 0), new(.4f, 0), new(.4f, .07f), new(.36f, .07f));
        }),
        Crate(static mesh => mesh.Extrude(Symbols.Heart(mesh, .25f), .07f, .02f)),
        Crate(static mesh =>
        {
            foreach (int side in stackalloc[] { -1, 1 }) mesh.Box(0, side * .2f, 0, new(.6f, .09f, .06f), .02f, 1);
            mesh.Box(0, 0, 0, new(.09f, .6f, .06f), .02f, 1);
        }),
        Barrel(static mesh =>
        {
            foreach (var direction in Angle.Directions(8)) mesh.Dot(new(direction.X * .37f, .4f, direction.Y * .37f),
                new(direction.X, 0, direction.Y), .09f);
        }),
        Crate(static mesh =>
        {
            mesh.Both(.16f, x => mesh.AddSphere(new(x, .1f, 0), new Vector3(.09f, .11f, .05f), 4));
            mesh.Smile(new(0, -.08f, -.02f), .17f, .03f);
        }),
        Crate(static mesh => mesh.Hoop(.22f, .05f)),
        Barrel(static mesh =>
        {
            using (mesh.At(new Vector3(0, .4f, -.37f))) mesh.Extrude(Symbols.Star(mesh, .2f), .08f, .02f);
        }),
        Crate(static mesh =>
        {
            foreach (float angle in stackalloc[] { 45f, -45 })
                using (mesh.At(Vector3.Zero, roll: angle)) mesh.AddBox(new(.72f, .08f, .06f), .02f, 1);
        }),
    ];

    /// <summary>Returns the model of a crate with the same sign on all four sides.</summary>
    static Model Crate(Action<MeshBuilder> sign) => Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddBlock(new(.76f, Cargo - Grid.Gap, .76f), .09f);
        mesh.Pegs(1, 1, Cargo);
        mesh.Paint = Palette.Milk;
        foreach (float yaw in stackalloc[] { 0f, 90, 180, 270 })
            using (mesh.At(Vector3.Zero, yaw))
            using (mesh.At(0, Cargo / 2 - .02f, -.38f)) sign(mesh);
    });

    static Model Barrel(Action<MeshBuilder> addDecoration) => Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted;
        mesh.Revolve(26, .06f, new(0, 0), new(.32f, 0), new(.385f, .25f), new(.385f, .58f),
            new(.32f, Cargo - Grid.Gap), new(0, Cargo - Grid.Gap));
        mesh.Pegs(1, 1, Cargo);
        mesh.Paint = Palette.Milk;
        addDecoration(mesh);
    });
}
