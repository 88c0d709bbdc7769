using static Toybox.Curves;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of a clock face with its hands, and the animation of a ticking clock.</summary>
static class ClockFace
{
    const Joint MinuteHand = Joint.Boom;
    const Joint HourHand = Joint.Stick;

    // Duration of a full turn of the minute hand, in seconds.
    const float SecondsPerTurn = 12;

    /// <summary>Joint that swings the pendulum of a clock.</summary>
    public const Joint Pendulum = Joint.Tail;

    /// <summary>Looped animation of a ticking clock, with a moving minute hand and a swinging pendulum.</summary>
    public static readonly Clip Ticking = Clip.Loop("Ticking", SecondsPerTurn, (pose, t) =>
    {
        // The minute hand moves by five minutes each second, and overshoots slightly.
        float jump = InterpolateKeys(t % 1, (.7f, 0), (.82f, 1.15f), (.92f, 1));
        pose.Rotate(MinuteHand, z: -360 * ((MathF.Floor(t) + jump) / SecondsPerTurn));
        pose.Rotate(Pendulum, z: 13 * SineWave(t, .5f));
    });

    /// <summary>Adds a clock face without hands to the mesh: a white disc with a dot for each hour.</summary>
    /// <param name="radius">Radius of the disc, in units.</param>
    /// <param name="dialRadius">Distance from the centre to the hour dots, in units.</param>
    public static void Draw(MeshBuilder mesh, float radius, float dialRadius, int segments = 32, float dialZ = -.1f)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius, thickness: .08f, edgeRadius: .03f, segments);
        DrawDial(mesh, dialRadius, dialZ);
    }

    /// <summary>Adds the twelve hour dots of a clock face to the mesh. Every third dot is larger.</summary>
    /// <param name="radius">Distance from the centre to the dots, in units.</param>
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

    /// <summary>Adds an hour hand and a minute hand to the model of a clock.</summary>
    /// <param name="radius">Radius of the clock face, in units. The size of the hands is proportional to it.</param>
    public static void AddHands(RiggedModel model, Vector3 centre, float radius)
    {
        model.AddMovingPart(MinuteHand, centre, DrawMinuteHand, angles: new(0, 0, -60));
        model.AddMovingPart(HourHand, centre + new Vector3(0, 0, -.05f), DrawHourHand, angles: new(0, 0, 55));

        void DrawMinuteHand(MeshBuilder mesh) => mesh.SetPaint(Palette.Night)
            .AddBox(0, radius * .42f, -.02f, size: new(radius * .12f, radius * 1.05f, .05f), edgeRadius: .025f);

        void DrawHourHand(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Poppy).AddBox(0, radius * .28f, -.02f, size: new(radius * .16f, radius * .75f, .05f), edgeRadius: .025f);
            mesh.AddSphere(default, new Vector3(.12f, .12f, .07f) * radius * 1.4f, detail: 4);
        }
    }
}
