namespace Mobbi.SchoolDays;

/// <summary>Models of the playground equipment in the school yard, and positions of its parts.</summary>
static class YardToys
{
    /// <summary>Control points of the whale's slide, which is a Bézier curve from the top of the whale down its nose.</summary>
    public static readonly Vector3[] SlidePath = [new(-2.7f, 4.25f, 0), new(-4.6f, 4.1f, 0), new(-4.3f, .55f, 0), new(-6.9f, .5f, 0)];

    /// <summary>Position of the centre of the whale's head.</summary>
    public static readonly Vector3 HeadCentre = new(-2.2f, 2.05f, 0);

    /// <summary>Position at the top of the whale slide where figures stand.</summary>
    public static readonly Vector3 SlideTop = new(-1.75f, 4.2f, 0);

    /// <summary>Position of the seat on the whale's fin.</summary>
    public static readonly Vector3 FinSeatPosition = new(-.3f, 1.5f, -2.35f);

    /// <summary>Position of the pivot of the whale's tail.</summary>
    public static readonly Vector3 TailPivot = new(4.55f, 2.35f, 0);

    /// <summary>Position of the centre of the hatch in the whale's side.</summary>
    public static readonly Vector3 HatchCentre = new(1.2f, 1.85f, -1.78f);

    /// <summary>Position from which the whale spouts water.</summary>
    public static readonly Vector3 BlowholePosition = new(.5f, 3.85f, 0);

    public const float HeadRadius = 2.1f;
    public const float HatchRadius = .85f;
    public const float SwingBarHeight = 4.6f;

    /// <summary>Vertical offset of the swing's seat from the bar from which it hangs.</summary>
    public const float SwingSeatOffset = -3.35f;

    /// <summary>Texture of a chalk drawing on the ground of the school yard, with a sun, a flower and a fish.</summary>
    public static readonly Texture ChalkDrawing = Texture.FromSvg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 1000 300'>
        <g fill='none' stroke-width='13' stroke-linecap='round' stroke-linejoin='round' opacity='.85'>
        <g stroke='#fff6c8'><circle cx='150' cy='150' r='52'/>
        <path d='M150 70 V34 M150 230 V266 M70 150 H34 M230 150 H266 M94 94 L68 68 M206 206 L232 232 M94 206 L68 232 M206 94 L232 68'/></g>
        <path stroke='#fff' d='M500 190 V276 M500 240 q-40 -6 -52 -36 M500 250 q36 -4 46 -28'/>
        <path stroke='#ffd9ec' d='M500 108 q-46 -66 0 -82 q46 16 0 82 q66 -46 82 0 q-16 46 -82 0 q46 66 0 82
            q-46 -16 0 -82 q-66 46 -82 0 q16 -46 82 0'/>
        <g stroke='#d6f1ff'><path d='M740 160 q84 -104 176 0 q-92 104 -176 0 l-52 -52 v104 z'/>
        <path d='M868 138 h2 M800 128 q26 32 0 64'/></g>
        </g></svg>
        """, width: 1000, height: 300);

    static readonly Colour skin = new(0x3A86E0);
    static readonly Colour paleSkin = new(0x7DB8F4);
    static readonly Colour belly = new(0xE4F2FB);
    static readonly Vector3 bellyCentre = new(-1.75f, .95f, -.1f);
    static readonly Vector3 bellyRadii = new(2.5f, .98f, 2.06f);

    /// <summary>Model of the whale-shaped climbing frame with the slide, without its tail and hatch.</summary>
    public static readonly Model Whale = Model.Create(static mesh =>
    {
        DrawWhaleBody(mesh);
        DrawBellyGrooves(mesh);
        DrawWhaleFace(mesh);
        DrawSeatFin(mesh);
        DrawDeck(mesh);
        DrawBlowhole(mesh);
        DrawHatchOpening(mesh);
        DrawChute(mesh);
    });

    /// <summary>Model of the tail of the whale, with two flukes that serve as seats. The tail rotates about its pivot.</summary>
    public static readonly Model Flukes = Model.Create(static mesh =>
    {
        mesh.SetPaint(skin.WithGloss(.5f)).AddTube(radius: .5f, segments: 14, new(0, -1, 0), new(0, .3f, 0));
        Vector3 flukeRadii = new(1.25f, .3f, .85f);
        mesh.ForBothSides(1.2f, x => mesh.AddSphere(new(x, .45f, 0), flukeRadii, detail: 10));
        Vector3 cushionRadii = new(.8f, .22f, .55f);
        mesh.SetPaint(paleSkin).ForBothSides(1.35f, x => mesh.AddSphere(new(x, .6f, 0), cushionRadii, detail: 8));
    });

    /// <summary>Model of the lid of the whale's hatch. Its pivot is the hinge on the left.</summary>
    public static readonly Model HatchLid = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(HatchRadius, 0, 0))
        {
            mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .25f).WithGloss(.5f)).AddUprightDisc(HatchRadius, thickness: .2f);
            DrawPorthole(mesh, new(0, 0, -.16f), radius: .45f);
        }
    });

    public static readonly Model SwingFrame = Model.Create(static mesh =>
    {
        const float TubeRadius = .15f;
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        mesh.AddTube(TubeRadius, segments: 10, new(-1.75f, SwingBarHeight, 0), new(1.75f, SwingBarHeight, 0));
        mesh.SetPaint(Palette.Leaf.WithGloss(.4f));
        mesh.ForBothSides(1.6f, x =>
        {
            foreach (float footZ in stackalloc[] { -1.2f, 1.2f })
                mesh.AddTube(TubeRadius, segments: 10, new(x * 1.1f, 0, footZ), new(x, SwingBarHeight, 0));
        });
    });

    /// <summary>Model of the seat and the ropes of the swing. The pivot is at the bar from which they hang.</summary>
    public static readonly Model SwingSeat = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .2f));
        mesh.ForBothSides(.8f, x => mesh.AddTube(radius: .06f, segments: 7, new(x, 0, 0), new(x, SwingSeatOffset, 0)));
        Vector3 seatSize = new(1.95f, .18f, .85f);
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f)).AddBox(0, SwingSeatOffset - .1f, 0, seatSize, edgeRadius: .08f);
    });

    public static readonly Model Flower = Model.Create(static mesh =>
    {
        Colour[] petalColours = [Palette.Blossom, Palette.Plum.Mix(Palette.Blossom, .4f)];
        Vector3 petalRadii = new(.3f, .3f, .12f);
        for (int i = 0; i < 6; i++)
        {
            var centre = Angle.Direction(i * 60) * .42f;
            mesh.SetPaint(petalColours[i % 2].WithGloss(.4f)).AddSphere(new(centre, 0), petalRadii, detail: 6);
        }
        Vector3 middleRadii = new(.27f, .27f, .16f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.06f), middleRadii, detail: 6);
    });

    /// <summary>Model of the control panel of the rocket, with a red button and a screen.</summary>
    public static readonly Model ControlPanel = Model.Create(static mesh =>
    {
        Vector3 cabinetSize = new(1.9f, 1.5f, 1.1f);
        mesh.SetPaint(Palette.Plum.WithGloss(.4f)).AddStandingBox(0, 0, .1f, cabinetSize, edgeRadius: .2f);
        using (mesh.PushTransform(new Vector3(0, 1.5f, -.05f), pitch: -28)) DrawLaunchButtons(mesh);
        DrawScreen(mesh);
    });

    /// <summary>Model of the launch pad of the toy rocket.</summary>
    public static readonly Model LaunchPad = Model.Create(static mesh =>
    {
        Vector2[] padProfile = [new(0, 0), new(2.7f, 0), new(2.6f, .14f), new(0, .14f)];
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .25f).WithGloss(.3f)).AddRevolved(segments: 40, edgeRadius: .05f, padProfile);
        Vector2[] ringProfile = [new(2.05f, 0), new(2.35f, 0), new(2.35f, .07f), new(2.05f, .07f)];
        mesh.SetPaint(Palette.Honey).AddRevolved(new(0, .1f, 0), segments: 40, edgeRadius: .03f, ringProfile);
    });

    /// <summary>Model of the round door of the toy rocket. Its pivot is the hinge on the left.</summary>
    public static readonly Model RocketDoor = Model.Create(static mesh =>
    {
        const float Radius = 1.12f;
        using (mesh.PushTransform(Radius, 0, 0))
        {
            mesh.SetPaint(Palette.Poppy.WithGloss(.7f)).AddUprightDisc(Radius, thickness: .2f);
            DrawPorthole(mesh, new(0, .1f, -.16f), radius: .55f);
            Vector3 knobPosition = new(.82f, 0, -.26f);
            mesh.SetPaint(Palette.Honey).AddSphere(knobPosition, radius: .13f);
        }
    });

    /// <summary>Creates the model of a hopscotch square with its number.</summary>
    /// <param name="number">From 1 to 10.</param>
    public static Model CreateHopscotchSquare(int number, Colour colour) => Model.Create(mesh =>
    {
        Vector3 tileSize = new(1.5f, .1f, 1.5f);
        mesh.SetPaint(colour.WithGloss(.2f)).AddBox(0, .03f, 0, tileSize, edgeRadius: .04f, steps: 1);
        string digits = $"{number}";
        Vector3 firstDigitPosition = new(digits.Length == 1 ? 0 : -.28f, .07f, -.55f);
        using (mesh.PushTransform(firstDigitPosition, pitch: 90)) DrawDigits(mesh, digits);
    });

    /// <summary>Model of the curved sound waves on both sides of the ringing school bell.</summary>
    public static readonly Model RingingLines = Model.Create(static mesh => mesh.SetPaint(Palette.Honey).ForBothSides(1, side =>
    {
        foreach (float radius in stackalloc[] { .82f, 1.06f }) DrawSoundWave(mesh, side, radius);
    }));

    static void DrawWhaleBody(MeshBuilder mesh)
    {
        Vector4[] bodyBalls =
        [
            new(HeadCentre.X, HeadCentre.Y, HeadCentre.Z, HeadRadius),
            new(.1f, 1.95f, 0, 1.95f),
            new(2.3f, 1.6f, 0, 1.35f),
            new(3.9f, 1.65f, 0, .75f),
        ];
        mesh.SetPaint(skin.WithGloss(.5f)).AddMetaballs(bodyBalls, blendDistance: 1, detail: 16, floor: 0);
        mesh.SetPaint(belly.WithGloss(.4f)).AddSphere(bellyCentre, bellyRadii, detail: 12);
    }

    static void DrawBellyGrooves(MeshBuilder mesh)
    {
        const int GrooveCount = 4;
        const int PointsPerGroove = 9;
        mesh.SetPaint(belly.Mix(paleSkin, .6f));
        for (int i = 0; i < GrooveCount; i++)
        {
            float y = .35f + .3f * i;
            var groove = Enumerable.Range(0, PointsPerGroove).Select(k => GetPointOnBelly(-3.6f + k * .42f, y));
            mesh.AddTube(radius: .05f, segments: 6, [.. groove]);
        }
    }

    /// <summary>Returns a point on the side of the whale's belly that faces the camera.</summary>
    static Vector3 GetPointOnBelly(float x, float y)
    {
        // Slightly more than the radius of the whale's belly, so that the grooves are visible.
        const float Depth = 2.07f;
        float squaredDepth = 1 - MathF.Pow((x - bellyCentre.X) / bellyRadii.X, 2) - MathF.Pow((y - bellyCentre.Y) / bellyRadii.Y, 2);
        return new(x, y, bellyCentre.Z - Depth * MathF.Sqrt(MathF.Max(squaredDepth, .02f)));
    }

    /// <summary>Adds the whale's eye and cheek on the side that faces the camera to the mesh.</summary>
    static void DrawWhaleFace(MeshBuilder mesh)
    {
        Vector3 eye = new(-3.1f, 2.55f, -1.72f);
        Vector3 eyeRadii = new(.4f, .48f, .24f);
        mesh.SetPaint(Palette.Milk).AddSphere(eye, eyeRadii, detail: 7);
        Vector3 pupilRadii = new(.26f, .33f, .15f);
        mesh.SetPaint(Palette.Night).AddSphere(eye + new Vector3(-.06f, -.03f, -.14f), pupilRadii, detail: 7);
        Vector3 highlight = eye + new Vector3(.03f, .12f, -.28f);
        mesh.SetPaint(Palette.Milk).AddSphere(highlight, radius: .09f, detail: 4);
        Vector3 cheekRadii = new(.34f, .22f, .12f);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(-2.5f, 1.95f, -1.98f), cheekRadii, detail: 6);
    }

    static void DrawSeatFin(MeshBuilder mesh)
    {
        Vector3 finRadii = new(1.15f, .24f, .85f);
        mesh.SetPaint(paleSkin.WithGloss(.5f)).AddSphere(FinSeatPosition.Add(y: -.2f), finRadii, detail: 9);
    }

    /// <summary>Adds the deck at the top of the whale's slide, with its railing, to the mesh.</summary>
    static void DrawDeck(MeshBuilder mesh)
    {
        Vector2[] platformProfile = [new(0, 0), new(1.15f, 0), new(1.15f, .34f), new(0, .34f)];
        mesh.SetPaint(Palette.Poppy).AddRevolved(SlideTop.Add(y: -.4f), segments: 30, edgeRadius: .1f, platformProfile);
        Vector3[] railing =
        [
            SlideTop + new Vector3(.75f, -.1f, .75f),
            SlideTop + new Vector3(.95f, .95f, .75f),
            SlideTop + new Vector3(1.1f, .95f, 0),
            SlideTop + new Vector3(.95f, .95f, -.75f),
            SlideTop + new Vector3(.75f, -.1f, -.75f),
        ];
        mesh.SetPaint(paleSkin).AddTube(radius: .1f, segments: 8, railing);
    }

    static void DrawBlowhole(MeshBuilder mesh)
    {
        Vector2[] rimProfile = [new(0, 0), new(.34f, 0), new(.3f, .2f), new(0, .12f)];
        mesh.SetPaint(skin.Mix(Palette.Night, .3f)).AddRevolved(BlowholePosition.Add(y: -.1f), segments: 20, edgeRadius: .05f, rimProfile);
    }

    static void DrawHatchOpening(MeshBuilder mesh)
    {
        using (mesh.PushTransform(HatchCentre.X, HatchCentre.Y, HatchCentre.Z + .12f))
            mesh.SetPaint(Palette.Night.Mix(skin, .3f)).AddUprightDisc(HatchRadius, thickness: .2f);
        using (mesh.PushTransform(HatchCentre.X, HatchCentre.Y, HatchCentre.Z - .02f))
            mesh.SetPaint(Palette.Honey).AddUprightRing(HatchRadius + .06f, thickness: .12f, segments: 32);
    }

    /// <summary>
    /// Adds the chute of the whale's slide, which consists of parallel tubes, to the mesh. The outermost tubes are higher and form the
    /// rails.
    /// </summary>
    static void DrawChute(MeshBuilder mesh)
    {
        const int Segments = 20;
        const int TubesPerSide = 5;
        var centreLine = Enumerable.Range(0, Segments + 1)
            .Select(static step => step / (float)Segments)
            .Select(static t => Paths.WayPath.Bezier.GetPoint(SlidePath[0], SlidePath[1], SlidePath[2], SlidePath[3], t))
            .ToArray();
        for (int tube = -TubesPerSide; tube <= TubesPerSide; tube++)
        {
            bool isRail = Math.Abs(tube) == TubesPerSide;
            float radius = isRail ? .17f : .15f;
            Vector3 offset = new(0, isRail ? .14f : -.16f, .19f * tube);
            mesh.SetPaint((isRail ? Palette.Carrot : Palette.Honey).WithGloss(.6f));
            mesh.AddTube(radius, segments: 8, [.. centreLine.Select(point => point + offset)]);
        }
    }

    static void DrawPorthole(MeshBuilder mesh, Vector3 position, float radius)
    {
        using (mesh.PushTransform(position)) mesh.SetPaint(Palette.Sky.WithGloss(1)).AddUprightDisc(radius, thickness: .12f);
    }

    static void DrawLaunchButtons(MeshBuilder mesh)
    {
        Vector3 deskSize = new(2, .3f, 1.5f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddBox(0, .1f, 0, deskSize, edgeRadius: .14f);
        Vector2[] redButtonProfile = [new(0, 0), new(.48f, 0), new(.45f, .26f), new(0, .34f)];
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f)).AddRevolved(new(0, .22f, -.12f), segments: 28, edgeRadius: .1f, redButtonProfile);
        mesh.SetPaint(Palette.Honey).ForBothSides(.74f, x => mesh.AddSphere(new(x, .27f, -.3f), radius: .12f));
    }

    static void DrawScreen(MeshBuilder mesh)
    {
        Vector3 screenSize = new(1.6f, 1.2f, .24f);
        mesh.SetPaint(Palette.Night).AddStandingBox(0, 1.6f, .55f, screenSize, edgeRadius: .12f);
        const float CurveZ = .41f;
        Vector3[] flightCurve = [new(-.5f, 2, CurveZ), new(-.15f, 2.1f, CurveZ), new(.2f, 2.45f, CurveZ), new(.5f, 2.5f, CurveZ)];
        mesh.SetPaint(Palette.Lime.WithGlow(.8f)).AddTube(radius: .05f, segments: 6, flightCurve);
    }

    static void DrawDigits(MeshBuilder mesh, string digits)
    {
        const float DigitSpacing = .62f;
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < digits.Length; i++)
        {
            using (mesh.PushTransform(i * DigitSpacing, 0, 0)) mesh.AddGlyph(digits[i], height: 1.1f, thickness: .1f);
        }
    }

    /// <summary>Adds a curved sound wave beside the ringing school bell to the mesh.</summary>
    /// <param name="side">1 for the right side of the bell, -1 for the left side.</param>
    static void DrawSoundWave(MeshBuilder mesh, float side, float radius)
    {
        var arc = Enumerable.Range(-3, 7).Select(i =>
        {
            float angle = i * .16f;
            return new Vector3(side * radius * MathF.Cos(angle), .55f + radius * MathF.Sin(angle), 0);
        });
        mesh.AddTube(radius: .045f, segments: 8, [.. arc]);
    }
}
