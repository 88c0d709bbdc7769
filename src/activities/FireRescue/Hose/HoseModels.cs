namespace Mobbi.FireRescue;

/// <summary>
/// Models of the hose puzzle. Models of objects on the board's bricks are one unit wide, with the origin on the surface of the brick.
/// </summary>
static class HoseModels
{
    public static readonly Colour HoseColour = new(0xFFC81E);
    public static readonly Colour TileColour = new(0x1E8E96);
    public static readonly Colour StoneColour = new(0xF3E4CF);

    static readonly Colour ink = new(0x4A2A24);

    const float HoseRadius = .165f;
    // Z position of the hose's centre line.
    const float HoseZ = -.14f;

    const float BalconyFront = -.85f;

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

    /// <summary>Model of the hose's nozzle with a face, seen from above. It points along +x.</summary>
    public static readonly Model Head = Model.Create(static mesh => DrawHead(mesh, isBlinking: false));
    /// <summary>Model of the hose's nozzle with closed eyes.</summary>
    public static readonly Model BlinkingHead = Model.Create(static mesh => DrawHead(mesh, isBlinking: true));

    /// <summary>Model of a brass nozzle on a bracket, from which the water sprays. It points along the z axis.</summary>
    public static readonly Model Nozzle = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(default, pitch: 90);
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f));
        mesh.AddRevolved(segments: 22, edgeRadius: .03f, new(0, -.7f), new(.17f, -.7f), new(.17f, -.5f), new(.13f, -.45f), new(0, -.45f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f).WithGloss(1));
        mesh.AddRevolved(segments: 22, edgeRadius: .03f,
            new(.12f, -.48f), new(.15f, -.3f), new(.1f, -.08f), new(.15f, -.05f), new(.15f, .02f), new(.09f, .02f), new(.08f, -.08f));
    });

    /// <summary>Model of a glazed balcony door with shutters.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        const float Height = 2.15f;
        const float HalfWidth = .62f;
        mesh.SetPaint(StoneColour.WithGloss(.3f))
            .AddBox(0, Height / 2 + .05f, 0, new(2 * HalfWidth + .26f, Height + .2f, .14f), edgeRadius: .05f);
        mesh.SetPaint(new Colour(0x8FC1CF).WithGloss(.9f));
        mesh.ForBothSides(HalfWidth / 2,
            x => mesh.AddBox(x, Height / 2, -.06f, new(HalfWidth - .1f, Height - .12f, .06f), edgeRadius: .02f));
        mesh.SetPaint(new Colour(0x9FC9A8).WithGloss(.3f));
        mesh.ForBothSides(HalfWidth + .46f, x => DrawShutter(mesh, x, Height));
    });

    enum Motif { Drop, Fish, Waves, Star }

    /// <summary>
    /// Creates the model of the tiled hose board with its frame. Gold plates mark the cells where the hose can start and end.
    /// </summary>
    /// <param name="plates">Column and row of each gold plate.</param>
    public static Model CreateBoard(int size, IReadOnlyList<(int X, int Y)> plates) => Model.Create(mesh =>
    {
        DrawBoardFrame(mesh, size);
        float half = size / 2f;
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                using var _ = mesh.PushTransform(new Vector3(x + .5f - half, half - y - .5f, 0), pitch: -90);
                if (plates.Contains((x, y))) DrawGoldPlate(mesh);
                else DrawTile(mesh, x, y);
            }
    });

    /// <summary>Creates the model of the hose that leads from a hydrant at the origin to the left side of the board.</summary>
    public static Model CreateSupplyHose(Vector3 boardInlet) => Model.Create(mesh =>
    {
        // The models on the board are scaled to the size of its bricks.
        const float Scale = HoseBoard.CellSize;
        float z = HoseZ * Scale;
        Vector3 bend = new(.1f, boardInlet.Y - .9f, boardInlet.Z + z);
        Vector3 end = boardInlet.Add(z: z);
        // Up from the hydrant, around the bend, and level into the board.
        Vector3[] path = [Vector3.Zero, new(0, 1.2f, .2f), bend, bend.Add(x: .65f, y: .85f), end.Add(x: -.6f), end.Add(x: .1f)];
        mesh.SetPaint(HoseColour.WithGloss(.75f)).AddTube(HoseRadius * Scale, segments: 14, path);
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f));
        using (mesh.PushTransform(boardInlet.Add(x: -.3f, z: z), roll: 90))
            mesh.AddRevolved(segments: 20, edgeRadius: .03f, new(0, -.2f), new(.23f, -.2f), new(.23f, .2f), new(0, .2f));
    });

    /// <summary>Creates the model of a water pipe from the hose board to a spout.</summary>
    public static Model CreatePipe(Vector3 from, Vector3 to) => Model.Create(mesh => mesh.SetPaint(Palette.Poppy.WithGloss(.8f))
        .AddTube(radius: .15f, segments: 14, from, Blend.Lerp(from, to, .5f), to));

    /// <summary>Creates the model of the quoins of a house: the pale stones at its corner.</summary>
    /// <param name="height">Height up to which the stones reach.</param>
    public static Model CreateQuoins(float height) => Model.Create(mesh =>
    {
        const float StoneHeight = .6f;
        mesh.SetPaint(StoneColour.WithGloss(.2f));
        for (int i = 0; i * StoneHeight < height; i++)
        {
            bool isLong = i % 2 == 1;
            Vector3 size = new(isLong ? .45f + .2f : .45f, StoneHeight - .03f, .5f);
            mesh.AddBox(isLong ? .1f : 0, (i + .5f) * StoneHeight, 0, size, edgeRadius: .05f);
        }
    });

    /// <summary>Creates the model of a balcony with a low railing. The origin is at the height of its floor.</summary>
    public static Model CreateBalcony(float width, Colour rail) => Model.Create(mesh =>
    {
        const float Depth = 1.75f;
        mesh.SetPaint(StoneColour.WithGloss(.3f)).AddBox(0, -.12f, BalconyFront + Depth / 2, new(width, .24f, Depth), edgeRadius: .07f);
        mesh.ForBothSides(width / 2 - .4f, x => mesh.AddBox(x, -.36f, .3f, new(.2f, .34f, 1), edgeRadius: .07f));
        mesh.SetPaint(rail.WithGloss(.6f));
        DrawRailing(mesh, width);
    });

    static void DrawBoardFrame(MeshBuilder mesh, int size)
    {
        float half = size / 2f;
        var hole = Symbols.CreateRectangle(mesh, size + .04f, size + .04f, cornerRadius: .1f, -half - .02f);
        var frame = Symbols.CreateRectangle(mesh, size + .5f, size + .5f, cornerRadius: .3f, -half - .25f);
        mesh.SetPaint(StoneColour.WithGloss(.35f)).AddExtruded(frame, thickness: .34f, edgeRadius: .1f, hole);
        mesh.SetPaint(TileColour.Mix(Palette.Night, .35f)).AddBox(0, 0, .1f, new(size + .1f, size + .1f, .1f), edgeRadius: .02f);
    }

    static void DrawGoldPlate(MeshBuilder mesh)
    {
        mesh.SetPaint(TileColour.Mix(Palette.Night, .3f).WithGloss(.6f)).AddBoxTop(width: .94f, depth: .94f, edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .35f).WithGloss(1)).AddFlatRing(radius: .34f, thickness: .05f);
    }

    // Adds a glazed tile of the hose board. Every second tile is lighter and has a painted motif.
    static void DrawTile(MeshBuilder mesh, int x, int y)
    {
        bool hasMotif = (x + y) % 2 == 1;
        mesh.SetPaint(TileColour.Mix(Palette.Sky, hasMotif ? .22f : 0).WithGloss(.6f))
            .AddBoxTop(width: .94f, depth: .94f, edgeRadius: .06f);
        if (hasMotif) DrawMotif(mesh, (Motif)((x + 3 * y) / 2 % 4));
    }

    static void DrawShutter(MeshBuilder mesh, float x, float height)
    {
        mesh.AddBox(x, height / 2, -.04f, new(.58f, height, .12f), edgeRadius: .04f);
        for (int slat = 0; slat < 8; slat++) mesh.AddBox(x, .22f + slat * .245f, -.11f, new(.44f, .13f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void DrawRailing(MeshBuilder mesh, float width)
    {
        const float Height = .32f;
        const float BarSpacing = .36f;
        const float WallZ = .8f;
        const float FrontZ = BalconyFront + .1f;
        float endX = width / 2 - .08f;
        mesh.AddTube(radius: .045f, segments: 8, new(-endX, Height, WallZ), new(-endX, Height, FrontZ));
        mesh.AddTube(radius: .045f, segments: 8, new(endX, Height, WallZ), new(endX, Height, FrontZ));
        mesh.AddTube(radius: .045f, segments: 8, new(-endX, Height, FrontZ), new(endX, Height, FrontZ));
        int barCount = (int)(width / BarSpacing);
        for (int i = 0; i <= barCount; i++)
        {
            float x = 2 * endX * (i / (float)barCount - .5f);
            mesh.AddTube(radius: .025f, segments: 6, new(x, 0, FrontZ), new(x, Height, FrontZ));
        }
    }

    /// <summary>Adds a painted motif to a tile of the hose board, in a lighter shade of the tile's colour.</summary>
    static void DrawMotif(MeshBuilder mesh, Motif motif)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .06f, 0), pitch: 90, scale: 1.4f);
        mesh.SetPaint(TileColour.Mix(Palette.Milk, .45f).WithGloss(.5f));
        switch (motif)
        {
            case Motif.Drop: DrawFlatShape(mesh, Symbols.CreateDrop(mesh, radius: .15f).At(0, -.07f)); break;
            case Motif.Fish: DrawFish(mesh); break;
            case Motif.Waves:
                DrawWave(mesh, -.1f);
                DrawWave(mesh, .1f);
                break;
            case Motif.Star: DrawFlatShape(mesh, Symbols.CreateStar(mesh, radius: .2f)); break;
        }
    }

    static void DrawFlatShape(MeshBuilder mesh, Outline outline) => mesh.AddExtruded(outline, thickness: .03f, edgeRadius: .01f);

    static void DrawFish(MeshBuilder mesh)
    {
        var body = Outline.SmoothClosed(
            new(-.2f, 0), new(-.02f, -.13f), new(.19f, -.06f), new(.24f, 0), new(.19f, .06f), new(-.02f, .13f));
        DrawFlatShape(mesh, body);
        var tail = mesh.RoundedOutline(.02f, new(-.29f, -.12f), new(-.15f, 0), new(-.29f, .12f));
        DrawFlatShape(mesh, tail);
    }

    static void DrawWave(MeshBuilder mesh, float y)
    {
        var points = Angle.DirectionsBetween(0, 720, steps: 24)
            .Select((direction, i) => new Vector3(-.24f + .02f * i, y + .045f * direction.Y, 0));
        mesh.AddTube(radius: .032f, segments: 6, [.. points]);
    }

    static void DrawHead(MeshBuilder mesh, bool isBlinking)
    {
        // The head is thicker than the hose.
        using var _ = mesh.PushTransform(middle.Add(z: -.06f), scale: 1.35f);
        DrawHeadFittings(mesh);
        mesh.SetPaint(HoseColour.WithGloss(.75f)).AddSphere(new(.24f, 0, 0), new Vector3(.29f, .3f, .24f), detail: 8);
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
        mesh.SetPaint(HoseColour.WithGloss(.75f)).AddTube(HoseRadius, segments: 14, line);
        var redLine = line.Select(static position => position with { Z = HoseZ - HoseRadius + .01f });
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .035f, segments: 6, [.. redLine]);
    });
}
