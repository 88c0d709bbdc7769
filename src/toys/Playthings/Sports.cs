using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Playthings;

/// <summary>Models of sports equipment.</summary>
static class Sports
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

    // Corners of an icosahedron. They are the centres of the dark pentagons on a football.
    static readonly Vector3[] corners = [.. new Vector2[] { new(1, 1), new(1, -1), new(-1, 1), new(-1, -1) }.SelectMany(sign =>
    {
        float unit = sign.X;
        float golden = sign.Y * 1.618f;
        return new Vector3[] { new(0, unit, golden), new(unit, golden, 0), new(golden, 0, unit) };
    }).Select(Vector3.Normalize)];

    /// <summary>Creates a football with dark pentagons.</summary>
    public static Model CreateFootball(Colour patchColour) =>
        ShapeMesher.Build(Sdf.Sphere(1), Palette.Milk, [new(GetPentagonDistance, patchColour)], cellSize: .08f);

    // Returns the signed distance from the nearest pentagon on a football.
    static float GetPentagonDistance(Vector3 position)
    {
        // The angle between neighbouring corners of an icosahedron has a cosine of about .447.
        const float MinNeighbourCosine = .4f;
        const float MaxNeighbourCosine = .5f;

        // Distance from the centre of a pentagon to its edges, on a ball with a radius of 1.
        const float PentagonSize = .27f;
        var direction = Vector3.Normalize(position);
        var centre = corners.MaxBy(corner => Vector3.Dot(corner, direction));
        float edge = -1;
        foreach (var corner in corners)
        {
            float cosine = Vector3.Dot(corner, centre);
            bool isNeighbour = cosine is > MinNeighbourCosine and < MaxNeighbourCosine;
            if (isNeighbour)
                edge = MathF.Max(edge, Vector3.Dot(direction, Vector3.Normalize(corner - centre * cosine)));
        }
        return edge - PentagonSize;
    }

    /// <summary>Creates a basketball with two crossed seams and two curved ones.</summary>
    public static Model CreateBasketball(Colour skin)
    {
        PaintRegion seams = new(GetBasketballSeamDistance, Palette.Night.WithGloss(.3f));
        return ShapeMesher.Build(Sdf.Sphere(1), skin.WithGloss(.35f), [seams], cellSize: .06f);
    }

    // Returns the signed distance from the edge of the nearest seam: one of two straight seams that cross, or of two curved ones.
    static float GetBasketballSeamDistance(Vector3 position)
    {
        const float HalfSeamWidth = .035f;
        float verticalSeam = MathF.Abs(position.X);
        float horizontalSeam = MathF.Abs(position.Y);
        float curvedSeam = MathF.Abs(MathF.Abs(position.X) - .55f - .35f * position.Z * position.Z);
        return MathF.Min(MathF.Min(verticalSeam, horizontalSeam), curvedSeam) - HalfSeamWidth;
    }

    /// <summary>Creates a tennis ball with a single winding seam.</summary>
    public static Model CreateTennisBall(Colour skin, Colour seam) => ShapeMesher.Build(Sdf.Sphere(1), skin.WithGloss(.08f),
        [new(p => MathF.Abs(p.Y * p.Y - p.X * p.X + .9f * p.Z) - .1f, seam.WithGloss(.08f))], cellSize: .07f);

    public static Model CreateVolleyball(Colour colour, Colour secondColour) => ShapeMesher.Build(Sdf.Sphere(1), Palette.Milk,
        [new(p => GetStripeDistance(p, 0), colour), new(p => GetStripeDistance(p, 1), secondColour)], cellSize: .07f);

    // Returns the signed distance from a stripe of a volleyball. The surface of the ball is divided like the six sides of a cube, each with
    // three stripes at right angles to those of its neighbours.
    static float GetStripeDistance(Vector3 p, int index)
    {
        var size = Vector3.Abs(p);
        float offset;
        if (size.X > size.Y && size.X > size.Z) offset = p.Y / size.X;
        else if (size.Y > size.Z) offset = p.Z / size.Y;
        else offset = p.X / size.Z;
        return index == 0 ? .36f - offset : offset + .36f;
    }

    public static void DrawRugbyBall(MeshBuilder mesh, Colour skin)
    {
        using (mesh.PushTransform(new Vector3(-.58f, .36f, 0), roll: -90))
        {
            mesh.SetPaint(skin.WithGloss(.4f)).AddRevolved(segments: 28, Outline.SmoothOpen(
                [.. Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(16, min: 8))
                    .Select(direction => new Vector2(MathF.Pow(MathF.Max(direction.X, 0), 1.15f) * .36f, .58f + direction.Y * .58f))]));
            mesh.SetPaint(Palette.Milk.WithGloss(.4f));
            foreach (float y in stackalloc[] { .2f, .88f })
                mesh.AddRevolved(new(0, y, 0), segments: 28, edgeRadius: .01f, new(.2f, 0), new(.262f, 0), new(.262f, .07f),
                    new(.2f, .07f));
        }
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 5; i++) mesh.AddBox((i - 2) * .09f, .715f, -.02f, new(.03f, .03f, .16f), edgeRadius: .012f, steps: 1);
        mesh.AddBox(0, .722f, -.02f, new(.46f, .025f, .03f), edgeRadius: .01f, steps: 1);
    }

    public static void DrawBowlingBall(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(0, .5f, 0), radius: .5f, detail: 9);
        mesh.SetPaint(Palette.Night);
        foreach (var (x, y) in new[] { (-.1f, .82f), (.09f, .84f), (0f, .68f) })
        {
            var direction = Vector3.Normalize(new Vector3(x, y - .5f, -MathF.Sqrt(.25f - x * x - (y - .5f) * (y - .5f))));
            mesh.AddDot(new Vector3(0, .5f, 0) + direction * .495f, direction, radius: .055f, detail: 3);
        }
    }

    public static void DrawSkittle(MeshBuilder mesh, Colour stripe)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 24, mesh.CreateSmoothProfile(
            new(0, 0), new(.17f, 0), new(.2f, .05f), new(.27f, .36f), new(.22f, .68f), new(.13f, .92f), new(.15f, 1.12f),
            new(.12f, 1.28f), new(0, 1.35f)));
        mesh.SetPaint(stripe);
        foreach (var (y, radius) in new[] { (.82f, .172f), (.93f, .143f) })
            mesh.AddRevolved(new(0, y, 0), segments: 22, edgeRadius: .015f, new(.08f, 0), new(radius, 0), new(radius - .01f, .055f),
                new(.08f, .055f));
        mesh.SetPaint(Palette.Night)
            .ForBothSides(.05f, x => mesh.AddSphere(new(x, 1.16f, -.135f), new Vector3(.018f, .026f, .014f), detail: 2));
        mesh.AddSmile(new(0, 1.1f, -.145f), halfWidth: .045f, thickness: .01f);
    }

    public static void DrawRacket(MeshBuilder mesh, Colour rim, Colour grip)
    {
        mesh.SetPaint(grip).AddTube(radius: .065f, segments: 9, new(0, .065f, 0), new(0, .5f, 0));
        mesh.SetPaint(rim).ForBothSides(.16f, x => mesh.AddTube(radius: .04f, segments: 7, new(x * .1f, .46f, 0), new(x * 1.1f, .88f, 0)));
        using var _ = mesh.PushTransform(0, 1.28f, 0);
        var directions = Angle.DirectionsBetween(-90, 270, mesh.GetStepCount(26, min: 12));
        var rimPoints = directions.Select(direction => new Vector3(direction.X * RacketHalfWidth, direction.Y * RacketHalfHeight, 0));
        mesh.AddTube(radius: .05f, segments: 8, [.. rimPoints]);
        mesh.SetPaint(Palette.Milk);
        if (mesh.Level != DetailLevel.Far) DrawStrings(mesh);
    }

    // Size of the oval rim of a racket.
    const float RacketHalfWidth = .36f;
    const float RacketHalfHeight = .46f;

    /// <summary>Draws the strings of a racket, which end at its oval rim.</summary>
    static void DrawStrings(MeshBuilder mesh)
    {
        const float SquaredHalfWidth = .13f;
        const float SquaredHalfHeight = .212f;
        for (int i = -3; i < 4; i++)
        {
            float x = i * .095f;
            float top = RacketHalfHeight * MathF.Sqrt(1 - x * x / SquaredHalfWidth);
            mesh.AddTube(radius: .01f, segments: 3, new(x, -top, 0), new(x, top, 0));
            float y = i * .12f;
            float right = RacketHalfWidth * MathF.Sqrt(1 - y * y / SquaredHalfHeight);
            mesh.AddTube(radius: .01f, segments: 3, new(-right, y, 0), new(right, y, 0));
        }
    }

    public static void DrawBat(MeshBuilder mesh, Colour grip)
    {
        mesh.SetPaint(wood.WithGloss(.45f)).AddRevolved(segments: 18, mesh.CreateSmoothProfile(
            new(0, 0), new(.09f, .01f), new(.09f, .05f), new(.05f, .1f), new(.055f, .5f), new(.13f, 1.1f), new(.15f, 1.45f),
            new(.1f, 1.62f), new(0, 1.65f)));
        mesh.SetPaint(grip)
            .AddRevolved(new(0, .1f, 0), segments: 16, edgeRadius: .02f, new(.04f, 0), new(.065f, 0), new(.068f, .4f), new(.04f, .4f));
    }

    public static void DrawHockeyStick(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(wood.WithGloss(.45f))
            .AddTube(radius: .06f, segments: 9, new(.3f, 2.1f, 0), new(0, .35f, 0), new(-.08f, .1f, 0), new(-.45f, .1f, 0));
        mesh.SetPaint(colour).AddTube(radius: .07f, segments: 9, new(.3f, 2.12f, 0), new(.22f, 1.65f, 0));
        mesh.AddBox(-.3f, .11f, 0, new(.42f, .2f, .1f), edgeRadius: .04f);
        DrawPuck(mesh, new(-.8f, 0, -.15f));
    }

    static void DrawPuck(MeshBuilder mesh, Vector3 position) => mesh.SetPaint(Palette.Night)
        .AddRevolved(position, segments: 22, edgeRadius: .03f, new(0, 0), new(.16f, 0), new(.16f, .1f), new(0, .1f));

    public static void DrawGolfClub(MeshBuilder mesh, Colour grip)
    {
        mesh.SetPaint(HandTools.Steel).AddTube(radius: .035f, segments: 7, new(.25f, 2, 0), new(0, .16f, 0));
        mesh.SetPaint(grip).AddTube(radius: .055f, segments: 8, new(.26f, 2.02f, 0), new(.2f, 1.6f, 0));
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.1f, .11f, 0), new Vector3(.22f, .11f, .13f), detail: 5);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.52f, .16f, -.1f), radius: .1f, detail: 4);
        mesh.SetPaint(Palette.Carrot)
            .AddRevolved(new(-.52f, 0, -.1f), segments: 10, edgeRadius: .01f, new(0, 0), new(.02f, 0), new(.06f, .07f), new(0, .07f));
    }

    /// <summary>Draws a football goal, four toy units wide.</summary>
    public static void DrawGoal(MeshBuilder mesh, Colour frame)
    {
        const float HalfWidth = 2;
        const float Height = 2.4f;
        const float Depth = 1.3f;
        DrawFrame();
        DrawCords();

        void DrawFrame()
        {
            mesh.SetPaint(frame);
            mesh.ForBothSides(HalfWidth, x =>
            {
                mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, 0), new(x, Height, 0));
                mesh.AddTube(radius: .06f, segments: 7, new(x, Height, 0), new(x, Height, Depth * .5f), new(x, .07f, Depth));
                mesh.AddTube(radius: .06f, segments: 7, new(x, .07f, 0), new(x, .07f, Depth));
            });
            mesh.AddTube(radius: .1f, segments: 9, new(-HalfWidth, Height, 0), new(HalfWidth, Height, 0));
            mesh.AddTube(radius: .06f, segments: 7, new(-HalfWidth, .07f, Depth), new(HalfWidth, .07f, Depth));
        }

        void DrawCords()
        {
            mesh.SetPaint(Palette.Milk);
            int cords = mesh.Level switch { DetailLevel.Near => 13, DetailLevel.Middle => 7, _ => 0 };
            for (int i = 1; i < cords; i++)
            {
                float x = -HalfWidth + 2 * HalfWidth * i / cords;
                mesh.AddTube(radius: .014f, segments: 3, new(x, Height, 0), new(x, Height - .1f, Depth * .5f), new(x, .07f, Depth));
            }
            for (int i = 1; i < cords / 2; i++)
            {
                float t = i * 2f / cords;
                float y = Height * (1 - t);
                float z = Depth * (.5f + .5f * t);
                mesh.AddTube(radius: .014f, segments: 3, new(-HalfWidth, y, z), new(HalfWidth, y, z));
                mesh.ForBothSides(HalfWidth, side => mesh.AddTube(radius: .014f, segments: 3, new(side, y, 0), new(side, y, z)));
            }
        }
    }

    /// <summary>Draws a basketball hoop.</summary>
    public static void DrawHoop(MeshBuilder mesh, Colour post, Colour board)
    {
        mesh.SetPaint(post).AddRevolved(new(0, 0, .5f), segments: 26, edgeRadius: .08f,
            new(0, 0), new(.75f, 0), new(.7f, .22f), new(.14f, .34f), new(.12f, 3.2f), new(0, 3.2f));
        mesh.SetPaint(board).AddStandingBox(0, 2.8f, .3f, new(2, 1.45f, .16f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 2.9f, .24f, new(1.8f, 1.25f, .12f), edgeRadius: .05f);
        DrawTarget(mesh, board);
        using (mesh.PushTransform(0, 2.98f, -.32f)) mesh.SetPaint(Palette.Carrot).AddFlatRing(radius: .44f, thickness: .05f, segments: 26);
        DrawHoopNet(mesh);
    }

    static void DrawTarget(MeshBuilder mesh, Colour board)
    {
        mesh.SetPaint(board);
        foreach (var (x, y, width, height) in new[] { (0f, 3.06f, .8f, .07f), (0, 3.62f, .8f, .07f), (-.38f, 3.34f, .07f, .6f),
            (.38f, 3.34f, .07f, .6f) })
            mesh.AddBox(x, y, .17f, new(width, height, .05f), edgeRadius: .02f, steps: 1);
    }

    static void DrawHoopNet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        int cords = mesh.Level == DetailLevel.Near ? 12 : 6;
        for (int i = 0; i < cords; i++)
        {
            Vector2 top = Angle.Direction(i * 360f / cords);
            Vector2 low = Angle.Direction((i + .5f) * 360f / cords);
            Vector2 nextTop = Angle.Direction((i + 1) * 360f / cords);
            AddCord(top, low);
            AddCord(nextTop, low);
        }

        // Adds a cord from the ring of the hoop to the lower end of the net.
        // middle: Direction in which the cord bulges at half its height.
        void AddCord(Vector2 top, Vector2 middle) => mesh.AddTube(radius: .016f, segments: 3, new(top.X * .44f, 2.97f, top.Y * .44f - .32f),
            new(middle.X * .33f, 2.7f, middle.Y * .33f - .32f), new(top.X * .27f, 2.42f, top.Y * .27f - .32f));
    }

    /// <summary>Creates a roller skate that faces along the z axis.</summary>
    public static Toy CreateRollerSkate(Colour boot, Colour wheels)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawSkateBoot(mesh, boot)));
        model.AddAxles(sideOffset: .2f, radius: .15f, thickness: .13f, wheels, .34f, -.32f);
        return new() { Name = "Roller skate", RiggedModel = model, IdleClip = RideClips.Still };
    }

    static void DrawSkateBoot(MeshBuilder mesh, Colour boot)
    {
        using var _ = mesh.PushTransform(0, 0, 0, yaw: -90);
        mesh.SetPaint(boot).AddMetaballs(
            [new(-.22f, .58f, 0, .26f), new(.12f, .5f, 0, .2f), new(.36f, .46f, 0, .17f), new(-.24f, .88f, 0, .23f),
                new(-.25f, 1.08f, 0, .22f)],
            blendDistance: .12f, detail: 9);
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(-.25f, 1.2f, 0), segments: 20, edgeRadius: .05f, new(0, 0), new(.24f, 0), new(.24f, .14f), new(0, .1f));
        mesh.AddBox(.02f, .28f, 0, new(1.05f, .1f, .38f), edgeRadius: .045f);
        for (int i = 0; i < 3; i++)
            mesh.AddTube(radius: .025f, segments: 5,
                new(.02f - i * .06f, .7f + i * .13f, -.14f), new(.05f - i * .06f, .73f + i * .13f, 0),
                new(.02f - i * .06f, .7f + i * .13f, .14f));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .08f, segments: 8, new(.52f, .26f, 0), new(.62f, .16f, 0));
    }

    public static void DrawIceSkate(MeshBuilder mesh, Colour boot)
    {
        mesh.SetPaint(boot).AddMetaballs(
            [new(-.22f, .54f, 0, .26f), new(.12f, .46f, 0, .2f), new(.36f, .42f, 0, .17f), new(-.24f, .84f, 0, .23f),
                new(-.25f, 1.04f, 0, .22f)],
            blendDistance: .12f, detail: 9);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddRevolved(new(-.25f, 1.14f, 0), segments: 20, edgeRadius: .07f,
            new(0, 0), new(.28f, 0), new(.28f, .18f), new(0, .12f));
        DrawLaces(mesh);
        DrawBlade(mesh);
    }

    static void DrawLaces(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night);
        for (int i = 0; i < 3; i++)
            mesh.AddTube(radius: .025f, segments: 5,
                new(.02f - i * .06f, .66f + i * .13f, -.14f), new(.05f - i * .06f, .69f + i * .13f, 0),
                new(.02f - i * .06f, .66f + i * .13f, .14f));
    }

    static void DrawBlade(MeshBuilder mesh)
    {
        mesh.SetPaint(HandTools.Steel).AddExtruded(
            mesh.RoundedOutline(.05f,
                new(-.55f, 0), new(.6f, 0), new(.72f, .14f), new(.6f, .14f), new(.5f, .07f), new(-.5f, .07f)),
            thickness: .06f, edgeRadius: .02f);
        foreach (float x in stackalloc[] { -.3f, .3f }) mesh.AddBox(x, .17f, 0, new(.1f, .24f, .07f), edgeRadius: .025f, steps: 1);
    }

    /// <summary>Draws a wooden sledge for two figures, which faces along the z axis.</summary>
    public static void DrawSledge(MeshBuilder mesh, Colour cushion)
    {
        using var _ = mesh.PushTransform(0, 0, 0, yaw: -90);
        DrawRunners(mesh);
        DrawSlats(mesh);
        mesh.SetPaint(cushion.WithGloss(.1f)).AddBox(-.3f, .62f, 0, new(1.5f, .16f, .85f), edgeRadius: .075f, steps: 3);
        mesh.SetPaint(Palette.Straw).AddTube(radius: .03f, segments: 6, new(1.42f, .6f, -.5f), new(2, .35f, -.2f), new(2.1f, .3f, 0),
            new(2, .35f, .2f), new(1.42f, .6f, .5f));
    }

    static void DrawRunners(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy);
        foreach (float z in stackalloc[] { -.5f, .5f })
            mesh.AddTube(radius: .08f, segments: 9, new(-1.35f, .09f, z), new(.9f, .08f, z), new(1.35f, .2f, z), new(1.5f, .55f, z),
                new(1.3f, .78f, z));
        mesh.AddTube(radius: .06f, segments: 8, new(1.3f, .78f, -.5f), new(1.3f, .78f, .5f));
    }

    static void DrawSlats(MeshBuilder mesh)
    {
        mesh.SetPaint(wood.WithGloss(.4f));
        foreach (float x in stackalloc[] { -1f, 0, .9f })
            foreach (float z in stackalloc[] { -.5f, .5f }) mesh.AddTube(radius: .055f, segments: 7, new(x, .1f, z), new(x, .46f, z));
        foreach (float z in stackalloc[] { -.42f, -.14f, .14f, .42f })
            mesh.AddBox(-.05f, .52f, z, new(2.5f, .1f, .24f), edgeRadius: .045f);
    }

    public static void DrawFrisbee(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 38, edgeRadius: .04f,
            new(.6f, .03f), new(.66f, 0), new(.7f, .05f), new(.66f, .15f), new(.5f, .2f), new(0, .2f));
        mesh.SetPaint(secondColour)
            .AddRevolved(new(0, .18f, 0), segments: 34, edgeRadius: .01f, new(.3f, .0f), new(.46f, 0), new(.45f, .035f), new(.31f, .035f));
        using (mesh.PushTransform(new Vector3(0, .21f, 0), pitch: 90))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .04f, edgeRadius: .015f);
    }

    public static void DrawHulaHoop(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        using var _ = mesh.PushTransform(0, 1.05f, 0);
        for (int i = 0; i < 12; i++)
            mesh.SetPaint(i % 2 == 0 ? colour : secondColour).AddTube(radius: .06f, segments: 9,
                [.. Angle.DirectionsBetween(i * 30 + 2, i * 30 + 28, steps: 3).Select(direction => new Vector3(direction * .99f, 0))]);
    }

    public static void DrawSkippingRope(MeshBuilder mesh, Colour grips)
    {
        var rope = Enumerable.Range(0, 15).Select(i =>
        {
            float t = i / 7f - 1;
            float x = t * .55f + .1f * MathF.Sin(t * 3.1f);
            float y = .05f + .9f * MathF.Pow(MathF.Abs(t), 3.5f);
            return new Vector3(x, y, .12f * MathF.Sin(t * 4));
        });
        mesh.SetPaint(Palette.Honey).AddTube(radius: .045f, segments: 7, [.. rope]);
        mesh.ForBothSides(.55f, x =>
        {
            mesh.SetPaint(grips)
                .AddRevolved(new(x, .9f, 0), segments: 14, edgeRadius: .04f, new(0, 0), new(.07f, 0), new(.09f, .42f), new(0, .44f));
            mesh.SetPaint(Palette.Milk).AddSphere(new(x, 1.35f, 0), radius: .085f, detail: 4);
        });
    }

    /// <summary>Draws a net between two posts for ball games, five toy units wide.</summary>
    public static void DrawNet(MeshBuilder mesh, Colour posts, float height)
    {
        const float HalfWidth = 2.5f;
        mesh.SetPaint(posts).ForBothSides(HalfWidth, x =>
        {
            mesh.AddTube(radius: .08f, segments: 9, new(x, .08f, 0), new(x, height + .15f, 0));
            mesh.AddRevolved(new(x, 0, 0), segments: 20, edgeRadius: .05f, new(0, 0), new(.35f, 0), new(.3f, .12f), new(0, .14f));
        });
        mesh.SetPaint(Palette.Milk).AddBox(0, height, 0, new(2 * HalfWidth, .13f, .05f), edgeRadius: .02f, steps: 1);
        float low = height - .9f;
        mesh.AddBox(0, low, 0, new(2 * HalfWidth, .05f, .04f), edgeRadius: .015f, steps: 1);
        int cords = mesh.Level switch { DetailLevel.Near => 18, DetailLevel.Middle => 9, _ => 0 };
        for (int i = 1; i < cords; i++)
            mesh.AddTube(radius: .012f, segments: 3, new(-HalfWidth + 2 * HalfWidth * i / cords, low, 0),
                new(-HalfWidth + 2 * HalfWidth * i / cords, height, 0));
        for (int i = 1; i < cords / 4; i++)
            mesh.AddTube(radius: .012f, segments: 3, new(-HalfWidth, low + .9f * i * 4 / cords, 0),
                new(HalfWidth, low + .9f * i * 4 / cords, 0));
    }
}
