using Toybox.Toys.Vehicles;
using static Toybox.Curves;

namespace Toybox.Toys.Playthings;

/// <summary>Models of treasures, awards and flags.</summary>
static class Treasures
{
    internal static readonly Paint Gold = Palette.Honey.Mix(Palette.Carrot, .1f);

    static readonly Colour oak = Palette.Cocoa.Mix(Palette.Carrot, .3f);

    /// <summary>Creates a treasure chest full of gold and jewels.</summary>
    public static Toy CreateChest(Colour wood)
    {
        const float HalfWidth = .95f, Depth = 1.2f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBox));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .93f, Depth / 2 - .02f));
        model.AddPart(Joint.Lid, Model.Create(DrawLid));
        return new()
        {
            Name = "Treasure chest", RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .8f, (pose, open) => pose.Rotate(Joint.Lid, x: 78 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .85f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };

        void DrawBox(MeshBuilder mesh)
        {
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(0, i * .3f, 0))
                    Storage.DrawOpenBox(mesh.SetPaint(wood.Mix(i % 2 == 0 ? Palette.Milk : Palette.Night, .05f).WithGloss(.4f)),
                        2 * HalfWidth, height: .31f, Depth, thickness: .14f);
            DrawFittings(mesh);
            if (mesh.Level == DetailLevel.Far) return;
            DrawTreasure(mesh);
        }

        void DrawFittings(MeshBuilder mesh)
        {
            mesh.SetPaint(Gold);
            mesh.ForBothSides(HalfWidth - .18f, x =>
            {
                mesh.AddStandingBox(x, 0, -Depth / 2, new(.2f, .92f, .08f), edgeRadius: .03f);
                mesh.AddStandingBox(x, 0, Depth / 2, new(.2f, .92f, .08f), edgeRadius: .03f);
            });
            mesh.AddBox(0, .9f, -Depth / 2, new(2 * HalfWidth + .06f, .1f, .09f), edgeRadius: .035f);
            mesh.AddStandingBox(0, .45f, -Depth / 2 - .05f, new(.36f, .4f, .1f), edgeRadius: .04f);
            mesh.SetPaint(Palette.Night).AddSphere(new(0, .68f, -Depth / 2 - .1f), new Vector3(.055f, .055f, .02f), detail: 3);
            mesh.AddBox(0, .58f, -Depth / 2 - .1f, new(.04f, .14f, .02f), edgeRadius: .008f, steps: 1);
        }

        void DrawTreasure(MeshBuilder mesh)
        {
            mesh.SetPaint(Gold).AddSphere(new(0, .45f, 0), new Vector3(.85f, .4f, .5f), detail: 6);
            var random = new Random(5);
            for (int i = 0; i < 16; i++)
                using (mesh.PushTransform(new Vector3((i % 6 - 2.5f) * .28f, .78f + random.NextSingle() * .08f, (i / 6 - 1) * .3f),
                    pitch: random.Next(-35, 35), roll: random.Next(-35, 35)))
                    mesh.SetPaint(Gold)
                        .AddRevolved(segments: 12, edgeRadius: .015f, new(0, 0), new(.15f, 0), new(.15f, .05f), new(0, .05f));
            foreach (var (x, z, colour) in new[] { (-.5f, -.2f, Palette.Poppy), (.45f, -.05f, Palette.Leaf), (0f, .2f, Palette.Ocean) })
                using (mesh.PushTransform(new Vector3(x, .84f, z), roll: 12, scale: .38f)) DrawGem(mesh, colour);
        }

        void DrawLid(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(0, 0, .02f - Depth / 2);

            using (mesh.PushTransform(Vector3.Zero, yaw: 90))
            {
                mesh.SetPaint(wood.WithGloss(.4f))
                    .AddExtruded(CreateLidOutline(mesh, radius: Depth / 2, bottom: .02f), 2 * HalfWidth, edgeRadius: .08f);
                mesh.SetPaint(Gold);
                foreach (float z in stackalloc[] { -HalfWidth + .18f, HalfWidth - .18f })
                    using (mesh.PushTransform(0, 0, z))
                        mesh.AddExtruded(CreateLidOutline(mesh, radius: Depth / 2 + .035f, bottom: 0), thickness: .2f, edgeRadius: .04f);
            }
            mesh.AddStandingBox(0, -.12f, -Depth / 2 - .06f, new(.26f, .3f, .1f), edgeRadius: .04f);
        }
    }

    // Creates the outline of a treasure chest's lid from the side.
    static Outline CreateLidOutline(MeshBuilder mesh, float radius, float bottom)
    {
        var arc = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(12, min: 6))
            .Select(direction => new Vector2(direction.X * radius, bottom + direction.Y * radius * .75f));
        return mesh.RoundedOutline(.04f, [.. arc]);
    }

    public static void DrawCoin(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .5f, .07f);
        mesh.SetPaint(colour.Mix(Palette.Carrot, .1f)).AddUprightDisc(radius: .5f, thickness: .14f, edgeRadius: .05f, segments: 34);
        using (mesh.PushTransform(0, 0, -.15f))
            mesh.SetPaint(colour.Mix(Palette.Milk, .25f))
                .AddExtruded(Symbols.CreateStar(mesh, radius: .28f), thickness: .05f, edgeRadius: .018f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .15f));
        using (mesh.PushTransform(0, 0, -.14f)) mesh.AddUprightRing(radius: .41f, thickness: .025f, segments: 28);
    }

    /// <summary>Draws a gem that is cut like a diamond, with facets of different brightness.</summary>
    public static void DrawGem(MeshBuilder mesh, Colour colour)
    {
        const int Sides = 8;
        Vector3 centre = new(0, .6f, 0);
        (float Radius, float Y)[] rings = [(0, 0), (.62f, .62f), (.62f, .68f), (.38f, .92f), (0, .92f)];
        for (int row = 1; row < rings.Length; row++)
        {
            for (int side = 0; side < Sides; side++)
            {
                mesh.Paint = colour.Mix(Palette.Milk, (side + row) % 3 * .13f);
                AddFacet(GetCorner(row - 1, side), GetCorner(row - 1, side + 1), GetCorner(row, side));
                AddFacet(GetCorner(row - 1, side + 1), GetCorner(row, side), GetCorner(row, side + 1));
            }
        }

        Vector3 GetCorner(int ring, int side)
        {
            bool isTopRing = ring > 2;
            var direction = Angle.Direction((side + (isTopRing ? .5f : 0)) * 360f / Sides);
            return new(direction.X * rings[ring].Radius, rings[ring].Y, direction.Y * rings[ring].Radius);
        }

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
        using (mesh.PushTransform(0, 1.2f, 0))
            mesh.AddExtruded(
                Garden.CreatePetals(mesh, 3, inner: .22f, outer: .42f),
                thickness: .15f, edgeRadius: .05f,
                Outline.Circle(new(0, .02f), radius: .1f, mesh.GetStepCount(16, min: 8)));
        mesh.AddTube(radius: .07f, segments: 9, new(0, .07f, 0), new(0, 1, 0));
        mesh.AddRevolved(new(0, .86f, 0), segments: 16, edgeRadius: .02f, new(0, 0), new(.12f, 0), new(.12f, .07f), new(0, .07f));
        mesh.AddBox(.15f, .14f, 0, new(.26f, .13f, .11f), edgeRadius: .04f);
        mesh.AddBox(.12f, .34f, 0, new(.2f, .11f, .11f), edgeRadius: .04f);
    }

    /// <summary>Creates a padlock whose shackle springs up when it opens.</summary>
    public static Toy CreatePadlock(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(colour).AddExtruded(
                mesh.RoundedOutline(.16f, new(-.48f, 0), new(.48f, 0), new(.48f, .78f), new(-.48f, .78f)),
                thickness: .34f, edgeRadius: .1f);
            using (mesh.PushTransform(0, .42f, -.18f))
            {
                mesh.SetPaint(Palette.Night).AddSphere(new(0, .06f, 0), new Vector3(.1f, .1f, .03f), detail: 4);
                mesh.AddBox(0, -.08f, 0, new(.08f, .22f, .05f), edgeRadius: .02f);
            }
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(.27f, .7f, 0));
        model.AddPart(Joint.Lid, Model.Create(mesh => mesh.SetPaint(HandTools.Steel).AddTube(radius: .075f, segments: 9, [
                new(0, -.1f, 0), new(0, .2f, 0),
                .. Angle.DirectionsBetween(20, 160, steps: 5)
                    .Select(direction => new Vector3(direction.X * .27f - .27f, .22f + direction.Y * .27f, 0)),
                new(-.54f, .2f, 0), new(-.54f, -.1f, 0)])));
        return new()
        {
            Name = "Padlock", RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, (pose, open) =>
            {
                pose.Move(Joint.Lid, y: .24f * open);
                pose.Rotate(Joint.Lid, y: 120 * MathF.Max(open * 2 - 1, 0));
            }),
        };
    }

    public static void DrawCrown(MeshBuilder mesh, Colour cloth)
    {
        mesh.SetPaint(cloth.WithGloss(.15f)).AddSphere(new(0, .3f, 0), new Vector3(.46f, .29f, .46f), detail: 6);
        mesh.SetPaint(Gold).AddRevolved(segments: 28, edgeRadius: .04f, new(.42f, 0), new(.53f, 0), new(.55f, .2f), new(.46f, .22f));
        foreach (var (i, direction) in Angle.Directions(7, startAngle: 90).Index())
        {
            mesh.SetPaint(Gold).AddTube(segments: 8, t => .11f - .05f * t,
                new(direction.X * .5f, .14f, direction.Y * .5f), new(direction.X * .57f, .5f, direction.Y * .57f));
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Ocean)
                .AddSphere(new(direction.X * .58f, .56f, direction.Y * .58f), radius: .08f, detail: 3);
            mesh.SetPaint(i % 2 == 0 ? Palette.Sky : Palette.Lime)
                .AddDot(new(direction.X * .545f, .11f, direction.Y * .545f), new(direction.X, 0, direction.Y), radius: .06f, detail: 3);
        }
    }

    /// <summary>Draws an unrolled treasure map.</summary>
    public static void DrawMap(MeshBuilder mesh)
    {
        DrawPaper(mesh);
        using var _ = mesh.PushTransform(0, .1f, 0);
        DrawLakeAndTrees(mesh);
        DrawRoute(mesh);
    }

    static void DrawPaper(MeshBuilder mesh)
    {
        var paper = Palette.Straw.WithGloss(.1f);
        mesh.SetPaint(paper).AddStandingBox(0, .02f, 0, new(1.9f, .07f, 1.3f), edgeRadius: .03f);
        mesh.ForBothSides(1, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .1f, -.67f), pitch: 90))
                mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(0, 0), new(.1f, 0), new(.1f, 1.34f), new(0, 1.34f));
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
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawCompassCase(mesh, colour)));
        model.AddBone(Joint.Boom, Joint.Body, new(0, .22f, 0), new(0, 28, 0));
        model.AddPart(Joint.Boom, Model.Create(DrawNeedle));
        return new()
        {
            Name = "Compass", RiggedModel = model,
            Controller = WorkControllers.CreateWorking(RideClips.Still,
                Clip.Loop("Compass", seconds: 3, (pose, t) => pose.Rotate(Joint.Boom, y: 55 * SineWave(t, 1 / 3f) + 14 * SineWave(t, 1)))),
        };
    }

    static void DrawCompassCase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 34, edgeRadius: .06f, new(0, 0), new(.6f, 0), new(.6f, .2f), new(.5f, .24f),
            new(.48f, .16f), new(0, .15f));
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddRevolved(new(0, .14f, 0), segments: 30, edgeRadius: .01f,
            new(0, 0), new(.48f, 0), new(.48f, .03f), new(0, .03f));
        mesh.SetPaint(Palette.Night);
        foreach (var direction in Angle.Directions(4))
            mesh.AddSphere(new(direction.X * .38f, .175f, direction.Y * .38f), new Vector3(.045f, .02f, .045f), detail: 3);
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
            mesh.SetPaint(colour.WithGloss(.6f)).AddRevolved(new(0, y, 0), segments: 24, edgeRadius: .02f,
                new(0, 0), new(radius, 0), new(radius, height), new(0, height));
            mesh.SetPaint(Gold).AddRevolved(new(0, y + height - .08f, 0), segments: 24, edgeRadius: .02f,
                new(radius - .05f, 0), new(radius + .03f, 0), new(radius + .03f, .11f), new(radius - .05f, .11f));
        }

        void DrawEyepiece() =>
            mesh.AddRevolved(new(0, -.03f, 0), segments: 22, edgeRadius: .02f, new(0, 0), new(.15f, 0), new(.15f, .08f), new(0, .08f));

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
        using (mesh.PushTransform(0, 1.12f, -.48f))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .06f, edgeRadius: .02f);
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
        using (mesh.PushTransform(0, 0, -.07f))
            mesh.SetPaint(Palette.Milk.WithGloss(.2f))
                .AddExtruded(Garden.CreatePetals(mesh, 12, inner: .3f, outer: .38f), thickness: .08f, edgeRadius: .03f);
        using (mesh.PushTransform(0, 0, -.12f))
            mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, radius: .22f), thickness: .07f, edgeRadius: .025f);
    }

    public static void DrawStar(MeshBuilder mesh, Colour colour)
    {
        using (mesh.PushTransform(0, .6f, 0))
            mesh.SetPaint(colour).AddExtruded(Symbols.CreateStar(mesh, radius: .8f), thickness: .36f, edgeRadius: .16f);
    }

    public static void DrawHeart(MeshBuilder mesh, Colour colour)
    {
        using (mesh.PushTransform(0, .6f, 0))
            mesh.SetPaint(colour).AddExtruded(Symbols.CreateHeart(mesh, radius: .72f), thickness: .42f, edgeRadius: .2f);
    }

    /// <summary>Creates a flag that flutters on a pole.</summary>
    /// <param name="upright">Whether the stripes of the flag are vertical.</param>
    public static Toy CreateFlag(Colour colour, Colour secondColour, Colour thirdColour, bool upright)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 8, new(0, .05f, 0), new(0, 2.3f, 0));
            mesh.SetPaint(Gold).AddSphere(new(0, 2.36f, 0), radius: .1f, detail: 4);
        }));
        // The cloth of the flag consists of three parts, each attached to the previous one, so that it can wave.
        Joint[] clothJoints = [Joint.Tail, Joint.TailMiddle, Joint.TailTip];
        Colour[] colours = [colour, secondColour, thirdColour];
        for (int i = 0; i < 3; i++)
        {
            if (i == 0) model.AddBone(clothJoints[i], Joint.Body, new(.04f, 1.82f, 0));
            else model.AddBone(clothJoints[i], clothJoints[i - 1], new(.44f, 0, 0));
            int index = i;
            model.AddPart(clothJoints[i], Model.Create(mesh =>
            {
                if (upright)
                {
                    mesh.SetPaint(colours[index].WithGloss(.2f)).AddBox(.22f, 0, 0, new(.47f, .82f, .07f), edgeRadius: .03f, steps: 1);
                    return;
                }
                for (int row = 0; row < 3; row++)
                    mesh.SetPaint(colours[row].WithGloss(.2f))
                        .AddBox(.22f, .273f - row * .273f, 0, new(.47f, .285f, .07f), edgeRadius: .03f, steps: 1);
            }));
        }
        return new()
        {
            Name = "Flag", RiggedModel = model,
            IdleClip = Clip.Loop("Flag", seconds: 2, (pose, t) =>
            {
                for (int i = 0; i < 3; i++) pose.Rotate(clothJoints[i], y: (9 + 5 * i) * SineWave(t, 1, -.22f * i));
            }),
            CollisionShapes =
            [
                CollisionShape.Box(new(1.4f, .85f, .3f), new(.7f, 1.82f, 0)),
                CollisionShape.Capsule(radius: .12f, height: 2.4f, new(0, 1.2f, 0)),
            ],
        };
    }
}
