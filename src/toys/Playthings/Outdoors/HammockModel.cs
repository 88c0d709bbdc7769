using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a hammock between two posts.</summary>
static class HammockModel
{
    /// <summary>Joint that swings the cloth around the axis between the two hooks.</summary>
    const Joint Cloth = Joint.Turret;

    /// <summary>Height of the hammock's hooks above the ground, in units.</summary>
    const float HookHeight = 2.1f;

    /// <summary>X coordinate of the right hook, just inside the top of its post.</summary>
    const float HookX = 2.622f;

    /// <summary>Creates a hammock that swings while the animator parameter "IsWorking" is set.</summary>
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

    /// <summary>Draws the frame of a hammock: two posts that lean outward, each on a foot, and a beam between them.</summary>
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

    /// <summary>
    /// Draws the cloth of a hammock in strips of alternating colours, with cords from both ends of each strip to the hooks.
    /// </summary>
    static void DrawCloth(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const int StripsPerSide = 3;
        const float StripWidth = .22f;
        for (int i = -StripsPerSide; i <= StripsPerSide; i++)
        {
            bool hasFirstColour = i % 2 != 0;
            float z = i * StripWidth;
            // The cloth is narrower at its ends.
            Vector3 rightEnd = new(1.9f, -.55f, z * .72f);
            DrawStrip(mesh.SetPaint((hasFirstColour ? colour : secondColour).WithGloss(.1f)), z, rightEnd);
            DrawCords(mesh.SetPaint(Palette.Milk), rightEnd);
        }
    }

    /// <summary>Draws a sagging strip of a hammock's cloth.</summary>
    /// <param name="z">Z coordinate of the strip, measured from the middle of the cloth, in units.</param>
    static void DrawStrip(MeshBuilder mesh, float z, Vector3 rightEnd)
    {
        // The middle of the cloth sags more than its edges.
        float distanceFromMiddle = MathF.Abs(z);
        Vector3 right = new(1, -1.12f + distanceFromMiddle * .25f, z);
        Vector3 centre = new(0, -1.3f + distanceFromMiddle * .3f, z);
        DrawFlatTube(mesh, radius: .06f, flatness: 2, MirrorX(rightEnd), MirrorX(right), centre, right, rightEnd);
    }

    /// <summary>Draws a flattened tube, which is wider than it is high.</summary>
    /// <param name="flatness">Ratio of the width to the height.</param>
    static void DrawFlatTube(MeshBuilder mesh, float radius, float flatness, params Vector3[] path)
    {
        // The path is compressed first, because the scale stretches it together with the tube.
        var compressedPath = path.Select(point => point with { Z = point.Z / flatness });
        using (mesh.PushScale(z: flatness)) mesh.AddTube(radius, segments: 6, [.. compressedPath]);
    }

    static void DrawCords(MeshBuilder mesh, Vector3 rightEnd)
    {
        Vector3 rightHook = new(HookX, .02f, 0);
        mesh.AddTube(radius: .02f, segments: 4, MirrorX(rightEnd), MirrorX(rightHook));
        mesh.AddTube(radius: .02f, segments: 4, rightEnd, rightHook);
    }

    static Vector3 MirrorX(Vector3 point) => point with { X = -point.X };
}
