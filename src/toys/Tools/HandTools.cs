using Toybox.Toys.Vehicles;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>Models of hand tools. Tools with a handle stand upright on it.</summary>
static class HandTools
{
    internal static readonly Paint Steel = Palette.Milk.Mix(Palette.Night, .24f);

    /// <summary>Draws an upright handle with a bright ring.</summary>
    static void DrawHandle(MeshBuilder mesh, Colour colour, float height, float radius = .1f)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 16, mesh.CreateSmoothProfile(
            new(0, 0),
            new(radius * .8f, .01f),
            new(radius * 1.15f, .1f),
            new(radius * .85f, height * .4f),
            new(radius * .95f, height * .8f),
            new(radius * .7f, height)));
        mesh.Paint = Palette.Milk.Mix(colour, .15f);
        mesh.AddRevolved(new(0, height * .12f, 0), segments: 16, edgeRadius: .01f,
            new(radius * .9f, 0), new(radius * 1.17f, 0), new(radius * 1.12f, .04f), new(radius * .9f, .04f));
    }

    public static void DrawHammer(MeshBuilder mesh, Colour handle)
    {
        DrawHandle(mesh, handle, height: .95f);
        mesh.Paint = Steel;
        using (mesh.PushTransform(new Vector3(-.36f, 1.02f, 0), roll: -90))
            mesh.AddRevolved(segments: 20, edgeRadius: .045f, new(0, 0), new(.17f, 0), new(.17f, .16f), new(.11f, .22f),
                new(.11f, .52f), new(0, .52f));
        mesh.AddBox(.02f, 1.02f, 0, new(.24f, .26f, .24f), edgeRadius: .07f);
        DrawClaw(-.07f);
        DrawClaw(.07f);

        void DrawClaw(float z) =>
            mesh.AddTube(segments: 8, t => .065f - .03f * t, new(.1f, 1.03f, z * .6f), new(.3f, 1.06f, z), new(.44f, .93f, z * 1.3f));
    }

    /// <summary>Draws a spanner with a ring at the lower end and jaws at the upper end.</summary>
    public static void DrawSpanner(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .02f, 0);
        mesh.Paint = colour;
        DrawRingEnd();
        var shaft = mesh.CreateRoundedRectangle(radius: .05f, left: -.11f, bottom: .35f, right: .11f, top: .9f);
        mesh.AddExtruded(shaft, thickness: .13f, edgeRadius: .05f);
        DrawJaws();

        void DrawRingEnd()
        {
            var ring = Outline.Circle(new(0, .24f), radius: .24f, mesh.GetStepCount(24, min: 12));
            var hexagon = Outline.Circle(new(0, .24f), radius: .12f, segments: 6);
            mesh.AddExtruded(ring, thickness: .14f, edgeRadius: .05f, hexagon);
        }

        void DrawJaws()
        {
            var jaws = mesh.RoundedOutline(.07f,
                new(-.12f, .82f), new(.12f, .82f), new(.29f, 1), new(.31f, 1.2f), new(.15f, 1.35f),
                new(.14f, 1.1f), new(-.14f, 1.1f), new(-.15f, 1.35f), new(-.31f, 1.2f), new(-.29f, 1));
            mesh.AddExtruded(jaws, thickness: .14f, edgeRadius: .05f);
        }
    }

    public static void DrawScrewdriver(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 18, mesh.CreateSmoothProfile(
            new(0, 0), new(.12f, .02f), new(.16f, .14f), new(.13f, .3f), new(.155f, .42f), new(.1f, .54f), new(.07f, .58f)));
        if (mesh.Level != DetailLevel.Far) DrawRidges();
        mesh.Paint = Steel;
        mesh.AddTube(radius: .045f, segments: 8, new(0, .5f, 0), new(0, 1.05f, 0));
        mesh.AddBox(0, 1.1f, 0, new(.13f, .12f, .05f), edgeRadius: .02f, steps: 1);

        void DrawRidges()
        {
            mesh.Paint = Palette.Milk;
            foreach (var direction in Angle.Directions(5))
                mesh.AddBox(direction.X * .145f, .2f, direction.Y * .145f, new(.035f, .22f, .035f), edgeRadius: .015f, steps: 1);
        }
    }

    /// <summary>Draws a saw with its teeth towards the ground.</summary>
    public static void DrawSaw(MeshBuilder mesh, Colour handle)
    {
        DrawBlade();
        DrawSawHandle();

        void DrawBlade()
        {
            const int ToothCount = 9;
            const float ToothSpacing = .155f;
            var outline = new List<Vector2> { new(-.55f, .62f), new(-.55f, .12f) };
            for (int i = 0; i < ToothCount; i++)
            {
                outline.Add(new(-.5f + i * ToothSpacing, .12f));
                outline.Add(new(-.42f + i * ToothSpacing, .02f));
            }
            outline.Add(new(.92f, .13f));
            outline.Add(new(.92f, .4f));
            mesh.Paint = Steel;
            mesh.AddExtruded(Outline.RoundedClosed(.012f, mesh.GetStepCount(1, min: 0), [.. outline]), thickness: .06f, edgeRadius: .02f);
        }

        void DrawSawHandle()
        {
            var outline = mesh.RoundedOutline(.14f,
                new(-1.02f, .02f), new(-.5f, .08f), new(-.42f, .62f), new(-.62f, .74f), new(-1.1f, .66f));
            var hole = mesh.RoundedOutline(.09f, new(-.88f, .2f), new(-.64f, .22f), new(-.62f, .52f), new(-.9f, .5f));
            mesh.Paint = handle;
            mesh.AddExtruded(outline, thickness: .18f, edgeRadius: .07f, hole);
        }
    }

    /// <summary>Creates a drill with a bit that rotates while "IsWorking" is true.</summary>
    public static Toy CreateDrill(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBody));
        model.AddBone(Joint.Rotor, Joint.Body, new(-.3f, .78f, 0));
        model.AddPart(Joint.Rotor, Model.Create(mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 90)) DrawBit(mesh);
        }));
        return new()
        {
            Name = "Drill",
            RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(.1f, .42f, 0), ParentJoint: Joint.Body, CustomName: "Grip")],
            Controller = WorkControllers.CreateWorking(Loop("Drill", seconds: 1,
                Rotate(Joint.Rotor, x: Spin(turns: 4)),
                Squash(Joint.Body, Swing(.01f, cycles: 9)))),
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Night;
            mesh.AddStandingBox(.12f, 0, 0, new(.42f, .2f, .34f), edgeRadius: .06f);
            mesh.Paint = colour;
            mesh.AddTube(segments: 10, t => .14f - .01f * t, new(.13f, .22f, 0), new(.08f, .6f, 0));
            using (mesh.PushTransform(new Vector3(.42f, .78f, 0), roll: 90))
                mesh.AddRevolved(segments: 24, edgeRadius: .07f, new(0, 0), new(.22f, 0), new(.25f, .3f), new(.24f, .62f),
                    new(.15f, .72f), new(0, .72f));
            mesh.Paint = Palette.Night;
            mesh.AddBox(-.07f, .52f, 0, new(.08f, .16f, .1f), edgeRadius: .03f);
            foreach (float x in stackalloc[] { .25f, .35f }) mesh.AddBox(x, .78f, 0, new(.035f, .3f, .49f), edgeRadius: .015f, steps: 1);
        }

        static void DrawBit(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Night;
            mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(0, -.02f), new(.13f, -.02f), new(.09f, .16f), new(0, .16f));
            mesh.Paint = Steel;
            mesh.AddRevolved(segments: 12, edgeRadius: .02f, new(0, .1f), new(.045f, .1f), new(.045f, .45f), new(0, .55f));
            mesh.Paint = Palette.Milk;
            var thread = Enumerable.Range(0, 13)
                .Select(i => new Vector3(.045f * MathF.Cos(i * .9f), .16f + i * .025f, .045f * MathF.Sin(i * .9f)));
            mesh.AddTube(radius: .018f, segments: 4, [.. thread]);
        }
    }

    public static void DrawPliers(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(1, side =>
        {
            mesh.Paint = colour;
            mesh.AddTube(segments: 9, t => .07f - .012f * t, new(side * .2f, .07f, 0), new(side * .26f, .35f, 0),
                new(side * .06f, .72f, 0));
            mesh.Paint = Steel;
            var jaw = mesh.RoundedOutline(.04f,
                new(side * -.02f, -.1f), new(side * .13f, -.02f), new(side * .15f, .14f),
                new(side * .07f, .42f), new(side * .015f, .42f), new(side * .02f, .1f));
            mesh.AddExtruded(new(0, .78f, 0), jaw, thickness: .13f, edgeRadius: .04f);
        });
        using (mesh.PushTransform(0, .77f, .09f)) mesh.AddUprightDisc(radius: .12f, thickness: .18f, edgeRadius: .03f, segments: 16);
    }

    public static void DrawPaintbrush(MeshBuilder mesh, Colour paint, Colour handle)
    {
        mesh.Paint = handle;
        mesh.AddRevolved(segments: 16, mesh.CreateSmoothProfile(
            new(0, 0), new(.07f, .02f), new(.09f, .16f), new(.065f, .4f), new(.11f, .58f), new(.1f, .62f)));
        mesh.Paint = Steel;
        mesh.AddBox(0, .72f, 0, new(.44f, .24f, .16f), edgeRadius: .04f);
        mesh.Paint = Palette.Straw.WithGloss(.1f);
        mesh.AddBox(0, .92f, 0, new(.4f, .22f, .13f), edgeRadius: .03f);

        mesh.Paint = paint.WithGloss(.8f);
        var wetBristles = mesh.RoundedOutline(.07f,
            new(-.205f, .92f), new(-.07f, .97f), new(.06f, .9f), new(.205f, .96f), new(.18f, 1.18f), new(0, 1.25f), new(-.18f, 1.18f));
        mesh.AddExtruded(wetBristles, thickness: .16f, edgeRadius: .07f);
    }

    public static void DrawPaintRoller(MeshBuilder mesh, Colour paint, Colour handle)
    {
        DrawHandle(mesh, handle, height: .42f, radius: .09f);
        mesh.Paint = Steel;
        mesh.AddTube(radius: .03f, segments: 6, new(0, .38f, 0), new(0, .66f, 0), new(.42f, .7f, 0), new(.42f, .98f, 0), new(.3f, .98f, 0));
        using (mesh.PushTransform(new Vector3(.33f, .98f, 0), roll: 90))
        {
            mesh.Paint = paint.WithGloss(.25f);
            mesh.AddCylinder(radius: .17f, height: .68f, edgeRadius: .05f, segments: 22);
            mesh.Paint = Palette.Milk;
            mesh.AddCylinder(new(0, .66f, 0), radius: .08f, height: .05f, edgeRadius: .01f, segments: 14);
        }
    }

    /// <summary>Draws an open paint pot with paint running down its side.</summary>
    public static void DrawPaintPot(MeshBuilder mesh, Colour paint)
    {
        mesh.Paint = Steel;
        mesh.AddRevolved(segments: 28, edgeRadius: .04f,
            new(0, 0), new(.45f, 0), new(.45f, .78f), new(.49f, .8f), new(.49f, .86f), new(.4f, .86f), new(.39f, .7f));
        DrawPaint();
        DrawBail();

        void DrawPaint()
        {
            mesh.Paint = paint.WithGloss(.9f);
            mesh.AddRevolved(new(0, .74f, 0), segments: 24, edgeRadius: .01f, new(.42f, 0), new(0, .02f));
            mesh.AddRevolved(new(0, .3f, 0), segments: 28, edgeRadius: .02f, new(.42f, 0), new(.462f, 0), new(.462f, .24f),
                new(.42f, .24f));
            DrawDrip(angle: -95, length: .34f);
            DrawDrip(angle: -78, length: .2f);
            DrawDrip(angle: -60, length: .28f);
            DrawDrip(angle: -112, length: .16f);
        }

        void DrawDrip(float angle, float length)
        {
            var direction = Angle.Direction(angle);
            mesh.AddTube(radius: .055f, segments: 7, new(direction.X * .44f, .87f, direction.Y * .44f),
                new(direction.X * .5f, .8f, direction.Y * .5f), new(direction.X * .475f, .8f - length, direction.Y * .475f));
        }

        void DrawBail()
        {
            mesh.Paint = Palette.Milk;
            mesh.AddTube(radius: .028f, segments: 6,
                new(-.47f, .74f, 0), new(-.44f, 1.1f, .14f), new(0, 1.3f, .2f), new(.44f, 1.1f, .14f), new(.47f, .74f, 0));
        }
    }

    public static void DrawLadder(MeshBuilder mesh, int rungCount, Colour colour)
    {
        const float RungSpacing = .62f;
        float height = rungCount * RungSpacing + .3f;
        mesh.Paint = colour;
        mesh.ForBothSides(.62f, x => mesh.AddStandingBox(x, 0, 0, new(.2f, height, .24f), edgeRadius: .07f));
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < rungCount; i++)
        {
            float y = .42f + i * RungSpacing;
            mesh.AddTube(radius: .085f, segments: 8, new(-.6f, y, 0), new(.6f, y, 0));
        }
    }

    public static void DrawStepLadder(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.ForBothSides(.72f, x =>
        {
            mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, -.85f), new(x * .82f, 2.5f, -.05f));
            mesh.AddTube(radius: .08f, segments: 9, new(x, .08f, .9f), new(x * .82f, 2.42f, .12f));
        });
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < 3; i++) mesh.AddBox(0, .55f + i * .62f, -.68f + i * .205f, new(1.28f - i * .08f, .12f, .4f), edgeRadius: .05f);
        mesh.Paint = Palette.Honey;
        mesh.AddBox(0, 2.5f, .02f, new(1.42f, .15f, .75f), edgeRadius: .07f);
    }

    /// <summary>Draws a torch that lies on the ground and shines to the left.</summary>
    public static void DrawTorch(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(.5f, .24f, 0), roll: 90);
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 22, edgeRadius: .04f, new(0, 0), new(.13f, 0), new(.13f, .6f), new(.24f, .78f),
            new(.24f, .98f), new(0, .95f));
        mesh.Paint = Palette.Night;
        mesh.AddRevolved(new(0, .04f, 0), segments: 22, edgeRadius: .02f, new(.1f, 0), new(.145f, 0), new(.145f, .1f), new(.1f, .1f));
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(1);
        mesh.AddRevolved(new(0, .94f, 0), segments: 20, edgeRadius: .02f, new(.2f, 0), new(.16f, .06f), new(0, .08f));
        mesh.Paint = Palette.Honey;
        mesh.AddBox(0, .38f, -.13f, new(.08f, .14f, .06f), edgeRadius: .025f);
    }

    /// <summary>Draws a coil of rope with a loose end.</summary>
    public static void DrawRope(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.15f);
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(i % 2 * .04f, .09f + i * .15f, 0))
                mesh.AddFlatRing(.55f - i % 2 * .03f, thickness: .09f, segments: 24);
        mesh.AddTube(radius: .09f, segments: 9, new(.45f, .54f, -.3f), new(.62f, .3f, -.55f), new(.85f, .09f, -.6f),
            new(1.15f, .09f, -.45f));
        mesh.Paint = colour.Mix(Palette.Cocoa, .35f).WithGloss(.15f);
        mesh.AddTube(radius: .1f, segments: 8, new(1.08f, .1f, -.48f), new(1.2f, .1f, -.42f));
    }

    /// <summary>Creates a tool box with tools inside and a lid that opens.</summary>
    public static Toy CreateToolBox(Colour colour)
    {
        const float HingeZ = .44f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawBox(mesh);
            DrawContents(mesh);
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .76f, HingeZ));
        model.AddPart(Joint.Lid, Model.Create(mesh =>
        {
            using (mesh.PushTransform(0, 0, -HingeZ)) DrawLid(mesh);
        }));
        return new()
        {
            Name = "Tool box",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 106 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .15f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, .5f, -HingeZ), ParentJoint: Joint.Lid, CustomName: "Grip"),
            ],
        };

        void DrawBox(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            Storage.DrawOpenBox(mesh, width: 1.9f, height: .75f, depth: .95f, thickness: .12f);
            mesh.Paint = Palette.Honey;
            mesh.ForBothSides(.5f, x => mesh.AddBox(x, .66f, -.5f, new(.16f, .26f, .08f), edgeRadius: .03f));
        }

        static void DrawContents(MeshBuilder mesh)
        {
            using (mesh.PushTransform(new Vector3(.2f, .3f, .1f), roll: 76, scale: .72f)) DrawHammer(mesh, Palette.Honey);
            using (mesh.PushTransform(new Vector3(.65f, .45f, -.15f), roll: 80, scale: .7f)) DrawScrewdriver(mesh, Palette.Ocean);
            using (mesh.PushTransform(new Vector3(-.1f, .45f, .15f), roll: -74, scale: .6f)) DrawSpanner(mesh, Palette.Lagoon);
        }

        void DrawLid(MeshBuilder mesh)
        {
            mesh.Paint = colour.Mix(Palette.Milk, .12f);
            mesh.AddStandingBox(new(1.96f, .28f, 1.02f), edgeRadius: .12f, steps: 3);
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .06f, segments: 8, new(-.4f, .26f, 0), new(-.34f, .5f, 0), new(.34f, .5f, 0), new(.4f, .26f, 0));
        }
    }

    /// <summary>Draws a workbench with a vice, and with tools on the wall behind it.</summary>
    public static void DrawWorkbench(MeshBuilder mesh, Colour wood, Colour trim)
    {
        DrawTable();
        DrawToolWall();
        DrawVice();
        mesh.Paint = Palette.Straw.Mix(Palette.Milk, .2f).WithGloss(.3f);
        mesh.AddStandingBox(.7f, 1.68f, -.3f, new(1.3f, .14f, .34f), edgeRadius: .04f);

        void DrawTable()
        {
            mesh.Paint = wood.WithGloss(.4f);
            foreach (float z in stackalloc[] { -.7f, .7f })
                mesh.ForBothSides(1.7f, x => mesh.AddStandingBox(x, 0, z, new(.3f, 1.5f, .3f), edgeRadius: .08f));
            mesh.AddStandingBox(0, .4f, 0, new(3.4f, .14f, 1.5f), edgeRadius: .05f);
            mesh.AddStandingBox(0, 1.42f, 0, new(3.9f, .26f, 1.9f), edgeRadius: .1f);
        }

        void DrawToolWall()
        {
            mesh.Paint = trim;
            mesh.AddStandingBox(0, 1.6f, .86f, new(3.8f, 1.5f, .14f), edgeRadius: .06f);
            using (mesh.PushTransform(new Vector3(-1.05f, 2.2f, .72f), scale: .8f)) DrawSaw(mesh, Palette.Honey);
            using (mesh.PushTransform(new Vector3(.35f, 1.95f, .72f), scale: .8f)) DrawHammer(mesh, Palette.Poppy);
            using (mesh.PushTransform(new Vector3(1.05f, 1.95f, .72f), scale: .75f)) DrawSpanner(mesh, Palette.Ocean);
        }

        void DrawVice()
        {
            const float X = -1.45f;
            const float ScrewY = 1.78f;
            mesh.Paint = Steel;
            mesh.AddStandingBox(X, 1.66f, -.75f, new(.5f, .3f, .3f), edgeRadius: .07f);
            mesh.AddStandingBox(X, 1.66f, -1.15f, new(.5f, .3f, .18f), edgeRadius: .06f);
            mesh.AddTube(radius: .05f, segments: 7, new(X, ScrewY, -.8f), new(X, ScrewY, -1.5f));
            mesh.AddTube(radius: .035f, segments: 6, new(-1.65f, ScrewY, -1.48f), new(-1.25f, ScrewY, -1.48f));
        }
    }

    public static void DrawScrew(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 18, edgeRadius: .02f, new(0, 0), new(.03f, .04f), new(.11f, .22f), new(.11f, .62f), new(0, .62f));
        mesh.AddTube(radius: .035f, segments: 6, [.. Enumerable.Range(0, 26).Select(GetThreadPoint)]);
        mesh.AddRevolved(new(0, .62f, 0), segments: 20, edgeRadius: .04f, new(0, 0), new(.12f, 0), new(.26f, .08f),
            new(.24f, .17f), new(0, .2f));
        mesh.Paint = colour.Mix(Palette.Night, .5f);
        mesh.AddBox(0, .81f, 0, new(.3f, .035f, .06f), edgeRadius: .012f, steps: 1);

        // Returns a point on the thread of a screw. The thread is narrower near the tip.
        static Vector3 GetThreadPoint(int index)
        {
            float angle = index * .9f;
            float scale = index < 4 ? .8f : 1;
            return new(.115f * MathF.Cos(angle) * scale, .2f + index * .016f, .115f * MathF.Sin(angle) * scale);
        }
    }

    public static void DrawNut(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .12f, 0), pitch: 90);
        var hexagon = Angle.Directions(6, startAngle: 30).Select(direction => direction * .36f);
        var hole = Outline.Circle(default, radius: .14f, mesh.GetStepCount(20, min: 10));
        mesh.Paint = colour;
        mesh.AddExtruded(mesh.RoundedOutline(.05f, [.. hexagon]), thickness: .24f, edgeRadius: .05f, hole);
    }

    /// <summary>Draws an upright gear. Its teeth mesh with gears of any size.</summary>
    public static void DrawGear(MeshBuilder mesh, int toothCount, Colour colour)
    {
        float radius = toothCount * .1f;
        var axleHole = Outline.Circle(default, radius: .11f, mesh.GetStepCount(16, min: 8));
        mesh.Paint = colour;
        mesh.AddExtruded(mesh.RoundedOutline(.04f, [.. CreateTeeth()]), thickness: .28f, edgeRadius: .06f, [.. CreateHoles(), axleHole]);
        mesh.Paint = colour.Mix(Palette.Milk, .35f);
        var hub = Outline.Circle(default, radius: .22f, mesh.GetStepCount(18, min: 10));
        using (mesh.PushTransform(0, 0, .17f)) mesh.AddExtruded(hub, thickness: .01f, edgeRadius: .004f, axleHole);

        List<Vector2> CreateTeeth()
        {
            const float HalfToothHeight = .09f;
            var corners = new List<Vector2>();
            for (int i = 0; i < toothCount; i++)
            {
                AddCorner(i - .3f, -HalfToothHeight);
                AddCorner(i - .18f, HalfToothHeight);
                AddCorner(i + .18f, HalfToothHeight);
                AddCorner(i + .3f, -HalfToothHeight);
            }
            return corners;

            void AddCorner(float tooth, float height) => corners.Add(Angle.Direction(tooth * 360f / toothCount) * (radius + height));
        }

        // Returns the holes of a gear. Large gears have five holes around the axle.
        IEnumerable<Outline> CreateHoles()
        {
            const int MaxSolidToothCount = 9;
            int holeCount = toothCount > MaxSolidToothCount && mesh.Level != DetailLevel.Far ? 5 : 0;
            for (int i = 0; i < holeCount; i++)
            {
                var centre = Angle.Direction(i * 360f / holeCount) * radius * .58f;
                yield return Outline.Circle(centre, radius * .19f, mesh.GetStepCount(16, min: 8));
            }
        }
    }

    /// <summary>Draws a horseshoe magnet that stands on its poles.</summary>
    public static void DrawMagnet(MeshBuilder mesh, Colour colour)
    {
        const float OuterRadius = .5f;
        const float InnerRadius = .24f;
        const float LegEnd = -.2f;
        int steps = mesh.GetStepCount(16, min: 8);
        var outerArc = Angle.DirectionsBetween(0, 180, steps).Select(direction => direction * OuterRadius);
        var innerArc = Angle.DirectionsBetween(180, 0, steps).Select(direction => direction * InnerRadius);
        var horseshoe = mesh.RoundedOutline(.03f,
        [
            new(OuterRadius, LegEnd), .. outerArc, new(-OuterRadius, LegEnd),
            new(-InnerRadius, LegEnd), .. innerArc, new(InnerRadius, LegEnd),
        ]);
        mesh.Paint = colour;
        mesh.AddExtruded(new(0, .5f, 0), horseshoe, thickness: .28f, edgeRadius: .06f);
        mesh.Paint = Steel;
        mesh.ForBothSides(.37f, x => mesh.AddStandingBox(x, 0, 0, new(.27f, .32f, .29f), edgeRadius: .05f));
    }

    /// <summary>Draws the handle and the rim of a magnifying glass. <see cref="DrawLens"/> draws its lens.</summary>
    public static void DrawMagnifyingGlass(MeshBuilder mesh, Colour rim)
    {
        DrawHandle(mesh, rim, height: .55f, radius: .085f);
        mesh.Paint = rim.Mix(Palette.Milk, .2f);
        using (mesh.PushTransform(0, .95f, 0)) mesh.AddUprightRing(radius: .4f, thickness: .07f, segments: 28);
    }

    public static void DrawLens(MeshBuilder mesh) => mesh.AddSphere(new(0, .95f, 0), new Vector3(.38f, .38f, .07f), detail: 8);

    public static void DrawTapeMeasure(MeshBuilder mesh, Colour colour)
    {
        DrawHousing();
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .3f);
        mesh.AddBox(-.82f, .06f, 0, new(1, .035f, .2f), edgeRadius: .012f, steps: 1);
        if (mesh.Level != DetailLevel.Far) DrawScale();
        mesh.Paint = Steel;
        mesh.AddBox(-1.32f, .1f, 0, new(.05f, .14f, .22f), edgeRadius: .02f, steps: 1);

        void DrawHousing()
        {
            mesh.Paint = colour;
            var outline = mesh.RoundedOutline(.22f, new(-.36f, 0), new(.36f, 0), new(.36f, .45f), new(.1f, .7f), new(-.36f, .62f));
            mesh.AddExtruded(outline, thickness: .34f, edgeRadius: .1f);
            mesh.Paint = Palette.Milk;
            using (mesh.PushTransform(0, .34f, -.17f)) mesh.AddUprightDisc(radius: .19f, thickness: .05f, edgeRadius: .02f, segments: 20);
        }

        void DrawScale()
        {
            mesh.Paint = Palette.Night;
            for (int i = 0; i < 8; i++)
            {
                float length = i % 4 == 0 ? .16f : .08f;
                mesh.AddBox(-.48f - i * .11f, .082f, -.04f, new(.02f, .012f, length), edgeRadius: .005f, steps: 1);
            }
        }
    }

    public static void DrawBattery(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = Palette.Night;
        mesh.AddCylinder(radius: .3f, height: .6f, edgeRadius: .06f, segments: 26);
        mesh.Paint = colour;
        mesh.AddRevolved(new(0, .56f, 0), segments: 26, edgeRadius: .06f, new(0, 0), new(.305f, 0), new(.3f, .32f), new(0, .32f));
        mesh.Paint = Steel;
        mesh.AddCylinder(new(0, .86f, 0), radius: .12f, height: .1f, edgeRadius: .03f, segments: 16);
        mesh.Paint = Palette.Honey;
        var lightningBolt = mesh.RoundedOutline(.015f,
            new(-.13f, -.02f), new(.01f, -.02f), new(-.05f, -.2f), new(.14f, .05f), new(0, .05f), new(.07f, .22f));
        mesh.AddExtruded(new(0, .32f, -.3f), lightningBolt, thickness: .05f, edgeRadius: .015f);
    }
}
