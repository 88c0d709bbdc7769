namespace Toybox.Toys.Scenery;

/// <summary>3D model of a filling station with a fuel pump and a charging point for electric cars. Figures can hold the hoses.</summary>
sealed record FillingStation(Colour RoofColour, Colour PumpColour)
{
    const float Height = 5;
    const float PostX = 2.9f;
    const float PostWidth = .5f;
    const float RoofZ = -.6f;
    const float RoofWidth = 8;
    const float RoofDepth = 4.6f;

    public Toy CreateToy() => new()
    {
        Name = "Filling station",
        Model = Model.Create(Draw),
        CollisionShapes =
        [
            CollisionShape.Box(new(RoofWidth, .9f, RoofDepth), new(0, Height + .4f, RoofZ)),
            CollisionShape.Box(new(3.4f, 2.8f, 1), new(0, 1.5f, 0)),
            CollisionShape.Box(new(PostWidth, Height, PostWidth), new(-PostX, Height / 2, 0)),
            CollisionShape.Box(new(PostWidth, Height, PostWidth), new(PostX, Height / 2, 0)),
        ],
        Sockets =
        [
            new(SocketKind.Hold, new(-1.75f, 1.5f, -.3f), CustomName: "Nozzle"),
            new(SocketKind.Hold, new(1.75f, 1.5f, -.3f), CustomName: "Plug"),
        ],
        Lamps = [(new(0, 4.6f, -1.5f), 2.4f)],
    };

    void Draw(MeshBuilder mesh)
    {
        const float KerbHeight = .2f;
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .22f).WithGloss(.3f);
        mesh.AddStandingBox(new(7, KerbHeight, 2.4f), edgeRadius: .08f);
        DrawRoof(mesh);
        var drop = Symbols.CreateDrop(mesh, radius: .15f).At(0, -.08f);
        var bolt = CreateLightningBolt(mesh);
        using (mesh.PushTransform(-1.1f, KerbHeight, 0)) DrawPump(mesh, PumpColour, drop, hoseSide: -1);
        using (mesh.PushTransform(1.1f, KerbHeight, 0)) DrawPump(mesh, Palette.Leaf, bolt, hoseSide: 1);
    }

    void DrawRoof(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.ForBothSides(PostX, x => mesh.AddStandingBox(x, .15f, 0, size: new(PostWidth, Height, PostWidth), edgeRadius: .14f));
        mesh.AddStandingBox(0, Height, RoofZ, size: new(RoofWidth, .8f, RoofDepth), edgeRadius: .25f);
        mesh.Paint = RoofColour;
        mesh.AddStandingBox(0, Height + .22f, RoofZ, size: new(RoofWidth + .1f, .36f, RoofDepth + .1f), edgeRadius: .12f);
        using (mesh.PushTransform(0, Height + 1.45f, -2.3f))
            mesh.AddSymbolPlate(.8f, RoofColour, Palette.Milk, static (mesh, radius) => Symbols.CreateDrop(mesh, radius * .75f));
    }

    /// <summary>Draws a fuel pump or a charging point, with its hose.</summary>
    /// <param name="symbol">Outline of the symbol on the display.</param>
    /// <param name="hoseSide">Side of the hose: -1 for left, 1 for right.</param>
    static void DrawPump(MeshBuilder mesh, Colour colour, Outline symbol, float hoseSide)
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(new(1.15f, 2.5f, .8f), edgeRadius: .2f);
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddStandingBox(0, 1.45f, -.38f, size: new(.85f, .7f, .12f), edgeRadius: .06f);
        mesh.Paint = Palette.Honey.WithGlow(.8f, coloured: true);
        mesh.AddExtruded(new(0, 1.8f, -.47f), symbol, thickness: .08f, edgeRadius: .03f);
        DrawHose(mesh, hoseSide);
    }

    /// <summary>Draws the hose of a fuel pump or a charging point, with its nozzle.</summary>
    /// <param name="side">-1 for the left side of the pump, 1 for the right side.</param>
    static void DrawHose(MeshBuilder mesh, float side)
    {
        mesh.Paint = Palette.Night;
        mesh.AddTube(radius: .07f, segments: 7, new(side * .5f, 2, 0), new(side * .95f, 1.7f, -.1f), new(side * .9f, .6f, -.15f),
            new(side * .68f, .7f, -.2f), new(side * .66f, 1.2f, -.25f));
        mesh.AddBox(side * .68f, 1.35f, -.3f, size: new(.2f, .42f, .3f), edgeRadius: .08f);
    }

    static Outline CreateLightningBolt(MeshBuilder mesh) => mesh.RoundedOutline(radius: .02f,
        new(-.08f, -.28f), new(.16f, .06f), new(.02f, .06f), new(.1f, .28f), new(-.16f, -.04f), new(-.02f, -.04f));
}
