using static Toybox.Curves;

namespace Toybox.Toys.Furniture;

/// <summary>Models of lamps, clocks, pictures and other home decoration.</summary>
static class HomeDecor
{
    // Joints of clocks and of the fireplace.
    const Joint MinuteHand = Joint.Boom;
    const Joint HourHand = Joint.Stick;
    const Joint Pendulum = Joint.Tail;
    const Joint Flames = Joint.Rotor;

    static readonly Paint glow = Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(.85f).WithGloss(.1f);

    public static void DrawFloorLamp(MeshBuilder mesh, Colour foot, Colour shade)
    {
        mesh.SetPaint(foot).AddRevolved(segments: 24, edgeRadius: .08f, new(0, 0), new(.62f, 0), new(.58f, .16f), new(.1f, .26f),
            new(.07f, 3.3f), new(0, 3.3f));
        mesh.SetPaint(shade.Mix(Palette.Milk, .25f).WithGlow(.7f).WithGloss(.1f))
            .AddRevolved(new(0, 2.95f, 0), segments: 28, edgeRadius: .08f, new(0, .1f), new(.92f, 0), new(.5f, 1.1f), new(0, 1.1f));
        mesh.SetPaint(foot).AddTube(radius: .025f, segments: 5, new(.3f, 3, -.2f), new(.3f, 2.5f, -.2f));
        mesh.AddSphere(new(.3f, 2.46f, -.2f), radius: .08f, detail: 3);
    }

    /// <summary>Draws a lamp that hangs down from the origin.</summary>
    public static void DrawCeilingLamp(MeshBuilder mesh, Colour shade)
    {
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(0, -.16f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.32f, .08f), new(.32f, .16f), new(0, .16f));
        mesh.AddTube(radius: .035f, segments: 6, new(0, -.1f, 0), new(0, -1.25f, 0));
        mesh.SetPaint(shade).AddRevolved(new(0, -2, 0), segments: 30, edgeRadius: .07f, new(.95f, 0), new(1, .06f), new(.42f, .74f),
            new(.16f, .9f), new(0, .9f));
        mesh.SetPaint(glow).AddSphere(new(0, -1.88f, 0), radius: .42f, detail: 7);
    }

    public static RiggedModel CreateWallClock(Colour rim)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(rim).AddUprightDisc(radius: 1, thickness: .3f, edgeRadius: .12f, segments: 36);
            using (mesh.PushTransform(0, 0, -.24f))
                mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: .82f, thickness: .08f, edgeRadius: .03f, segments: 32);
            DrawDial(mesh, radius: .66f, z: -.34f);
        }));
        AddClockHands(model, new(0, 0, -.36f), radius: .62f);
        return model;
    }

    /// <summary>Draws the twelve dots of a clock face. Every third dot is larger.</summary>
    public static void DrawDial(MeshBuilder mesh, float radius, float z)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Night;
        foreach (var (i, direction) in Angle.Directions(12).Index())
            mesh.AddSphere(new(direction * radius, z), new Vector3(1, 1, .3f) * (i % 3 == 0 ? .075f : .04f), detail: 3);
    }

    /// <summary>
    /// Adds the moving hands of a clock: a minute hand on <see cref="Joint.Boom"/> and an hour hand on <see cref="Joint.Stick"/>.
    /// </summary>
    public static void AddClockHands(RiggedModel model, Vector3 position, float radius, Joint parent = Joint.Body)
    {
        model.AddBone(MinuteHand, parent, position, new(0, 0, -60));
        model.AddPart(MinuteHand, Model.Create(mesh =>
            mesh.SetPaint(Palette.Night).AddBox(0, radius * .42f, -.02f, new(radius * .12f, radius * 1.05f, .05f), edgeRadius: .025f)));
        model.AddBone(HourHand, parent, position + new Vector3(0, 0, -.05f), new(0, 0, 55));
        model.AddPart(HourHand, Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Poppy).AddBox(0, radius * .28f, -.02f, new(radius * .16f, radius * .75f, .05f), edgeRadius: .025f);
            mesh.AddSphere(default, new Vector3(.12f, .12f, .07f) * radius * 1.4f, detail: 4);
        }));
    }

    public static readonly Clip Ticking = Clip.Loop("Ticking", seconds: 12, (pose, t) =>
    {
        pose.Rotate(MinuteHand, z: -360 * GetHandTurns(t));
        pose.Rotate(Pendulum, z: 13 * SineWave(t, .5f));
    });

    // Returns the rotation of a clock's hand, in full turns. The hand jumps by a twelfth each second and overshoots slightly.
    static float GetHandTurns(float t)
    {
        float fraction = t % 1;
        return (MathF.Floor(t) + InterpolateKeys(fraction, (.7f, 0), (.82f, 1.15f), (.92f, 1))) / 12;
    }

    public static RiggedModel CreateGrandfatherClock(Colour wood, Colour trim)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawGrandfatherClockCase(mesh, wood, trim)));
        AddClockHands(model, new(0, 3.88f, -.68f), radius: .46f);
        model.AddBone(Pendulum, Joint.Body, new(0, 3, .05f));
        model.AddPart(Pendulum, Model.Create(mesh => DrawPendulum(mesh, trim)));
        return model;
    }

    static void DrawGrandfatherClockCase(MeshBuilder mesh, Colour wood, Colour trim)
    {
        mesh.Paint = wood;
        DrawPlinth();
        DrawWaist();
        DrawHood();
        mesh.SetPaint(trim).AddSphere(new(0, 5.12f, 0), radius: .2f, detail: 5);
        DrawGrandfatherClockFace(mesh, trim);

        void DrawPlinth() => mesh.AddStandingBox(new(1.7f, .7f, 1.1f), edgeRadius: .12f);

        void DrawWaist()
        {
            var outside = mesh.RoundedOutline(.1f, new(-.62f, .6f), new(.62f, .6f), new(.62f, 3.2f), new(-.62f, 3.2f));
            var window = mesh.RoundedOutline(.15f, new(-.4f, .85f), new(.4f, .85f), new(.4f, 2.9f), new(-.4f, 2.9f));
            mesh.AddExtruded(outside, thickness: .9f, edgeRadius: .09f, window);
            mesh.AddStandingBox(0, .7f, .42f, new(1.1f, 2.4f, .1f), edgeRadius: .03f, steps: 1);
        }

        void DrawHood()
        {
            var front = mesh.RoundedOutline(.22f,
                new(-.88f, 3), new(.88f, 3), new(.88f, 4.5f), new(.5f, 5), new(-.5f, 5), new(-.88f, 4.5f));
            mesh.AddExtruded(front, thickness: 1.05f, edgeRadius: .13f);
        }
    }

    static void DrawGrandfatherClockFace(MeshBuilder mesh, Colour trim)
    {
        using (mesh.PushTransform(0, 3.88f, -.5f))
        {
            mesh.SetPaint(trim).AddUprightDisc(radius: .74f, thickness: .1f, edgeRadius: .05f, segments: 32);
            using (mesh.PushTransform(0, 0, -.06f))
                mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: .62f, thickness: .08f, edgeRadius: .03f, segments: 32);
            DrawDial(mesh, radius: .5f, z: -.16f);
        }
    }

    static void DrawPendulum(MeshBuilder mesh, Colour trim)
    {
        mesh.SetPaint(trim).AddTube(radius: .045f, segments: 6, default, new(0, -1.5f, 0));
        using (mesh.PushTransform(0, -1.6f, .06f)) mesh.AddUprightDisc(radius: .27f, thickness: .12f, edgeRadius: .05f, segments: 22);
    }

    /// <summary>Draws an alarm clock with two bells.</summary>
    public static void DrawAlarmClock(MeshBuilder mesh, Colour colour)
    {
        DrawAlarmBells(mesh);
        DrawAlarmClockFace(mesh, colour);
    }

    static void DrawAlarmBells(MeshBuilder mesh)
    {
        mesh.ForBothSides(.42f, x =>
        {
            mesh.SetPaint(Palette.Night).AddTube(radius: .08f, segments: 7, new(x * .8f, .35f, 0), new(x * 1.1f, .08f, 0));
            using (mesh.PushTransform(new Vector3(x, 1.32f, 0), roll: x * -70))
                mesh.SetPaint(Palette.Honey).AddRevolved(segments: 20, Outline.SmoothOpen(
                    new(.34f, 0), new(.3f, .2f), new(.15f, .3f), new(0, .32f)));
        });
        mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 7, new(0, 1.35f, 0), new(0, 1.62f, 0));
        mesh.AddSphere(new(0, 1.64f, 0), radius: .1f, detail: 4);
    }

    static void DrawAlarmClockFace(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .78f, .25f);
        mesh.SetPaint(colour).AddUprightDisc(radius: .72f, thickness: .5f, edgeRadius: .14f, segments: 32);
        using (mesh.PushTransform(0, 0, -.46f))
            mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: .56f, thickness: .08f, edgeRadius: .03f, segments: 28);
        DrawDial(mesh, radius: .44f, z: -.55f);
        using (mesh.PushTransform(new Vector3(0, 0, -.57f), roll: 62))
            mesh.SetPaint(Palette.Poppy).AddBox(0, .11f, 0, new(.08f, .28f, .04f), edgeRadius: .02f, steps: 1);
        using (mesh.PushTransform(new Vector3(0, 0, -.59f), roll: -58))
            mesh.SetPaint(Palette.Night).AddBox(0, .16f, 0, new(.06f, .4f, .04f), edgeRadius: .02f, steps: 1);
    }

    public static void DrawMirror(MeshBuilder mesh, Colour frame, bool stands)
    {
        float bottom = stands ? .5f : -1.45f;
        int segments = mesh.GetStepCount(28, min: 14);
        Outline Oval(float x, float y) =>
            Outline.SmoothClosed([.. Angle.Directions(segments).Select(direction => direction * new Vector2(x, y))]).At(0, bottom + 1.45f);
        if (stands) DrawMirrorStand(mesh, frame);
        mesh.SetPaint(frame).AddExtruded(Oval(1, 1.45f), thickness: .26f, edgeRadius: .08f, Oval(.78f, 1.23f));
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .62f)).AddExtruded(Oval(.83f, 1.28f), thickness: .1f, edgeRadius: .02f);
        DrawGlassReflections(mesh, bottom);
    }

    static void DrawMirrorStand(MeshBuilder mesh, Colour frame)
    {
        mesh.SetPaint(frame.Mix(Palette.Night, .12f));
        mesh.ForBothSides(1.12f, x =>
        {
            mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, -.55f), new(x, .3f, 0), new(x, .1f, .55f));
            mesh.AddTube(radius: .1f, segments: 9, new(x, .25f, 0), new(x, 2.5f, 0));
            mesh.AddSphere(new(x, 1.95f, 0), radius: .17f, detail: 4);
        });
    }

    static void DrawGlassReflections(MeshBuilder mesh, float bottom)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        foreach (var (x, length) in new[] { (-.32f, .9f), (-.02f, 1.25f) })
            using (mesh.PushTransform(new Vector3(x + .1f, bottom + 1.6f, -.05f), roll: -35))
                mesh.AddBox(new(.12f, length, .03f), edgeRadius: .012f, steps: 1);
    }

    /// <summary>Draws a framed picture of a landscape, a boat or a flower.</summary>
    /// <param name="motif">0 for hills and a sun, 1 for a boat, 2 for a flower.</param>
    public static void DrawPicture(MeshBuilder mesh, Colour frame, int motif) => mesh.AddFramedPicture(width: 2.1f, height: 1.8f, frame,
        motif == 2 ? Palette.Milk : Palette.Sky, picture => DrawMotif(picture, motif));

    static void DrawMotif(MeshBuilder mesh, int motif)
    {
        switch (motif % 3)
        {
            case 0:
                DrawHills(mesh);
                break;
            case 1:
                DrawBoat(mesh);
                break;
            default:
                DrawBlossom(mesh);
                break;
        }
    }

    static void DrawHills(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf).AddSphere(new(-.3f, -.52f, 0), new Vector3(.62f, .3f, .06f), detail: 6);
        mesh.SetPaint(Palette.Lime).AddSphere(new(.42f, -.58f, -.02f), new Vector3(.5f, .26f, .06f), detail: 6);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.42f, .32f, 0), new Vector3(.22f, .22f, .06f), detail: 5);
    }

    static void DrawBoat(MeshBuilder mesh)
    {
        var hull = mesh.RoundedOutline(.06f, new(-.36f, -.42f), new(.36f, -.42f), new(.55f, -.14f), new(-.55f, -.14f));
        var sail = mesh.RoundedOutline(.05f, new(-.32f, -.08f), new(.34f, -.08f), new(0, .6f));
        mesh.SetPaint(Palette.Ocean).AddBox(0, -.5f, 0, new(1.66f, .42f, .06f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Poppy).AddExtruded(hull, thickness: .1f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk).AddExtruded(sail, thickness: .08f, edgeRadius: .03f);
    }

    static void DrawBlossom(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddExtruded(Garden.CreatePetals(mesh, 6, inner: .22f, outer: .56f), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.06f), new Vector3(.2f, .2f, .06f), detail: 5);
    }

    /// <summary>Draws a pair of curtains on a rod. The rod is at the origin.</summary>
    public static void DrawCurtains(MeshBuilder mesh, float width, float height, Colour cloth)
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f))
            .AddTube(radius: .1f, segments: 10, new(-width / 2 - .3f, 0, 0), new(width / 2 + .3f, 0, 0));
        mesh.ForBothSides(width / 2 + .4f,
            x => mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f)).AddSphere(new(x, 0, 0), radius: .2f, detail: 5));
        mesh.ForBothSides(width / 2 - width * .14f, x =>
        {
            using (mesh.PushTransform(x, -.02f, 0)) mesh.AddCurtain(width * .3f, height, cloth);
            mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddBox(x, -height * .6f, 0, new(width * .32f, .18f, .5f), edgeRadius: .08f);
        });
    }

    public static RiggedModel CreateFireplace(Colour stone, Colour shelf)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawHearth(mesh, stone, shelf)));
        model.AddBone(Flames, Joint.Body, new(0, .68f, .06f));
        model.AddPart(Flames, Model.Create(mesh => DrawFlames(mesh, size: .85f)));
        return model;
    }

    static void DrawHearth(MeshBuilder mesh, Colour stone, Colour shelf)
    {
        var arch = mesh.RoundedOutline(.1f, [
            new(1.05f, .3f),
            .. Angle.DirectionsBetween(0, 180, mesh.GetStepCount(12, min: 6))
                .Select(direction => direction * 1.05f + new Vector2(0, 1.35f)),
            new(-1.05f, .3f)]);
        mesh.SetPaint(stone.WithGloss(.35f))
            .AddExtruded(mesh.RoundedOutline(.12f, new(-2, 0), new(2, 0), new(2, 3), new(-2, 3)), thickness: 1.2f, edgeRadius: .1f, arch);
        mesh.SetPaint(Palette.Night.WithGloss(0)).AddStandingBox(0, .1f, .55f, new(2.6f, 2.6f, .12f), edgeRadius: .02f, steps: 1);
        DrawBrickArch(mesh, stone);
        mesh.SetPaint(shelf).AddStandingBox(0, 2.95f, -.08f, new(4.5f, .28f, 1.6f), edgeRadius: .12f, steps: 3);
        mesh.AddStandingBox(0, 0, -.2f, new(4.4f, .24f, 1.9f), edgeRadius: .1f);
        DrawLogs(mesh);
    }

    static void DrawBrickArch(MeshBuilder mesh, Colour stone)
    {
        const int BrickCount = 9;
        if (mesh.Level == DetailLevel.Far) return;
        using var _ = mesh.PushTransform(0, 1.35f, -.64f);
        for (int i = 0; i < BrickCount; i++)
        {
            mesh.Paint = stone.Mix(i % 2 == 0 ? Palette.Milk : Palette.Poppy, .28f).WithGloss(.35f);
            var brick = Angle.RingSector(inner: 1.1f, outer: 1.5f, 180f * i / BrickCount + 1, 180f * (i + 1) / BrickCount - 1,
                mesh.GetStepCount(3));
            mesh.AddExtruded(mesh.RoundedOutline(.05f, brick), thickness: .16f, edgeRadius: .05f);
        }
    }

    static void DrawLogs(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa.WithGloss(.3f)).AddTube(radius: .17f, segments: 9, new(-.6f, .42f, -.1f), new(.6f, .42f, -.02f));
        mesh.AddTube(radius: .17f, segments: 9, new(-.5f, .44f, .28f), new(.55f, .44f, .2f));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.3f))
            .AddTube(radius: .15f, segments: 9, new(-.45f, .7f, .2f), new(.4f, .68f, -.1f));
    }

    /// <summary>Draws three nested flames for a candle or a fireplace.</summary>
    public static void DrawFlames(MeshBuilder mesh, float size)
    {
        (Paint Paint, float Scale, float Z)[] flames =
        [
            (CreateOuterPaint(Palette.Poppy), 1, 0),
            (CreateOuterPaint(Palette.Carrot), .74f, -.16f),
            (Palette.Honey.WithGlow(1), .48f, -.3f),
        ];
        foreach (var (paint, scale, z) in flames)
        {
            mesh.Paint = paint;
            using (mesh.PushTransform(new Vector3(0, 0, z * size), scale: size * scale))
            using (mesh.PushScale(z: .5f))
                DrawFlame(mesh);
        }

        static Paint CreateOuterPaint(Colour colour) => colour.Mix(Palette.Carrot, .1f).WithGlow(.6f, coloured: true);
    }

    static void DrawFlame(MeshBuilder mesh)
    {
        mesh.AddRevolved(segments: 20, Outline.SmoothOpen(
            new(0, 0), new(.36f, .04f), new(.52f, .3f), new(.42f, .68f), new(.2f, 1.05f), new(.06f, 1.4f), new(0, 1.45f)));
        if (mesh.Level != DetailLevel.Far) DrawSideTongues(mesh);
    }

    static void DrawSideTongues(MeshBuilder mesh)
    {
        foreach (float x in stackalloc[] { -.46f, .46f })
            using (mesh.PushTransform(new Vector3(x, .02f, 0), roll: x * -30, scale: .56f))
                mesh.AddRevolved(segments: 14, Outline.SmoothOpen(
                    new(0, 0), new(.36f, .04f), new(.5f, .3f), new(.36f, .75f), new(.08f, 1.3f), new(0, 1.35f)));
    }

    public static readonly Clip Flickering = Clip.Loop("Flickering", seconds: 2, (pose, t) =>
    {
        pose.Scale(Flames,  1 + .05f * SineWave(t, 3), 1 + .1f * SineWave(t, 2.5f, phase: .2f) + .05f * SineWave(t, 5), 1);
        pose.Rotate(Flames, z: 3 * SineWave(t, 1.5f));
    });

    public static void DrawTelevision(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, .3f, 0, new(3, 2.3f, 1.1f), edgeRadius: .3f, steps: 4);
        mesh.ForBothSides(.95f,
            x => mesh.SetPaint(Palette.Night).AddTube(radius: .09f, segments: 8, new(x, .45f, 0), new(x * 1.2f, .09f, 0)));
        DrawTelevisionScreen(mesh);
        DrawTelevisionControls(mesh);
        DrawAntennas(mesh);
    }

    static void DrawTelevisionScreen(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.6f)).AddBox(-.3f, 1.46f, -.5f, new(2.05f, 1.75f, .2f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Sky.WithGlow(.6f, coloured: true)).AddBox(-.3f, 1.46f, -.56f, new(1.85f, 1.55f, .16f), edgeRadius: .07f);
        using (mesh.PushTransform(-.3f, 1.46f, -.65f))
        {
            mesh.SetPaint(Palette.Lime.WithGlow(.6f, coloured: true))
                .AddSphere(new(-.2f, -.62f, 0), new Vector3(.66f, .34f, .05f), detail: 6);
            mesh.SetPaint(Palette.Honey.WithGlow(.6f, coloured: true)).AddSphere(new(.5f, .36f, 0), new Vector3(.2f, .2f, .05f), detail: 5);
            mesh.SetPaint(Palette.Milk.WithGlow(.6f, coloured: true))
                .AddSphere(new(-.4f, .34f, 0), new Vector3(.3f, .13f, .05f), detail: 4);
        }
    }

    static void DrawTelevisionControls(MeshBuilder mesh)
    {
        foreach (var (y, dial) in new[] { (2f, Palette.Honey), (1.45f, Palette.Poppy) })
            using (mesh.PushTransform(1.1f, y, -.5f))
                mesh.SetPaint(dial).AddUprightDisc(radius: .17f, thickness: .18f, edgeRadius: .05f, segments: 18);
        mesh.SetPaint(Palette.Night);
        if (mesh.Level != DetailLevel.Far)
            for (int i = 0; i < 3; i++) mesh.AddBox(1.1f, .8f + i * .16f, -.54f, new(.42f, .07f, .08f), edgeRadius: .03f, steps: 1);
    }

    static void DrawAntennas(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(.62f, x =>
        {
            mesh.AddTube(radius: .04f, segments: 6, new(x * .1f, 2.55f, 0), new(x, 3.35f, 0));
            mesh.AddSphere(new(x, 3.38f, 0), radius: .1f, detail: 4);
        });
    }

    public static void DrawRadio(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(2.2f, 1.3f, .75f), edgeRadius: .22f, steps: 4);
        DrawRadioHandle(mesh);
        DrawLoudspeakers(mesh);
        mesh.SetPaint(Palette.Honey).AddBox(0, 1.06f, -.38f, new(.7f, .18f, .08f), edgeRadius: .03f);
        DrawRadioAntenna(mesh);
    }

    static void DrawRadioHandle(MeshBuilder mesh) => mesh.SetPaint(Palette.Milk)
        .AddTube(radius: .07f, segments: 8, new(-.8f, 1.25f, 0), new(-.75f, 1.6f, 0), new(.75f, 1.6f, 0), new(.8f, 1.25f, 0));

    static void DrawRadioAntenna(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .03f, segments: 6, new(.9f, 1.25f, .15f), new(1.35f, 2.3f, .15f));
        mesh.AddSphere(new(1.36f, 2.33f, .15f), radius: .08f, detail: 3);
    }

    static void DrawLoudspeakers(MeshBuilder mesh)
    {
        mesh.ForBothSides(.58f, x =>
        {
            using (mesh.PushTransform(x, .62f, -.34f))
                mesh.SetPaint(Palette.Night.Mix(Palette.Sky, .2f).WithGloss(.2f))
                    .AddUprightDisc(radius: .4f, thickness: .1f, edgeRadius: .04f, segments: 24);
            using (mesh.PushTransform(x, .62f, -.42f))
                mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddUprightDisc(radius: .16f, thickness: .07f, edgeRadius: .03f, segments: 18);
        });
    }

    /// <summary>Draws an old-fashioned rotary telephone.</summary>
    public static void DrawTelephone(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.2f, new(-.85f, 0), new(.85f, 0), new(.55f, .85f), new(-.55f, .85f)),
            thickness: 1.1f, edgeRadius: .16f);
        DrawTelephoneDial(mesh, colour);
        DrawReceiver(mesh, colour);
        DrawTelephoneCord(mesh);
    }

    static void DrawTelephoneDial(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .42f, -.55f), pitch: 8);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .36f, thickness: .08f, edgeRadius: .03f, segments: 24);
        mesh.SetPaint(colour.Mix(Palette.Night, .25f));
        if (mesh.Level == DetailLevel.Far) return;
        foreach (var direction in Angle.Directions(8))
            mesh.AddSphere(new(direction * .25f, -.09f), new Vector3(.055f, .055f, .03f), detail: 2);
    }

    static void DrawReceiver(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddTube(radius: .13f, segments: 10, new(-.72f, 1.05f, 0), new(-.4f, 1.22f, 0), new(.4f, 1.22f, 0), new(.72f, 1.05f, 0));
        mesh.ForBothSides(.8f, x => mesh.AddRevolved(new(x, .82f, 0), segments: 18, edgeRadius: .07f, new(0, 0), new(.27f, 0),
            new(.25f, .26f), new(.1f, .36f), new(0, .36f)));
    }

    static void DrawTelephoneCord(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 6,
            [.. Enumerable.Range(0, 14)
                .Select(i => new Vector3(.85f + i * .05f, .2f + .1f * MathF.Sin(i * 1.7f), .1f * MathF.Cos(i * 1.7f)))]);
    }

    public static void DrawVase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 26, mesh.CreateSmoothProfile(
            new(0, 0), new(.28f, 0), new(.32f, .03f), new(.5f, .4f), new(.46f, .7f), new(.24f, 1), new(.32f, 1.2f),
            new(.22f, 1.18f), new(0, .9f)));
        mesh.SetPaint(colour.Mix(Palette.Milk, .5f)).AddRevolved(new(0, .45f, 0), segments: 24, edgeRadius: .03f,
            new(.47f, 0), new(.52f, 0), new(.52f, .1f), new(.47f, .1f));
        foreach (var (lean, height, petals) in new[] { (-24f, .8f, Palette.Blossom), (4f, 1.1f, Palette.Poppy),
            (26f, .75f, Palette.Honey) })
            using (mesh.PushTransform(new Vector3(0, .9f, 0), roll: -lean))
                mesh.AddFlower(petals, petals == Palette.Honey ? Palette.Carrot : Palette.Honey, height);
    }

    /// <summary>Draws a book that either lies open or stands closed.</summary>
    public static void DrawBook(MeshBuilder mesh, Colour cover, bool open)
    {
        if (!open)
        {
            DrawClosedBook(mesh, cover);
            return;
        }
        mesh.SetPaint(cover).AddStandingBox(new(2, .07f, 1.4f), edgeRadius: .03f);
        DrawOpenPages(mesh);
    }

    static void DrawClosedBook(MeshBuilder mesh, Colour cover)
    {
        mesh.SetPaint(cover).AddStandingBox(new(1, 1.35f, .34f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddStandingBox(.06f, .05f, 0, new(.94f, 1.25f, .24f), edgeRadius: .03f, steps: 1);
        using (mesh.PushTransform(0, .78f, -.17f))
            mesh.SetPaint(Palette.Honey).AddExtruded(Scenery.Symbols.CreateStar(mesh, radius: .3f), thickness: .07f, edgeRadius: .03f);
    }

    static void DrawOpenPages(MeshBuilder mesh)
    {
        mesh.ForBothSides(.48f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .1f, 0), roll: x * 12))
                mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddBox(new(.94f, .12f, 1.28f), edgeRadius: .05f);
        });
        using (mesh.PushTransform(new Vector3(-.5f, .17f, .05f), pitch: 90, roll: 6))
            mesh.SetPaint(Palette.Poppy).AddExtruded(Scenery.Symbols.CreateHeart(mesh, radius: .26f), thickness: .05f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Ocean.WithGloss(.2f));
        for (int i = 0; i < 4; i++)
            mesh.AddBox(.5f, .19f, .36f - i * .24f, new(i == 3 ? .4f : .62f, .03f, .09f), edgeRadius: .012f, steps: 1);
    }

    public static void DrawRug(MeshBuilder mesh, float width, float depth, Colour colour, Colour secondColour)
    {
        mesh.SetPaint(colour.WithGloss(.05f)).AddStandingBox(new(width, .1f, depth), edgeRadius: .05f);
        mesh.SetPaint(secondColour.WithGloss(.05f)).AddStandingBox(new(width - .5f, .13f, depth - .5f), edgeRadius: .04f);
        mesh.SetPaint(colour.WithGloss(.05f)).AddStandingBox(new(width - .9f, .15f, depth - .9f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk.WithGloss(.05f));
        int fringes = mesh.Level == DetailLevel.Far ? 0 : (int)(depth / .3f);
        for (int i = 0; i < fringes; i++)
            mesh.ForBothSides(width / 2 + .12f, x =>
                mesh.AddBox(x, .04f, (i + .5f) * depth / fringes - depth / 2, new(.3f, .07f, .15f), edgeRadius: .03f, steps: 1));
    }
}
