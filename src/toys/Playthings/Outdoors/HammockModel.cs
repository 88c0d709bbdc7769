using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a hammock between two posts.</summary>
static class HammockModel
{
    /// <summary>Joint between the hooks on the posts, about which the cloth swings.</summary>
    const Joint Cloth = Joint.Turret;

    /// <summary>Height of the hooks on the posts above the ground, in units.</summary>
    const float HookHeight = 2.1f;

    /// <summary>Creates a hammock that swings while "IsWorking" is true.</summary>
    public static Toy Create(Colour colour, Colour secondColour)
    {
        var model = ToyRig.Create(mesh => DrawFrame(mesh.SetPaint(Materials.VarnishedPine)));
        model.AddMovingPart(Cloth, new(0, HookHeight, 0), mesh => DrawCloth(mesh, colour, secondColour));
        return new()
        {
            Name = "Hammock",
            RiggedModel = model,
            Sockets = [new(SocketKind.Seat, new(0, -1.2f, -.05f), new(0, 180, 0), Cloth)],
            Controller = WorkControllers.CreateWorking(Loop("Hammock", seconds: 3, Rotate(Cloth, x: Swing(16)))),
        };
    }

    /// <summary>Draws two posts that lean outward, each on a foot, and the beam between them.</summary>
    static void DrawFrame(MeshBuilder mesh)
    {
        const float HalfWidth = 2.6f, PostBottomX = HalfWidth * .72f, PostTopX = HalfWidth * 1.04f, PostTopY = 2.2f;
        const float FootX = HalfWidth * .6f, FootHalfLength = .75f;
        DrawSide(-1);
        DrawSide(1);
        mesh.AddCrossbar(radius: .1f, left: -PostBottomX, right: PostBottomX, segments: 9, y: .12f);

        void DrawSide(int side)
        {
            mesh.AddTube(radius: .11f, segments: 10, new(side * PostBottomX, .11f, 0), new(side * PostTopX, PostTopY, 0));
            mesh.AddTube(radius: .1f, segments: 9, new(side * FootX, .1f, -FootHalfLength), new(side * FootX, .1f, FootHalfLength));
        }
    }

    /// <summary>Draws the cloth as strips of alternating colours, with a cord from each end of each strip to the hook.</summary>
    static void DrawCloth(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const int StripsPerSide = 3;
        const float StripWidth = .22f;
        for (int i = -StripsPerSide; i <= StripsPerSide; i++)
        {
            bool hasFirstColour = i % 2 != 0;
            DrawStrip(mesh, i * StripWidth, hasFirstColour ? colour : secondColour);
        }
    }

    /// <summary>Draws a sagging strip of the cloth and its two cords.</summary>
    /// <param name="z">Position of the strip across the cloth, in units.</param>
    static void DrawStrip(MeshBuilder mesh, float z, Colour colour)
    {
        const float HookX = 2.622f, StripRadius = .06f, StripFlatness = 2;
        // The cloth is narrower at its ends.
        Vector3 end = new(1.9f, -.55f, z * .72f);
        // The middle of the cloth sags more than its edges.
        float distanceFromMiddle = MathF.Abs(z);
        Vector3 side = new(1, -1.12f + distanceFromMiddle * .25f, z);
        Vector3 centre = new(0, -1.3f + distanceFromMiddle * .3f, z);

        mesh.Paint = colour.WithGloss(.1f);
        using (mesh.PushScale(z: StripFlatness))
        {
            Vector3[] path = [MirrorX(end), MirrorX(side), centre, side, end];
            mesh.AddTube(StripRadius, segments: 6, [.. path.Select(static point => point with { Z = point.Z / StripFlatness })]);
        }
        mesh.Paint = Palette.Milk;
        mesh.AddTube(radius: .02f, segments: 4, MirrorX(end), new(-HookX, .02f, 0));
        mesh.AddTube(radius: .02f, segments: 4, end, new(HookX, .02f, 0));
    }

    static Vector3 MirrorX(Vector3 point) => point with { X = -point.X };
}
