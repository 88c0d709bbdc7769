using static Toybox.Curves;

namespace Toybox.Toys.Vehicles;

/// <summary>Animation clips of working machines. Clips that move arms, lids or loads begin and end in the rest pose.</summary>
public static class WorkClips
{
    /// <summary>Animation of a fire engine raising, rotating and extending its ladder, and returning it to its rest position.</summary>
    public static readonly Clip RaisingLadder = Clip.Loop("Ladder", seconds: 12, (pose, t) =>
    {
        float lift = InterpolateKeys(t, (1, 0), (3, 38), (9, 38), (11, 0));
        pose.Rotate(Joint.Boom, x: -lift);
        pose.Rotate(Joint.Scoop, x: lift);
        pose.Rotate(Joint.Turret, y: InterpolateKeys(t, (3, 0), (5, 70), (7, -40), (9, 0)));
        pose.Move(Joint.Stick, z: InterpolateKeys(t, (3.5f, 0), (5, 3), (7.5f, 3), (9, 0)));
    });

    /// <summary>Animation of a digger whose arm goes down, and whose scoop is filled, lifted, turned and emptied.</summary>
    public static readonly Clip Digging = Clip.Loop("Digging", seconds: 8, (pose, t) =>
    {
        pose.Rotate(Joint.Boom, x: InterpolateKeys(t, (.5f, 0), (1.8f, 16), (3, 16), (4, -14), (6, -14), (7.5f, 0)));
        pose.Rotate(Joint.Stick, x: InterpolateKeys(t, (.5f, 0), (1.8f, -18), (3, 14), (4, 10), (6, -10), (7.5f, 0)));
        pose.Rotate(Joint.Scoop, x: InterpolateKeys(t, (1.8f, 0), (3, 55), (5, 55), (5.6f, -35), (6.4f, -35), (7.5f, 0)));
        pose.Rotate(Joint.Turret, y: InterpolateKeys(t, (3.6f, 0), (4.8f, 65), (6.2f, 65), (7.5f, 0)));
    });

    /// <summary>Animation of a bulldozer lowering and lifting its blade.</summary>
    public static readonly Clip Pushing =
        Clip.Loop("Pushing", seconds: 5, (pose, t) => pose.Rotate(Joint.Boom, x: -InterpolateKeys(t, (1, 0), (2, 17), (3, 15), (4, 0))));

    /// <summary>Animation of a crane rotating from side to side, while its load swings.</summary>
    public static readonly Clip Hoisting = Clip.Loop("Hoisting", seconds: 10, (pose, t) =>
    {
        pose.Rotate(Joint.Turret, y: 50 * SineWave(t, .1f));
        pose.Rotate(Joint.Stick, x: 5 * SineWave(t, .4f), z: 9 * SineWave(t, .4f, phase: .15f));
    });

    /// <summary>Animation of a swinging wrecking ball.</summary>
    public static readonly Clip Wrecking =
        Clip.Loop("Wrecking", seconds: 4, (pose, t) => pose.Rotate(Joint.Stick, x: -12 - 22 * SineWave(t, .25f)));

    /// <summary>Animation of a hovering helicopter with spinning rotors.</summary>
    public static readonly Clip Hovering = Clip.Loop("Hovering", seconds: 4, (pose, t) =>
    {
        Whirl(pose, t);
        pose.Move(Joint.Body, y: .35f + .16f * SineWave(t, .25f));
        pose.Rotate(Joint.Body, x: 2 * SineWave(t, .25f, phase: .2f), z: 2.5f * SineWave(t, .5f));
    });

    /// <summary>Animation of a helicopter on the ground with spinning rotors.</summary>
    public static readonly Clip Whirling = Clip.Loop("Whirling", seconds: 4, Whirl);

    /// <summary>Animation of a flying plane swaying in the wind, with a spinning propeller.</summary>
    public static readonly Clip Flying = Clip.Loop("Flying", seconds: 4, (pose, t) =>
    {
        pose.Rotate(Joint.Rotor, z: t * 720 % 360);
        pose.Rotate(Joint.Body, x: 1.5f * SineWave(t, .25f, phase: .2f), z: 3 * SineWave(t, .25f));
    });

    /// <summary>Animation of a rowing boat, whose oars move forward in the air and back through the water.</summary>
    public static readonly Clip Rowing = Clip.Loop("Rowing", seconds: 2.4f, (pose, t) =>
    {
        pose.RotatePair(Joint.ArmRight, y: 24 * SineWave(t, 1 / 2.4f), z: 11 * SineWave(t, 1 / 2.4f, phase: .25f));
        pose.Move(Joint.Body, y: .05f * SineWave(t, 1 / 2.4f));
        pose.Rotate(Joint.Body, x: 1.5f * SineWave(t, 1 / 2.4f, phase: .2f));
    });

    /// <summary>Animation of a rover whose antenna and camera rotate in search of something.</summary>
    public static readonly Clip Searching = Clip.Loop("Searching", seconds: 8, (pose, t) =>
    {
        pose.Rotate(Joint.Turret, y: InterpolateKeys(t, (0, 0), (1.5f, 70), (3, 70), (5, -80), (6.5f, -80), (8, 0)));
        pose.Rotate(Joint.Neck, x: 8 * SineWave(t, .25f),
            y: InterpolateKeys(t, (0, 0), (1, -35), (2.5f, -35), (4, 40), (5.5f, 40), (7, 0)));
        pose.Squash(Joint.Body, .01f * SineWave(t, 6));
    });

    /// <summary>Animation of a floating balloon or flying saucer that moves up and down.</summary>
    public static readonly Clip Floating = Clip.Loop("Floating", seconds: 6, (pose, t) =>
    {
        pose.Move(Joint.Body, y: .25f + .25f * SineWave(t, 1 / 6f));
        pose.Rotate(Joint.Body, y: 4 * SineWave(t, 1 / 6f, phase: .1f), z: 2 * SineWave(t, 1 / 3f));
        pose.Rotate(Joint.Rotor, y: t * 60);
    });

    /// <summary>Animation of a drifting submarine whose periscope looks around.</summary>
    public static readonly Clip Diving = Clip.Loop("Diving", seconds: 8, (pose, t) =>
    {
        pose.Rotate(Joint.TailRotor, z: t * 225 % 360);
        pose.Rotate(Joint.Neck, y: InterpolateKeys(t, (1, 0), (2, 60), (3, 60), (5, -75), (6, -75), (7, 0)));
        pose.Rotate(Joint.Body, x: 1.5f * SineWave(t, .25f), z: 1.5f * SineWave(t, .125f));
    });

    static void Whirl(Pose pose, float t)
    {
        pose.Rotate(Joint.Rotor, y: t * 720 % 360);
        pose.Rotate(Joint.TailRotor, x: t * 990 % 360);
    }
}
