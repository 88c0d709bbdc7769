namespace Mobbi.SummerAdventure;

/// <summary>House in a hollow tree stump, with a door that the player can open.</summary>
static class StumpHouse
{
    /// <summary>Position of the door's hinge, relative to <see cref="House"/>.</summary>
    public static readonly Vector3 Hinge = new(.62f, 1, -1.25f);

    /// <summary>Vertical scale of the oval door and its frame.</summary>
    const float DoorStretch = 1.28f;

    static readonly Colour wood = new(0xB9835A);

    /// <summary>
    /// 3D model of the hollow stump, with a mossy roof and a pair of eyes peering out. The <see cref="Door"/> is attached at
    /// <see cref="Hinge"/>.
    /// </summary>
    public static readonly Model House = Model.Create(static mesh =>
    {
        mesh.SetPaint(wood.Mix(ForestToys.Bark, .25f).WithGloss(.25f));
        mesh.AddRevolved(segments: 26, edgeRadius: .12f, new(0, 0), new(1.5f, 0), new(1.25f, .7f), new(1.12f, 2.2f), new(0, 2.2f));
        DrawMossRoof(mesh);
        DrawDarkOpening(mesh);
        mesh.ForBothSides(.19f, x => DrawEye(mesh, x));
        DrawDoorFrame(mesh);
        DrawWindow(mesh);
    });

    /// <summary>3D model of the door for the <see cref="House"/>. Its origin is at the hinge, on the right edge.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(-Hinge.X, 0, 0))
        using (mesh.PushScale(y: DoorStretch))
            mesh.SetPaint(new Colour(0x3FA7B8).WithGloss(.5f)).AddUprightDisc(radius: .6f, thickness: .14f);
        mesh.SetPaint(Palette.Honey.WithGloss(.7f)).AddSphere(new Vector3(-1, -.05f, -.17f), radius: .09f);
    });

    static void DrawMossRoof(MeshBuilder mesh)
    {
        var rim = Angle.Directions(7).Select(static direction => new Vector4(direction.X * .9f, 2.18f, direction.Y * .9f, .5f));
        mesh.SetPaint(ForestToys.Moss.WithGloss(.25f))
            .AddMetaballs([new(0, 2.3f, 0, .8f), .. rim], blendDistance: .2f, detail: 10, floor: 1.6f);
    }

    static void DrawDarkOpening(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0x3A2A2E)).AddSphere(new(0, 1, -.98f), new Vector3(.62f, .8f, .3f), detail: 7);

    static void DrawEye(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(x, 1.1f, -1.2f), new Vector3(.16f, .19f, .07f), detail: 5);
        mesh.SetPaint(Palette.Night.WithGloss(.8f)).AddSphere(new(x * .85f, 1.07f, -1.24f), new Vector3(.08f, .1f, .05f), detail: 4);
    }

    static void DrawWindow(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0xFFD873)).AddSphere(new(.75f, 1.75f, -.78f), new Vector3(.17f, .2f, .08f), detail: 4);

    static void DrawDoorFrame(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 1, -1.14f);
        using var stretched = mesh.PushScale(y: DoorStretch);
        mesh.SetPaint(new Colour(0xE9C08C)).AddUprightRing(radius: .66f, thickness: .1f);
    }
}
