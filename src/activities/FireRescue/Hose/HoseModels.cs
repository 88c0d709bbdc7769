namespace Mobbi.FireRescue;

/// <summary>
/// 3D models of the hose puzzle. Models that lie on a brick are one unit wide, with the origin on the surface of the brick.
/// </summary>
static class HoseModels
{
    static readonly Colour hoseColour = new(0xFFC81E);
    static readonly Colour ink = new(0x4A2A24);

    const float HoseRadius = .165f;
    // Z position of the hose's centre line.
    const float HoseZ = -.14f;

    static readonly Vector3 middle = new(0, 0, HoseZ);
    static readonly Vector3 left = middle.Add(x: -.5f);
    static readonly Vector3 right = middle.Add(x: .5f);
    static readonly Vector3 top = middle.Add(y: .5f);
    static readonly Vector3 bottom = middle.Add(y: -.5f);

    public static readonly Model Horizontal = CreateHosePiece(left, middle, right);
    public static readonly Model Vertical = CreateHosePiece(top, middle, bottom);

    public static readonly Model BottomRight = CreateBend(bottom, right);
    public static readonly Model BottomLeft = CreateBend(bottom, left);
    public static readonly Model TopLeft = CreateBend(top, left);
    public static readonly Model TopRight = CreateBend(top, right);

    /// <summary>3D model of the hose's nozzle with a face, seen from above and pointing along the x axis.</summary>
    public static readonly Model Head = Model.Create(static mesh => DrawHead(mesh, isBlinking: false));

    /// <summary>3D model of the hose's nozzle with its eyes closed, for blinking.</summary>
    public static readonly Model BlinkingHead = Model.Create(static mesh => DrawHead(mesh, isBlinking: true));

    /// <summary>3D model of a brass nozzle on a bracket, which sprays water along the z axis.</summary>
    public static readonly Model Nozzle = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(default, pitch: 90);
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f));
        mesh.AddRevolved(segments: 22, edgeRadius: .03f, new(0, -.7f), new(.17f, -.7f), new(.17f, -.5f), new(.13f, -.45f), new(0, -.45f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f).WithGloss(1));
        mesh.AddRevolved(segments: 22, edgeRadius: .03f,
            new(.12f, -.48f), new(.15f, -.3f), new(.1f, -.08f), new(.15f, -.05f), new(.15f, .02f), new(.09f, .02f), new(.08f, -.08f));
    });

    /// <summary>Creates the 3D model of the supply hose from a hydrant at the origin to the left side of the board.</summary>
    public static Model CreateSupplyHose(Vector3 boardInlet) => Model.Create(mesh =>
    {
        // The models on the board are scaled to the size of its bricks.
        const float Scale = HoseBoard.CellSize;
        float z = HoseZ * Scale;
        Vector3 bend = new(.1f, boardInlet.Y - .9f, boardInlet.Z + z);
        Vector3 end = boardInlet.Add(z: z);
        // Up from the hydrant, around the bend, and level into the board.
        Vector3[] path = [Vector3.Zero, new(0, 1.2f, .2f), bend, bend.Add(x: .65f, y: .85f), end.Add(x: -.6f), end.Add(x: .1f)];
        mesh.SetPaint(hoseColour.WithGloss(.75f)).AddTube(HoseRadius * Scale, segments: 14, path);
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f));
        using (mesh.PushTransform(boardInlet.Add(x: -.3f, z: z), roll: 90))
            mesh.AddRevolved(segments: 20, edgeRadius: .03f, new(0, -.2f), new(.23f, -.2f), new(.23f, .2f), new(0, .2f));
    });

    /// <summary>Creates the 3D model of a water pipe from the hose board to a spout.</summary>
    public static Model CreatePipe(Vector3 from, Vector3 to) => Model.Create(mesh => mesh.SetPaint(Palette.Poppy.WithGloss(.8f))
        .AddTube(radius: .15f, segments: 14, from, Blend.Lerp(from, to, .5f), to));

    static void DrawHead(MeshBuilder mesh, bool isBlinking)
    {
        // The head is thicker than the hose.
        using var _ = mesh.PushTransform(middle.Add(z: -.06f), scale: 1.35f);
        DrawHeadFittings(mesh);
        mesh.SetPaint(hoseColour.WithGloss(.75f)).AddSphere(new(.24f, 0, 0), new Vector3(.29f, .3f, .24f), detail: 8);
        mesh.ForBothSides(.15f, y =>
        {
            Vector3 eye = new(.24f, y, -.2f);
            if (isBlinking) DrawClosedEye(mesh, eye);
            else DrawOpenEye(mesh, eye);
        });
    }

    // Adds the red ring behind the face of the hose's nozzle, and its brass tip.
    static void DrawHeadFittings(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f));
        mesh.AddRevolved(segments: 24, edgeRadius: .03f, new(0, -.12f), new(.23f, -.12f), new(.23f, .04f), new(0, .04f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f).WithGloss(1));
        var tip = mesh.CreateSmoothProfile(
            new(.2f, .38f), new(.16f, .5f), new(.19f, .6f), new(.15f, .64f), new(.11f, .6f), new(0, .56f));
        mesh.AddRevolved(24, tip);
    }

    static void DrawOpenEye(MeshBuilder mesh, Vector3 position)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.8f)).AddSphere(position, radius: .125f, detail: 6);
        mesh.SetPaint(ink.WithGloss(1)).AddSphere(position.Add(x: .035f, z: -.085f), radius: .066f, detail: 5);
        mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(position.Add(x: .055f, y: .03f, z: -.145f), radius: .02f, detail: 3);
    }

    static void DrawClosedEye(MeshBuilder mesh, Vector3 position)
    {
        mesh.SetPaint(ink);
        mesh.AddTube(radius: .02f, segments: 5, position.Add(y: -.08f, z: -.05f), position.Add(x: -.03f, z: -.09f),
            position.Add(y: .08f, z: -.05f));
    }

    // Creates the model of a piece of hose that follows a quarter circle around the corner between two sides.
    static Model CreateBend(Vector3 from, Vector3 to)
    {
        var corner = (from + to) with { Z = HoseZ };
        Vector3 first = from - corner;
        Vector3 second = to - corner;
        var arc = Angle.DirectionsBetween(0, 90, steps: 6).Select(direction => corner + first * direction.X + second * direction.Y);
        return CreateHosePiece([.. arc]);
    }

    static Model CreateHosePiece(params Vector3[] line) => Model.Create(mesh =>
    {
        mesh.SetPaint(hoseColour.WithGloss(.75f)).AddTube(HoseRadius, segments: 14, line);
        var redLine = line.Select(static position => position with { Z = HoseZ - HoseRadius + .01f });
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .035f, segments: 6, [.. redLine]);
    });
}
