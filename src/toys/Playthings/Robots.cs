using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Models of robots and their interchangeable parts.</summary>
static class Robots
{
    public const float Width = 1.5f;
    public const float Height = 1.5f;
    public const float Shoulder = 1.12f;

    static readonly Paint dark = Palette.Night.Mix(Palette.Sky, .15f);
    static readonly Paint rubber = Palette.Night.Mix(Palette.Straw, .13f).WithGloss(.3f);

    public static void DrawBody(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.SetPaint(colour).AddStandingBox(new(Width, Height, 1), edgeRadius: .2f, steps: 4);
        mesh.SetPaint(dark)
            .AddCylinder(new(0, Height - .03f, 0), radius: .26f, height: .12f, edgeRadius: .03f, segments: 20);
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new Vector3(side * (Width / 2 - .03f), Shoulder, 0), roll: side * -90))
                mesh.SetPaint(dark).AddCylinder(radius: .2f, height: .1f, edgeRadius: .03f, segments: 18);
        });
        DrawControlPanel(mesh, trim);
        mesh.SetPaint(dark).ForBothSides(.38f, x =>
            mesh.AddCylinder(new(x, -.001f, 0), radius: .2f, height: .06f, edgeRadius: .02f, segments: 16));
    }

    static void DrawControlPanel(MeshBuilder mesh, Colour trim)
    {
        mesh.SetPaint(Palette.Milk).AddBox(0, .92f, -.5f, new(1, .7f, .08f), edgeRadius: .03f);
        mesh.SetPaint(trim).AddBox(-.2f, 1.06f, -.56f, new(.42f, .24f, .06f), edgeRadius: .025f);
        foreach (var (i, light) in new[] { Palette.Poppy, Palette.Honey, Palette.Lime }.Index())
            mesh.SetPaint(light.WithGlow(.8f, coloured: true))
                .AddSphere(new(-.3f + i * .2f, .74f, -.55f), new Vector3(.075f, .075f, .05f), detail: 4);
        using (mesh.PushTransform(new Vector3(.3f, .95f, -.56f), scale: .23f))
            HandTools.DrawGear(mesh, 8, Palette.Carrot);
    }

    /// <summary>Draws the head of a robot, with lamps as eyes.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for a rounded box, <see cref="RobotStyle.Crawler"/> for a dome, or <see
    /// cref="RobotStyle.Wheeler"/> for a box with a single eye.</param>
    public static void DrawHead(MeshBuilder mesh, Colour colour, Colour trim, RobotStyle style)
    {
        mesh.Paint = colour;
        if (style == RobotStyle.Crawler) DrawDomeSkull(mesh);
        else DrawBoxSkull(mesh, edgeRadius: style == RobotStyle.Walker ? .2f : .1f);
        DrawFace(mesh, style);
        mesh.Paint = trim;
        DrawEars(mesh);
        DrawAntenna(mesh);
    }

    static void DrawDomeSkull(MeshBuilder mesh) => mesh.AddRevolved(segments: 30, mesh.CreateSmoothProfile(
        new(0, 0), new(.6f, 0), new(.65f, .05f), new(.64f, .35f), new(.5f, .75f), new(.22f, .95f), new(0, .97f)));

    static void DrawBoxSkull(MeshBuilder mesh, float edgeRadius) =>
        mesh.AddStandingBox(new(1.2f, .95f, .95f), edgeRadius, steps: 3);

    /// <summary>Draws the face of a robot: a dark screen with glowing eyes, and a smile below it.</summary>
    static void DrawFace(MeshBuilder mesh, RobotStyle style)
    {
        bool isDome = style == RobotStyle.Crawler;
        float front = isDome ? -.55f : -.46f;
        mesh.SetPaint(dark).AddBox(0, .52f, front, new(.95f, .46f, .14f), edgeRadius: .07f, steps: 3);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(1, coloured: true));
        if (style == RobotStyle.Wheeler) mesh.AddSphere(new(0, .53f, front - .07f), new Vector3(.19f, .17f, .05f), detail: 5);
        else mesh.ForBothSides(.22f, x => mesh.AddSphere(new(x, .55f, front - .07f), new Vector3(.11f, .12f, .05f), detail: 4));
        mesh.SetPaint(Palette.Milk);
        mesh.AddSmile(new(0, .2f, front - (isDome ? .06f : .02f)), halfWidth: .14f, thickness: .022f);
    }

    static void DrawEars(MeshBuilder mesh) => mesh.ForBothSides(1, side =>
    {
        using (mesh.PushTransform(new Vector3(side * .58f, .5f, 0), roll: side * -90))
            mesh.AddRevolved(segments: 18, edgeRadius: .04f, new(0, 0), new(.19f, 0), new(.14f, .12f), new(0, .13f));
    });

    static void DrawAntenna(MeshBuilder mesh)
    {
        mesh.SetPaint(dark).AddTube(radius: .035f, segments: 6, new(0, .9f, 0), new(0, 1.25f, 0));
        mesh.SetPaint(Palette.Poppy.WithGlow(1, coloured: true)).AddSphere(new(0, 1.32f, 0), radius: .11f, detail: 5);
    }

    /// <summary>Draws the arm of a robot, which hangs down from the shoulder at the origin.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for a claw, <see cref="RobotStyle.Crawler"/> for a hand, or <see
    /// cref="RobotStyle.Wheeler"/> for a spanner.</param>
    public static void DrawArm(MeshBuilder mesh, Colour colour, Colour trim, RobotStyle style)
    {
        mesh.SetPaint(colour).AddSphere(new(0, 0, 0), radius: .21f, detail: 6);
        mesh.SetPaint(dark).AddTube(radius: .1f, segments: 9, new(0, 0, 0), new(0, -.45f, 0));
        for (int i = 0; i < 4; i++)
            mesh.SetPaint(dark).AddCylinder(new(0, -.2f - i * .085f, 0), radius: .13f, height: .045f, edgeRadius: .015f, segments: 14);
        mesh.SetPaint(colour)
            .AddRevolved(new(0, -.9f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.18f, 0), new(.14f, .42f), new(0, .42f));
        mesh.SetPaint(trim);
        switch (style)
        {
            case RobotStyle.Walker:
                DrawClaw(mesh);
                break;
            case RobotStyle.Crawler:
                DrawHand(mesh);
                break;
            default:
                DrawSpanner(mesh);
                break;
        }
    }

    static void DrawClaw(MeshBuilder mesh)
    {
        mesh.ForBothSides(1, side =>
            mesh.AddTube(radius: .065f, segments: 8,
                new(side * .06f, -.88f, 0), new(side * .24f, -1.02f, 0), new(side * .2f, -1.25f, 0),
                new(side * .06f, -1.33f, 0)));
    }

    static void DrawHand(MeshBuilder mesh)
    {
        mesh.AddSphere(new(0, -1.05f, 0), radius: .2f, detail: 5);
        foreach (int i in (ReadOnlySpan<int>)[-1, 0, 1])
            mesh.AddTube(radius: .06f, segments: 7, new(i * .1f, -1.12f, -.02f), new(i * .15f, -1.32f, -.04f));
    }

    static void DrawSpanner(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, -.82f, 0), roll: 180, scale: .8f))
            mesh.AddExtruded(
                mesh.RoundedOutline(.07f,
                    new(-.12f, 0), new(.12f, 0), new(.29f, .2f), new(.31f, .4f), new(.15f, .55f), new(.14f, .3f), new(-.14f, .3f),
                    new(-.15f, .55f), new(-.31f, .4f), new(-.29f, .2f)),
                thickness: .16f, edgeRadius: .06f);
    }

    /// <summary>Draws the legs of a robot, or the tracks or the wheel that replace them.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for two boots, <see cref="RobotStyle.Crawler"/> for two tracks, or <see
    /// cref="RobotStyle.Wheeler"/> for a wheel.</param>
    public static void DrawLegs(MeshBuilder mesh, Colour colour, Colour trim, RobotStyle style)
    {
        switch (style)
        {
            case RobotStyle.Walker:
                DrawBoots(mesh, colour, trim);
                break;
            case RobotStyle.Crawler:
                DrawTracks(mesh, colour, trim);
                break;
            default:
                DrawWheel(mesh, colour, trim);
                break;
        }
    }

    static void DrawBoots(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.ForBothSides(.38f, x =>
        {
            mesh.SetPaint(dark).AddTube(radius: .11f, segments: 9, new(x, .25f, 0), new(x, .8f, 0));
            mesh.SetPaint(colour).AddStandingBox(x, 0, -.06f, new(.52f, .34f, .8f), edgeRadius: .13f, steps: 3);
            mesh.SetPaint(trim)
                .AddCylinder(new(x, .68f, 0), radius: .19f, height: .14f, edgeRadius: .03f, segments: 16);
        });
    }

    static void DrawTracks(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.ForBothSides(.5f, x =>
        {
            using var _ = mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90);
            mesh.SetPaint(rubber).AddExtruded(
                mesh.CreateRoundedRectangle(.26f, -.72f, 0, .72f, .56f),
                thickness: .4f, edgeRadius: .06f);
            mesh.SetPaint(trim);
            foreach (float wheelX in stackalloc[] { -.42f, 0, .42f }) DrawTrackWheel(mesh, wheelX);
        });
        mesh.SetPaint(colour).AddStandingBox(0, .3f, 0, new(.9f, .52f, .8f), edgeRadius: .12f);
    }

    // Draws both sides of a wheel in a track.
    static void DrawTrackWheel(MeshBuilder mesh, float x)
    {
        var outline = Outline.Circle(default, radius: .17f, mesh.GetStepCount(16, min: 8));
        foreach (float z in stackalloc[] { -.2f, .2f })
        {
            using var _ = mesh.PushTransform(x, .28f, z);
            mesh.AddExtruded(outline, thickness: .06f, edgeRadius: .025f);
        }
    }

    static void DrawWheel(MeshBuilder mesh, Colour colour, Colour trim)
    {
        using (mesh.PushTransform(new Vector3(0, .45f, 0), roll: 90))
        {
            mesh.SetPaint(rubber).AddRevolved(segments: 30, edgeRadius: .12f, new(0, -.2f), new(.45f, -.2f), new(.45f, .2f), new(0, .2f));
            mesh.SetPaint(trim).AddRevolved(segments: 22, edgeRadius: .05f, new(0, -.24f), new(.24f, -.24f), new(.24f, .24f), new(0, .24f));
        }
        mesh.SetPaint(colour).ForBothSides(.32f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, .45f, 0), new(x * 1.1f, .85f, 0)));
        mesh.AddStandingBox(0, .72f, 0, new(.95f, .12f, .6f), edgeRadius: .05f);
    }

    /// <summary>Creates a complete robot that dances while "IsWorking" is true.</summary>
    public static Toy CreateRobot(Colour colour, Colour trim)
    {
        const float BodyHeight = .82f;
        var model = new RiggedModel { UnitSize = 1 };
        model.AddPart(Joint.Root, Model.Create(mesh => DrawLegs(mesh, colour, trim, RobotStyle.Walker)));
        model.AddBone(Joint.Body, Joint.Root, new(0, BodyHeight, 0));
        model.AddPart(Joint.Body, Model.Create(mesh => DrawBody(mesh, colour, trim)));
        model.AddBone(Joint.Head, Joint.Body, new(0, Height + .08f, 0));
        model.AddPart(Joint.Head, Model.Create(mesh => DrawHead(mesh, colour, trim, RobotStyle.Walker)));
        var arm = Model.Create(mesh => DrawArm(mesh, colour, trim, RobotStyle.Walker));
        model.AddLimbPair(Joint.ArmRight, Joint.Body, new(Width / 2 + .18f, Shoulder, 0), arm, eulerAngles: new(0, 0, 8));
        return new()
        {
            Name = "Robot", RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Robot", seconds: 2,
                Rotate(Joint.Body, y: Swing(16), z: Swing(4, cycles: 2)),
                Rotate(Joint.Head, y: Swing(-22), z: Swing(-7, cycles: 2)),
                Rotate(Joint.ArmRight, x: Beat(-70, cycles: 2)),
                Rotate(Joint.ArmLeft, x: Beat(-70, cycles: 2, phase: .5f)),
                Squash(Joint.Body, Bounce(.05f, count: 4)))),
            CollisionShapes = [CollisionShape.Box(new(2.2f, 3.4f, 1.1f), new(0, 1.7f, 0))],
        };
    }
}
