using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Models of treasures, awards and flags.</summary>
static class Treasures
{
    internal static readonly Paint Gold = Palette.Honey.Mix(Palette.Carrot, .1f);

    public static void DrawCoin(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .5f, .07f);
        mesh.SetPaint(colour.Mix(Palette.Carrot, .1f)).AddUprightDisc(radius: .5f, thickness: .14f, edgeRadius: .05f, segments: 34);
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f))
            .AddExtruded(new(0, 0, -.15f), Symbols.CreateStar(mesh, radius: .28f), thickness: .05f, edgeRadius: .018f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .15f));
        using (mesh.PushTransform(0, 0, -.14f)) mesh.AddUprightRing(radius: .41f, thickness: .025f, segments: 28);
    }

    /// <summary>Draws a gem that is cut like a diamond, with facets of different brightness.</summary>
    public static void DrawGem(MeshBuilder mesh, Colour colour)
    {
        const int Sides = 8;
        Vector3 centre = new(0, .6f, 0);
        Vector3[][] rings =
        [
            CreateRing(radius: 0, y: 0),
            CreateRing(radius: .62f, y: .62f),
            CreateRing(radius: .62f, y: .68f),
            CreateRing(radius: .38f, y: .92f, startAngle: 180f / Sides),
            CreateRing(radius: 0, y: .92f, startAngle: 180f / Sides),
        ];
        for (int row = 1; row < rings.Length; row++)
        {
            var (lower, upper) = (rings[row - 1], rings[row]);
            for (int side = 0; side < Sides; side++)
            {
                int next = (side + 1) % Sides;
                mesh.Paint = colour.Mix(Palette.Milk, (side + row) % 3 * .13f);
                AddFacet(lower[side], lower[next], upper[side]);
                AddFacet(lower[next], upper[side], upper[next]);
            }
        }

        static Vector3[] CreateRing(float radius, float y, float startAngle = 0) =>
            [.. Drawing.PointsOnCircle(Sides, radius, y, startAngle)];

        void AddFacet(Vector3 a, Vector3 b, Vector3 c)
        {
            var normal = Vector3.Cross(b - a, c - a);
            bool isDegenerate = normal.LengthSquared() < 1e-9f;
            if (isDegenerate) return;
            normal = Vector3.Normalize(normal);
            bool pointsInward = Vector3.Dot(normal, (a + b + c) / 3 - centre) < 0;
            if (pointsInward) normal = -normal;
            mesh.AddTriangle(mesh.AddVertex(a, normal), mesh.AddVertex(b, normal), mesh.AddVertex(c, normal));
        }
    }

    public static void DrawKey(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Carrot, .08f));
        mesh.AddExtruded(new(0, 1.2f, 0), Garden.CreatePetals(mesh, 3, inner: .22f, outer: .42f), thickness: .15f, edgeRadius: .05f,
            Outline.Circle(new(0, .02f), radius: .1f, mesh.GetStepCount(16, min: 8)));
        mesh.AddTube(radius: .07f, segments: 9, new(0, .07f, 0), new(0, 1, 0));
        mesh.AddCylinder(new(0, .86f, 0), radius: .12f, height: .07f, edgeRadius: .02f, segments: 16);
        mesh.AddBox(.15f, .14f, 0, new(.26f, .13f, .11f), edgeRadius: .04f);
        mesh.AddBox(.12f, .34f, 0, new(.2f, .11f, .11f), edgeRadius: .04f);
    }

    /// <summary>Creates a padlock whose shackle springs up when it opens.</summary>
    public static Toy CreatePadlock(Colour colour)
    {
        const Joint Shackle = Joint.Lid;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawLockCase(mesh, colour)));
        model.AddBone(Shackle, Joint.Body, new(ShackleRadius, .7f, 0));
        model.AddPart(Shackle, Model.Create(DrawShackle));
        return new()
        {
            Name = "Padlock",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, (pose, open) =>
            {
                pose.Move(Shackle, y: .24f * open);
                pose.Rotate(Shackle, y: 120 * MathF.Max(open * 2 - 1, 0));
            }),
        };
    }

    static void DrawLockCase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(mesh.CreateRoundedRectangle(.16f, -.48f, 0, .48f, .78f), thickness: .34f, edgeRadius: .1f);
        mesh.DrawAt(new(0, .42f, -.18f), DrawKeyhole);

        static void DrawKeyhole(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Night).AddSphere(new(0, .06f, 0), new Vector3(.1f, .1f, .03f), detail: 4);
            mesh.AddBox(0, -.08f, 0, new(.08f, .22f, .05f), edgeRadius: .02f);
        }
    }

    const float ShackleRadius = .27f;

    // Draws the shackle of the padlock. The origin is at its right end, around which the shackle turns.
    static void DrawShackle(MeshBuilder mesh)
    {
        var arch = Angle.DirectionsBetween(20, 160, steps: 5)
            .Select(direction => new Vector3(direction.X * ShackleRadius - ShackleRadius, .22f + direction.Y * ShackleRadius, 0));
        mesh.SetPaint(HandTools.Steel).AddTube(radius: .075f, segments: 9,
            [new(0, -.1f, 0), new(0, .2f, 0), .. arch, new(-2 * ShackleRadius, .2f, 0), new(-2 * ShackleRadius, -.1f, 0)]);
    }

    public static void DrawCrown(MeshBuilder mesh, Colour cloth)
    {
        mesh.SetPaint(cloth.WithGloss(.15f)).AddSphere(new(0, .3f, 0), new Vector3(.46f, .29f, .46f), detail: 6);
        mesh.SetPaint(Gold).AddRevolved(segments: 28, edgeRadius: .04f, new(.42f, 0), new(.53f, 0), new(.55f, .2f), new(.46f, .22f));
        foreach (var (i, direction) in Angle.Directions(7, startAngle: 90).Index())
        {
            bool isEven = i % 2 == 0;
            Vector3 outward = new(direction.X, 0, direction.Y);
            mesh.SetPaint(Gold).AddTaperedTube(startRadius: .11f, endRadius: .06f, segments: 8, GetPoint(.5f, .14f), GetPoint(.57f, .5f));
            mesh.SetPaint(isEven ? Palette.Poppy : Palette.Ocean).AddSphere(GetPoint(.58f, .56f), radius: .08f, detail: 3);
            mesh.SetPaint(isEven ? Palette.Sky : Palette.Lime).AddDot(GetPoint(.545f, .11f), outward, radius: .06f);

            Vector3 GetPoint(float radius, float y) => (outward * radius) with { Y = y };
        }
    }

    /// <summary>Draws an unrolled treasure map.</summary>
    public static void DrawMap(MeshBuilder mesh)
    {
        DrawPaper(mesh);
        mesh.DrawAt(new(0, .1f, 0), mesh =>
        {
            DrawLakeAndTrees(mesh);
            DrawRoute(mesh);
        });
    }

    static void DrawPaper(MeshBuilder mesh)
    {
        var paper = Palette.Straw.WithGloss(.1f);
        mesh.SetPaint(paper).AddStandingBox(0, .02f, 0, new(1.9f, .07f, 1.3f), edgeRadius: .03f);
        mesh.ForBothSides(1, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .1f, -.67f), pitch: 90))
                mesh.AddCylinder(radius: .1f, height: 1.34f, edgeRadius: .03f, segments: 16);
        });
    }

    static void DrawLakeAndTrees(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Sky.Mix(Palette.Straw, .25f).WithGloss(.1f))
            .AddSphere(new(-.45f, -.02f, -.3f), new Vector3(.42f, .03f, .25f), detail: 5);
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Straw, .2f).WithGloss(.1f));
        foreach (var (x, z) in new[] { (-.55f, .28f), (-.38f, .36f), (.2f, .38f) })
            mesh.AddSphere(new(x, -.01f, z), new Vector3(.1f, .07f, .12f), detail: 3);
    }

    static void DrawRoute(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa);
        foreach (var (x, z) in new[] { (-.65f, .05f), (-.42f, .08f), (-.2f, .02f), (0f, -.1f), (.2f, -.18f), (.4f, -.12f) })
            using (mesh.PushTransform(new Vector3(x, 0, z), yaw: x * 40))
                mesh.AddBox(new(.12f, .025f, .045f), edgeRadius: .01f, steps: 1);
        mesh.SetPaint(Palette.Poppy);
        foreach (float yaw in stackalloc[] { 45f, -45f })
            using (mesh.PushTransform(new Vector3(.62f, .01f, .05f), yaw: yaw))
                mesh.AddBox(new(.36f, .04f, .08f), edgeRadius: .015f, steps: 1);
    }

    /// <summary>Creates a compass whose needle swings while "IsWorking" is true.</summary>
    public static Toy CreateCompass(Colour colour)
    {
        const Joint Needle = Joint.Boom;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawCompassCase(mesh, colour)));
        model.AddBone(Needle, Joint.Body, new(0, .22f, 0), eulerAngles: new(0, 28, 0));
        model.AddPart(Needle, Model.Create(DrawNeedle));
        return new()
        {
            Name = "Compass",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Compass", seconds: 3, Rotate(Needle, y: Swing(55)),
                Rotate(Needle, y: Swing(14, cycles: 3)))),
        };
    }

    static void DrawCompassCase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 34, edgeRadius: .06f, new(0, 0), new(.6f, 0), new(.6f, .2f), new(.5f, .24f),
            new(.48f, .16f), new(0, .15f));
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddCylinder(new(0, .14f, 0), radius: .48f, height: .03f, edgeRadius: .01f, segments: 30);
        mesh.SetPaint(Palette.Night);
        foreach (var position in Drawing.PointsOnCircle(4, radius: .38f, y: .175f))
            mesh.AddSphere(position, new Vector3(.045f, .02f, .045f), detail: 3);
        mesh.SetPaint(colour);
        using (mesh.PushTransform(0, .12f, .72f)) mesh.AddFlatRing(radius: .13f, thickness: .04f, segments: 14);
    }

    static void DrawNeedle(MeshBuilder mesh)
    {
        DrawNeedleHalf(mesh, Palette.Poppy, tipY: .4f);
        DrawNeedleHalf(mesh, Palette.Ocean, tipY: -.4f);
        mesh.SetPaint(Gold).AddSphere(default, radius: .055f, detail: 3);
    }

    static void DrawNeedleHalf(MeshBuilder mesh, Colour colour, float tipY)
    {
        mesh.SetPaint(colour);
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.015f, new(-.07f, 0), new(.07f, 0), new(0, tipY)), thickness: .05f, edgeRadius: .015f);
    }

    /// <summary>Draws a telescope that consists of three tubes and points to the left.</summary>
    public static void DrawTelescope(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(.85f, .24f, 0), roll: 90);
        DrawSection(y: 0, radius: .13f, height: .62f);
        DrawSection(y: .55f, radius: .17f, height: .6f);
        DrawSection(y: 1.08f, radius: .21f, height: .62f);
        DrawEyepiece();
        DrawFrontLens();

        void DrawSection(float y, float radius, float height)
        {
            mesh.SetPaint(colour.WithGloss(.6f)).AddCylinder(new(0, y, 0), radius, height, edgeRadius: .02f, segments: 24);
            mesh.SetPaint(Gold).AddRevolved(new(0, y + height - .08f, 0), segments: 24, edgeRadius: .02f,
                new(radius - .05f, 0), new(radius + .03f, 0), new(radius + .03f, .11f), new(radius - .05f, .11f));
        }

        void DrawEyepiece() => mesh.AddCylinder(new(0, -.03f, 0), radius: .15f, height: .08f, edgeRadius: .02f, segments: 22);

        void DrawFrontLens() => mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .3f))
            .AddRevolved(new(0, 1.7f, 0), segments: 20, edgeRadius: .01f, new(0, 0), new(.19f, 0), new(0, .04f));
    }

    public static void DrawTrophy(MeshBuilder mesh, Colour colour)
    {
        var gold = colour.Mix(Palette.Carrot, .1f);
        mesh.SetPaint(Palette.Night).AddStandingBox(new(.75f, .26f, .75f), edgeRadius: .07f, steps: 3);
        mesh.SetPaint(gold).AddRevolved(new(0, .25f, 0), segments: 28, mesh.CreateSmoothProfile(
            new(0, 0), new(.26f, .01f), new(.2f, .08f), new(.08f, .2f), new(.08f, .38f), new(.3f, .52f), new(.46f, .85f),
            new(.5f, 1.2f), new(.54f, 1.24f), new(.46f, 1.24f), new(.4f, .9f), new(0, .7f)));
        mesh.ForBothSides(1, side =>
            mesh.AddTube(radius: .055f, segments: 8,
                new(side * .47f, 1.35f, 0), new(side * .78f, 1.36f, 0), new(side * .75f, 1, 0), new(side * .42f, .88f, 0)));
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new(0, 1.12f, -.48f), Symbols.CreateStar(mesh, radius: .2f), thickness: .06f, edgeRadius: .02f);
    }

    /// <summary>Draws a medal with its ribbon.</summary>
    /// <param name="place">Character on the medal, usually the winner's place.</param>
    public static void DrawMedal(MeshBuilder mesh, Colour metal, Colour ribbon, char place)
    {
        mesh.ForBothSides(.2f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 1.05f, 0), roll: x * 110))
                mesh.SetPaint(ribbon.WithGloss(.2f)).AddBox(new(.2f, .85f, .05f), edgeRadius: .02f, steps: 1);
        });
        using var _ = mesh.PushTransform(0, .42f, .03f);
        mesh.SetPaint(metal.Mix(Palette.Carrot, .08f)).AddUprightDisc(radius: .42f, thickness: .12f, edgeRadius: .04f, segments: 30);
        using (mesh.PushTransform(0, -.22f, -.14f))
            mesh.SetPaint(metal.Mix(Palette.Milk, .45f)).AddGlyph(place, height: .46f, thickness: .09f);
    }

    public static void DrawRosette(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .92f, .1f);
        mesh.ForBothSides(.15f, x =>
        {
            using (mesh.PushTransform(new Vector3(x * 1.1f, -.58f, .02f), roll: x * 90))
                mesh.SetPaint(colour.WithGloss(.2f)).AddExtruded(
                    mesh.RoundedOutline(.02f,
                        new(-.13f, -.36f), new(0, -.24f), new(.13f, -.36f), new(.13f, .35f), new(-.13f, .35f)),
                    thickness: .05f, edgeRadius: .018f);
        });
        mesh.SetPaint(colour.WithGloss(.2f))
            .AddExtruded(Garden.CreatePetals(mesh, 12, inner: .42f, outer: .52f), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f))
            .AddExtruded(new(0, 0, -.07f), Garden.CreatePetals(mesh, 12, inner: .3f, outer: .38f), thickness: .08f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new(0, 0, -.12f), Symbols.CreateStar(mesh, radius: .22f), thickness: .07f, edgeRadius: .025f);
    }

    public static void DrawStar(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(new(0, .6f, 0), Symbols.CreateStar(mesh, radius: .8f), thickness: .36f, edgeRadius: .16f);
    }

    public static void DrawHeart(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(new(0, .6f, 0), Symbols.CreateHeart(mesh, radius: .72f), thickness: .42f, edgeRadius: .2f);
    }

    /// <summary>Creates a flag that flutters on a pole.</summary>
    /// <param name="upright">Whether the stripes of the flag are vertical.</param>
    public static Toy CreateFlag(Colour colour, Colour secondColour, Colour thirdColour, bool upright)
    {
        const float SectionWidth = .44f;
        Colour[] colours = [colour, secondColour, thirdColour];
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawPole));
        model.AddWavingCloth(new(.04f, 1.82f, 0), section: new(SectionWidth, 0, 0), (mesh, index) =>
        {
            if (upright) DrawStripe(mesh, colours[index], y: 0, height: .82f);
            else
                for (int row = 0; row < colours.Length; row++) DrawStripe(mesh, colours[row], y: .273f - row * .273f, height: .285f);
        });
        return new()
        {
            Name = "Flag",
            RiggedModel = model,
            IdleClip = Loop("Flag", seconds: 2,
                [.. WavingCloth.Wave((joint, i) => Rotate(joint, y: Swing(9 + 5 * i, cycles: 2, phase: -.22f * i)))]),
            CollisionShapes =
            [
                CollisionShape.Box(new(1.4f, .85f, .3f), new(.7f, 1.82f, 0)),
                CollisionShape.Capsule(radius: .12f, height: 2.4f, new(0, 1.2f, 0)),
            ],
        };

        static void DrawPole(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 8, new(0, .05f, 0), new(0, 2.3f, 0));
            mesh.SetPaint(Gold).AddSphere(new(0, 2.36f, 0), radius: .1f, detail: 4);
        }

        // Draws a stripe on one section of the flag. The stripe slightly overlaps the next section, so that there is no gap.
        static void DrawStripe(MeshBuilder mesh, Colour colour, float y, float height) => mesh.SetPaint(colour.WithGloss(.2f))
            .AddBox(SectionWidth / 2, y, 0, new(SectionWidth + .03f, height, .07f), edgeRadius: .03f, steps: 1);
    }
}
