using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Vehicles;

/// <summary>Animation clips of working machines. Clips that move arms, lids or loads start and end in the rest pose.</summary>
public static class WorkClips
{
    static readonly PoseTrack[] spinningRotors = [Rotate(Joint.Rotor, y: Spin(turns: 8)), Rotate(Joint.TailRotor, x: Spin(turns: 11))];

    /// <summary>Animation of a fire engine raising, extending and rotating its ladder, then stowing it again.</summary>
    public static readonly Clip LadderRaising = CreateLadderRaising();

    /// <summary>Animation of a digger filling its bucket, turning, and emptying it.</summary>
    public static readonly Clip DiggerDigging = CreateDiggerDigging();

    /// <summary>Animation of a bulldozer moving its blade up and down.</summary>
    public static readonly Clip BulldozerPushing = Loop("Pushing", seconds: 5,
        Rotate(Joint.Boom, x: Keyframes((1, 0), (2, -17), (3, -15), (4, 0))));

    /// <summary>Animation of a crane turning from side to side with a swinging load.</summary>
    public static readonly Clip CraneHoisting = Loop("Hoisting", seconds: 10,
        Rotate(Joint.Turret, y: Swing(50)),
        Rotate(Joint.Stick, x: Swing(5, cycles: 4), z: Swing(9, cycles: 4, phase: .15f)));

    public static readonly Clip WreckingBallSwinging = Loop("Wrecking", seconds: 4,
        Rotate(Joint.Stick, x: -12 + Swing(-22)));

    public static readonly Clip HelicopterHovering = Loop("Hovering", seconds: 4,
    [
        .. spinningRotors,
        Move(Joint.Body, y: .35f + Swing(.16f)),
        Rotate(Joint.Body, x: Swing(2, phase: .2f), z: Swing(2.5f, cycles: 2)),
    ]);

    /// <summary>Animation of a helicopter that stands on the ground with spinning rotors.</summary>
    public static readonly Clip HelicopterIdling = Loop("Whirling", seconds: 4, spinningRotors);

    /// <summary>Animation of a plane in flight, swaying in the wind with a spinning propeller.</summary>
    public static readonly Clip PlaneFlying = Loop("Flying", seconds: 4,
        Rotate(Joint.Rotor, z: Spin(turns: 8)),
        Rotate(Joint.Body, x: Swing(1.5f, phase: .2f), z: Swing(3)));

    /// <summary>Animation of a rowing boat with moving oars, which pull through the water and return above it.</summary>
    public static readonly Clip BoatRowing = Loop("Rowing", seconds: 2.4f,
        RotatePair(JointPair.Arms, y: Swing(24), z: Swing(11, phase: .25f)),
        Move(Joint.Body, y: Swing(.05f)),
        Rotate(Joint.Body, x: Swing(1.5f, phase: .2f)));

    /// <summary>Animation of a rover searching its surroundings with its antenna and camera.</summary>
    public static readonly Clip RoverSearching = Loop("Searching", seconds: 8,
        Rotate(Joint.Turret, y: Keyframes((0, 0), (1.5f, 70), (3, 70), (5, -80), (6.5f, -80), (8, 0))),
        Rotate(Joint.Neck,
            x: Swing(8, cycles: 2),
            y: Keyframes((0, 0), (1, -35), (2.5f, -35), (4, 40), (5.5f, 40), (7, 0))),
        Squash(Joint.Body, Swing(.01f, cycles: 48)));

    /// <summary>Animation of a balloon or flying saucer bobbing in the air.</summary>
    public static readonly Clip BalloonFloating = Loop("Floating", seconds: 6,
        Move(Joint.Body, y: .25f + Swing(.25f)),
        Rotate(Joint.Body, y: Swing(4, phase: .1f), z: Swing(2, cycles: 2)),
        Rotate(Joint.Rotor, y: Spin(turns: 1)));

    /// <summary>Animation of a drifting submarine looking around with its periscope.</summary>
    public static readonly Clip SubmarineDiving = Loop("Diving", seconds: 8,
        Rotate(Joint.TailRotor, z: Spin(turns: 5)),
        Rotate(Joint.Neck, y: Keyframes((1, 0), (2, 60), (3, 60), (5, -75), (6, -75), (7, 0))),
        Rotate(Joint.Body, x: Swing(1.5f, cycles: 2), z: Swing(1.5f)));

    static Clip CreateLadderRaising()
    {
        const float Raised = 3, Extended = 5, Retracted = 9;
        return Loop("Ladder", seconds: 12,
            Rotate(Joint.Boom, x: RaiseAndLower(-38)),
            // The basket rotates in the opposite direction to the ladder, which keeps it level.
            Rotate(Joint.Scoop, x: RaiseAndLower(38)),
            Rotate(Joint.Turret, y: Keyframes((Raised, 0), (Extended, 70), (7, -40), (Retracted, 0))),
            Move(Joint.Stick, z: Keyframes((3.5f, 0), (Extended, 3), (7.5f, 3), (Retracted, 0))));

        static Track RaiseAndLower(float angle) => Keyframes((1, 0), (Raised, angle), (Retracted, angle), (11, 0));
    }

    static Clip CreateDiggerDigging()
    {
        const float Start = .5f, Lowered = 1.8f, Filled = 3, Lifted = 4, Emptied = 6, End = 7.5f;
        return Loop("Digging", seconds: 8,
            Rotate(Joint.Boom, x: Keyframes((Start, 0), (Lowered, 16), (Filled, 16), (Lifted, -14), (Emptied, -14), (End, 0))),
            Rotate(Joint.Stick, x: Keyframes((Start, 0), (Lowered, -18), (Filled, 14), (Lifted, 10), (Emptied, -10), (End, 0))),
            Rotate(Joint.Scoop, x: Keyframes((Lowered, 0), (Filled, 55), (5, 55), (5.6f, -35), (6.4f, -35), (End, 0))),
            Rotate(Joint.Turret, y: Keyframes((3.6f, 0), (4.8f, 65), (6.2f, 65), (End, 0))));
    }
}
