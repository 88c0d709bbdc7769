namespace Mobbi.NumberTrain;

/// <summary>Models of the party station. Sizes are in world units, except for the cakes, which are in toy units.</summary>
static class PartyShapes
{
    /// <summary>Height of the table top, in units.</summary>
    public const float Table = .62f;

    /// <summary>Height of the chair's seat, in units.</summary>
    public const float SeatHeight = .66f;

    /// <summary>Height of the kiosk's counter, in units.</summary>
    public const float Low = 1.05f;

    // Half the width of the kiosk, in units.
    const float HalfWidth = 1.1f;
    /// <summary>Height of the upper edge of the kiosk's window, in units.</summary>
    const float Height = 2.35f;

    /// <summary>Position of the shutter's hinge, at the left edge of the kiosk's window.</summary>
    public static readonly Vector3 Hinge = new(-HalfWidth + .2f, Low, -.62f);

    /// <summary>Cloud at the end of the rainbow.</summary>
    public static readonly Model Cloud = Model.Create(static mesh => mesh.Cloud(1, stick: false)).Flattened(.6f, .6f, .6f);

    public static readonly Model[] Cakes =
    [
        Cake(Palette.Blossom, Palette.Poppy, static mesh => mesh.AddSphere(default, .19f, 4)),
        Cake(new(0x8A5A3C), Palette.Honey, static mesh => mesh.Extrude(Symbols.Star(mesh, .24f), .1f, .03f)),
        Cake(Palette.Sky.Mix(Palette.Milk, .4f), Palette.Plum, static mesh => mesh.AddSphere(default, new Vector3(.14f, .22f, .14f), 4)),
    ];

    public static readonly Model Kiosk = Model.Create(static mesh =>
    {
        var wall = mesh.Closed(.08f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, 2.6f), new(-HalfWidth, 2.6f));
        var window = mesh.Closed(.06f, new(-HalfWidth + .2f, Low), new(HalfWidth - .2f, Low), new(HalfWidth - .2f, Height),
            new(-HalfWidth + .2f, Height));
        mesh.In(Palette.Blossom);
        using (mesh.At(0, 0, -.5f)) mesh.Extrude(wall, .12f, .04f, window);
        mesh.Block(0, 0, .5f, new(2 * HalfWidth, 2.6f, .12f), .05f);
        mesh.Both(HalfWidth - .06f, x => mesh.Block(x, 0, 0, new(.12f, 2.6f, 1), .05f));
        // Light inside the kiosk.
        mesh.In(Palette.Honey.Emissive(.8f, coloured: true)).Block(0, .2f, .4f, new(2 * HalfWidth - .2f, 2.2f, .05f), .02f, 1);
        mesh.In(Palette.Milk).Block(0, Low - .1f, -.7f, new(2 * HalfWidth + .1f, .1f, .5f), .04f);
        mesh.In(Palette.Plum).Block(0, 2.55f, 0, new(2 * HalfWidth + .3f, .16f, 1.4f), .06f);
        for (int i = 0; i < 7; i++)
            using (mesh.At(new Vector3((i - 3) * .36f, 2.66f, -.62f), pitch: 50))
                mesh.In(i % 2 == 0 ? Palette.Poppy : Palette.Milk)
                    .Extrude(mesh.Closed(.12f, new(-.17f, 0), new(.17f, 0), new(.17f, -.55f), new(-.17f, -.55f)), .05f, .02f);
        using (mesh.At(0, 3.05f, -.3f))
        {
            mesh.In(Palette.Straw).Revolve(20, .05f, new(0, -.3f), new(.42f, -.3f), new(.5f, .06f), new(0, .06f));
            mesh.In(Palette.Blossom).AddSphere(new(0, .14f, 0), new Vector3(.46f, .3f, .46f), 6);
            mesh.In(Palette.Poppy).AddSphere(new(0, .48f, 0), .12f, 5);
        }
    });

    /// <summary>Shutter of the kiosk. It extends from its hinge to the right.</summary>
    public static readonly Model Shutter = Model.Create(static mesh =>
    {
        float width = 2 * HalfWidth - .4f;
        float height = Height - Low;
        mesh.In(Palette.Lagoon);
        mesh.Block(width / 2, 0, 0, new(width, height, .07f), .03f);
        mesh.In(Palette.Milk);
        for (int i = 1; i < 5; i++) mesh.Box(width / 2, height * i / 5, -.05f, new(width - .2f, .05f, .04f), .015f, 1);
        using (mesh.At(width / 2, height / 2, -.08f)) mesh.In(Palette.Honey).Extrude(Symbols.Heart(mesh, .22f), .05f, .02f);
    });

    // Returns the model of a cake that is small enough to be held in both hands.
    static Model Cake(Colour icing, Colour trim, Action<MeshBuilder> addBerry) => Model.Create(mesh =>
    {
        mesh.In(Palette.Milk).Revolve(30, .04f, new(0, 0), new(1, 0), new(1, .08f), new(0, .08f));
        mesh.In(Palette.Straw).Turn(new(0, .08f, 0), 30, .08f, new(0, 0), new(.82f, 0), new(.82f, .7f), new(0, .7f));
        mesh.In(icing).Turn(new(0, .48f, 0), 30, .12f, new(0, 0), new(.88f, .04f), new(.88f, .4f), new(0, .42f));
        foreach (var direction in Angle.Directions(7)) mesh.AddSphere(new(direction.X * .84f, .5f, direction.Y * .84f),
            new Vector3(.13f, .2f, .1f), 4);
        mesh.Paint = trim;
        foreach (var direction in Angle.Directions(6))
        {
            using (mesh.At(direction.X * .56f, 1.02f, direction.Y * .56f)) addBerry(mesh);
        }
        mesh.In(Palette.Sky).AddTube(.06f, 8, new(0, .9f, 0), new(0, 1.4f, 0));
        mesh.In(Palette.Honey.Unlit()).AddSphere(new(0, 1.52f, 0), new Vector3(.07f, .13f, .07f), 4);
    });
}
