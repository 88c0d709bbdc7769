namespace Toybox.Toys.Playthings;

/// <summary>Models of sports equipment.</summary>
static class Sports
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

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
}
