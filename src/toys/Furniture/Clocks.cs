using static Toybox.Curves;

namespace Toybox.Toys.Furniture;

/// <summary>Models of clocks. The animation <see cref="Ticking"/> moves their hands.</summary>
static class Clocks
{
    const Joint MinuteHand = Joint.Boom;
    const Joint HourHand = Joint.Stick;
    const Joint Pendulum = Joint.Tail;

    public static readonly Clip Ticking = Clip.Loop("Ticking", seconds: 12, (pose, t) =>
    {
        // The minute hand moves by five minutes each second, and overshoots slightly.
        float jump = InterpolateKeys(t % 1, (.7f, 0), (.82f, 1.15f), (.92f, 1));
        pose.Rotate(MinuteHand, z: -360 * ((MathF.Floor(t) + jump) / 12));
        pose.Rotate(Pendulum, z: 13 * SineWave(t, .5f));
    });

    public static RiggedModel CreateWallClock(Colour rim)
    {
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            mesh.SetPaint(rim).AddUprightDisc(radius: 1, thickness: .3f, edgeRadius: .12f, segments: 36);
            using (mesh.PushTransform(0, 0, -.24f)) DrawFace(mesh, radius: .82f, dialRadius: .66f);
        });
        AddHands(model, new(0, 0, -.36f), radius: .62f);
        return model;
    }

    public static RiggedModel CreateGrandfatherClock(Colour wood, Colour trim)
    {
        const float FaceHeight = 3.88f;
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawCase(mesh.SetPaint(wood));
            mesh.SetPaint(trim).AddSphere(new(0, 5.12f, 0), radius: .2f, detail: 5);
            using var _ = mesh.PushTransform(0, FaceHeight, -.5f);
            mesh.AddUprightDisc(radius: .74f, thickness: .1f, edgeRadius: .05f, segments: 32);
            using (mesh.PushTransform(0, 0, -.06f)) DrawFace(mesh, radius: .62f, dialRadius: .5f);
        });
        AddHands(model, new(0, FaceHeight, -.68f), radius: .46f);
        model.AddMovingPart(Pendulum, new(0, 3, .05f), mesh => DrawPendulum(mesh.SetPaint(trim)));
        return model;
    }

    /// <summary>
    /// Draws the case of a grandfather clock: the base, the middle part with the pendulum, and the top part with the clock face.
    /// </summary>
    static void DrawCase(MeshBuilder mesh)
    {
        mesh.AddStandingBox(new(1.7f, .7f, 1.1f), edgeRadius: .12f);

        var middle = mesh.CreateRoundedRectangle(.1f, left: -.62f, bottom: .6f, right: .62f, top: 3.2f);
        var window = mesh.CreateRoundedRectangle(.15f, left: -.4f, bottom: .85f, right: .4f, top: 2.9f);
        mesh.AddExtruded(middle, thickness: .9f, edgeRadius: .09f, window);
        mesh.AddStandingBox(0, .7f, .42f, new(1.1f, 2.4f, .1f), edgeRadius: .03f, steps: 1);

        var top = mesh.RoundedOutline(.22f, new(-.88f, 3), new(.88f, 3), new(.88f, 4.5f), new(.5f, 5), new(-.5f, 5), new(-.88f, 4.5f));
        mesh.AddExtruded(top, thickness: 1.05f, edgeRadius: .13f);
    }

    static void DrawPendulum(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .045f, segments: 6, default, new(0, -1.5f, 0));
        using (mesh.PushTransform(0, -1.6f, .06f)) mesh.AddUprightDisc(radius: .27f, thickness: .12f, edgeRadius: .05f, segments: 22);
    }

    /// <summary>Draws an alarm clock with two bells.</summary>
    public static void DrawAlarmClock(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(.42f, DrawLegAndBell);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 7, new(0, 1.35f, 0), new(0, 1.62f, 0));
        mesh.AddSphere(new(0, 1.64f, 0), radius: .1f, detail: 4);
        using var _ = mesh.PushTransform(0, .78f, .25f);
        mesh.SetPaint(colour).AddUprightDisc(radius: .72f, thickness: .5f, edgeRadius: .14f, segments: 32);
        using (mesh.PushTransform(0, 0, -.46f)) DrawFace(mesh, radius: .56f, dialRadius: .44f, segments: 28, dialZ: -.09f);
        DrawHand(z: -.57f, angle: 62, width: .08f, bottom: -.03f, top: .25f, Palette.Poppy);
        DrawHand(z: -.59f, angle: -58, width: .06f, bottom: -.04f, top: .36f, Palette.Night);

        void DrawLegAndBell(float x)
        {
            mesh.SetPaint(Palette.Night).AddTube(radius: .08f, segments: 7, new(x * .8f, .35f, 0), new(x * 1.1f, .08f, 0));
            using (mesh.PushTransform(new Vector3(x, 1.32f, 0), roll: x * -70))
                mesh.SetPaint(Palette.Honey)
                    .AddRevolved(segments: 20, Outline.SmoothOpen(new(.34f, 0), new(.3f, .2f), new(.15f, .3f), new(0, .32f)));
        }

        void DrawHand(float z, float angle, float width, float bottom, float top, Colour hand)
        {
            using (mesh.PushTransform(new Vector3(0, 0, z), roll: angle))
                mesh.SetPaint(hand).AddBox(0, (bottom + top) / 2, 0, new(width, top - bottom, .04f), edgeRadius: .02f, steps: 1);
        }
    }

    /// <summary>Draws a clock face: a white disc with a dot for each hour.</summary>
    static void DrawFace(MeshBuilder mesh, float radius, float dialRadius, int segments = 32, float dialZ = -.1f)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius, thickness: .08f, edgeRadius: .03f, segments);
        DrawDial(mesh, dialRadius, dialZ);
    }

    /// <summary>Draws the twelve dots of a clock face. Every third dot is larger.</summary>
    public static void DrawDial(MeshBuilder mesh, float radius, float z)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Night;
        foreach (var (hour, direction) in Angle.Directions(12).Index())
        {
            bool isQuarter = hour % 3 == 0;
            mesh.AddSphere(new(direction * radius, z), new Vector3(1, 1, .3f) * (isQuarter ? .075f : .04f), detail: 3);
        }
    }

    /// <summary>Adds an hour hand and a minute hand to a clock.</summary>
    /// <param name="radius">Radius of the clock face, in units. The hands are scaled to it.</param>
    static void AddHands(RiggedModel model, Vector3 centre, float radius)
    {
        model.AddMovingPart(MinuteHand, centre, DrawMinuteHand, angles: new(0, 0, -60));
        model.AddMovingPart(HourHand, centre + new Vector3(0, 0, -.05f), DrawHourHand, angles: new(0, 0, 55));

        void DrawMinuteHand(MeshBuilder mesh) => mesh.SetPaint(Palette.Night)
            .AddBox(0, radius * .42f, -.02f, new(radius * .12f, radius * 1.05f, .05f), edgeRadius: .025f);

        void DrawHourHand(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Poppy).AddBox(0, radius * .28f, -.02f, new(radius * .16f, radius * .75f, .05f), edgeRadius: .025f);
            mesh.AddSphere(default, new Vector3(.12f, .12f, .07f) * radius * 1.4f, detail: 4);
        }
    }
}
