using Toybox.Toys.Animals;
using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.AmusementPark;

/// <summary>3D models and textures of the gear puzzle. The models are built to be viewed from the front.</summary>
static class GearToys
{
    static readonly Colour teal = new(0x7CCFC4);
    static readonly Colour paleTeal = new(0xE4FAF2);

    /// <summary>Size of the gear puzzle's board, in model units.</summary>
    public static readonly Vector2 BoardSize = new(16.2f, 10);

    /// <summary>Size of the tray for the loose gears, in model units.</summary>
    public static readonly Vector2 TraySize = new(3, 10);

    public static Toy Board { get; } = CreateToy("Gear board", static mesh =>
    {
        AddPanel(mesh, BoardSize, teal);
        mesh.SetPaint(teal.Mix(Palette.Ocean, .3f));
        for (int x = -7; x <= 7; x++)
            for (int y = -4; y <= 4; y++)
                AddDisc(mesh, new(x, y, -.02f), radius: .075f, thickness: .04f, edgeRadius: .01f, segments: 8);
    });

    public static Toy Tray { get; } = CreateToy("Gear tray", static mesh => AddPanel(mesh, TraySize, new(0xF3E3C3)));

    /// <summary>3D model of a peg on a gear-sized disc.</summary>
    public static Toy Peg { get; } = CreateToy("Peg", static mesh =>
    {
        mesh.SetPaint(paleTeal);
        AddDisc(mesh, new(0, 0, -.03f), radius: .86f, thickness: .06f, edgeRadius: .02f, segments: 32);
        mesh.SetPaint(ParkToys.Brass);
        AddDisc(mesh, new(0, 0, -.1f), radius: .3f, thickness: .12f, edgeRadius: .04f, segments: 24);
        AddDisc(mesh, new(0, 0, -.3f), radius: .13f, thickness: .5f, edgeRadius: .04f, segments: 16);
        mesh.AddSphere(new(0, 0, -.55f), new Vector3(.2f, .2f, .09f), detail: 6);
    });

    /// <summary>3D model of the face at the centre of the large gear. The face looks around, but does not rotate with the gear.</summary>
    public static Toy Hub { get; } = new()
    {
        Name = "Hub",
        RiggedModel = CreateFace(),
        HasProceduralAnimation = true,
        CollisionShapes = [],
    };

    /// <summary>Texture of the arrows around the large gear that show the player which way to turn it in the first levels.</summary>
    public static Texture Arrows { get; } = CreateArrows(colour: "#FFF3CF");

    /// <summary>Cloud texture. Many clouds cover the board while the level changes.</summary>
    public static Texture Puff { get; } = Render(256, """
        <defs><radialGradient id='g' cx='.42' cy='.34' r='.75'>
        <stop offset='0' stop-color='#FFFFFF'/><stop offset='.55' stop-color='#FFF4E4'/>
        <stop offset='1' stop-color='#E9CFC4'/></radialGradient></defs>
        """ + FilledPath("M22 82 Q4 80 5 62 Q5 48 18 45 Q16 22 38 20 Q50 4 66 17 Q86 18 85 40 "
        + "Q98 46 95 64 Q92 82 74 81 Q62 94 48 86 Q34 94 22 82Z", "url(#g)"));

    /// <summary>3D model of the front of the engine house at the end of the track.</summary>
    public static Toy House { get; } = CreateToy("Engine house", static mesh =>
    {
        mesh.SetPaint(new Colour(0xC9624A)).AddStandingBox(0, 0, 0, new(9.2f, 3.5f, .5f), edgeRadius: .1f);
        mesh.SetPaint(new Colour(0x5A4660));
        using (mesh.PushTransform(0, 3.35f, 0)) mesh.AddStandingBox(new(9.8f, .45f, 1), edgeRadius: .15f);
        DrawRoundWindows(mesh);
    });

    public static Toy Track { get; } = CreateToy("Track", static mesh =>
    {
        const float Length = 44;
        mesh.SetPaint(ParkToys.Oak).AddBox(0, -.35f, 0, new(Length, .5f, 2.4f), edgeRadius: .1f);
        mesh.SetPaint(ParkToys.Brass).AddBox(0, -.05f, -.55f, new(Length, .12f, .14f), edgeRadius: .03f);
        mesh.AddBox(0, -.05f, .55f, new(Length, .12f, .14f), edgeRadius: .03f);
    });

    public static Model CreateRing(float radius, float thickness) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.AddFlatRing(radius, thickness, segments: 32);
    });

    static Texture CreateArrows(string colour) => Render(512,
        Line("M10.5 35.6A42 42 0 0 1 82.2 23M89.5 64.4A42 42 0 0 1 17.8 77", colour, width: 5)
        + FilledPath("M90 32.5L89.8 16.6L74.6 29.4ZM10 67.5L10.2 83.4L25.4 70.6Z", colour));

    static void DrawRoundWindows(MeshBuilder mesh)
    {
        Vector2[] centres = [new(-3, 1.9f), new(0, 1.9f), new(3, 1.9f)];
        mesh.SetPaint(ParkToys.Brass);
        foreach (var centre in centres) AddDisc(mesh, new(centre, -.28f), radius: .72f, thickness: .12f, edgeRadius: .04f, segments: 28);
        mesh.SetPaint(new Colour(0xFFE6A0).Unlit());
        foreach (var centre in centres) AddDisc(mesh, new(centre, -.34f), radius: .55f, thickness: .1f, edgeRadius: .03f, segments: 28);
    }

    // Adds a coloured panel in a wooden frame, with a brass screw in each corner.
    static void AddPanel(MeshBuilder mesh, Vector2 size, Colour colour)
    {
        mesh.SetPaint(ParkToys.Oak).AddBox(0, 0, .25f, new(size, .4f), edgeRadius: .3f);
        mesh.SetPaint(colour).AddBox(0, 0, .1f, new(size.X - .6f, size.Y - .6f, .25f), edgeRadius: .2f);
        mesh.SetPaint(ParkToys.Brass);
        float screwX = size.X / 2 - .2f;
        float screwY = size.Y / 2 - .2f;
        foreach (float x in (float[])[-screwX, screwX])
            foreach (float y in (float[])[-screwY, screwY])
                mesh.AddSphere(new(x, y, .05f), new Vector3(.13f, .13f, .08f), detail: 5);
    }

    static void AddDisc(MeshBuilder mesh, Vector3 centre, float radius, float thickness, float edgeRadius, int segments)
    {
        using (mesh.PushTransform(centre)) mesh.AddUprightDisc(radius, thickness, edgeRadius, segments);
    }

    static RiggedModel CreateFace()
    {
        // Half the width of the gear's face.
        const float Size = .64f;
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddBone(Joint.Head, Joint.Body, default);
        var head = new AnimalHead
        {
            Size = Size, SkullSize = new(1, 1, .6f), SnoutSize = default, Nose = Nose.None, SmileWidth = 0,
            EyeDirection = new(.42f, .28f, .86f), EyeSize = .27f,
        };
        head.AddTo(model, ParkToys.Brass);
        model.AddPart(Joint.Head, Model.Create(static mesh => DrawMouthAndCheeks(mesh, Size)));
        return model;
    }

    static void DrawMouthAndCheeks(MeshBuilder mesh, float faceSize)
    {
        Vector2[] smile = [new(-.42f, -.2f), new(-.26f, -.42f), new(0, -.52f), new(.26f, -.42f), new(.42f, -.2f)];
        mesh.SetPaint(new Colour(0x5A2E2C)).AddTube(radius: .045f, segments: 7, [.. smile.Select(GetFacePoint)]);
        mesh.SetPaint(Palette.Blossom);
        foreach (float x in (float[])[-.72f, .72f])
            mesh.AddSphere(GetFacePoint(new(x, -.12f)) * .97f, new Vector3(.11f, .09f, .06f), detail: 4);

        // Returns the point on the surface of the flattened face in the given direction from its centre.
        Vector3 GetFacePoint(Vector2 direction) => Vector3.Normalize(new(direction, 1)) * new Vector3(1, 1, .62f) * faceSize;
    }
}
