using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.Cars;

/// <summary>Animator controllers of the player's car on the desert road, and of the people at the roadside stations.</summary>
static class DriveAnimators
{
    /// <summary>Name of the animation event for a click of the spanner.</summary>
    public const string Ratchet = "Ratchet";

    /// <summary>Horizontal offset at which the car is off the screen on the left, in units.</summary>
    const float OffscreenLeft = -11;

    /// <summary>Horizontal offset at which the car is off the screen on the right, in units.</summary>
    const float OffscreenRight = 13;

    // In all animations of the car, the x axis points forward, and a positive rotation around the z axis lifts the front.
    static readonly Clip driving = Clip.Loop("Driving", seconds: 1, (pose, t) =>
    {
        pose.Move(Root, y: .022f * MathF.Abs(SineWave(t, 2)) + .008f * SineWave(t, 7));
        pose.Rotate(Root, z: .7f * SineWave(t, 1));
    });

    static readonly Clip parked = Clip.Loop("Parked", seconds: 3, (pose, t) => pose.Squash(Root, .008f * SineWave(t, 1 / 3f)));

    static readonly Clip stagedLeft = Clip.Loop("Staged left", seconds: 1, static (pose, _) => pose.Move(Root, x: OffscreenLeft));

    static readonly Clip entering = Clip.Once("Entering", seconds: 2.6f, (pose, t) =>
    {
        float remaining = 1 - Math.Clamp(t / 2.2f, 0, 1);
        pose.Move(Root, x: OffscreenLeft * remaining * remaining, y: .022f * MathF.Abs(SineWave(t, 2)));
        pose.Rotate(Root, z: 3 * InterpolateKeys(t, (0, 1), (1.2f, 1), (2.2f, 0)));
    }) with { Events = [(1.5f, C_PanVanAnim.EventName.DriverGreet), (2.4f, C_PanVanAnim.EventName.SceneEntered)] };

    static readonly Clip leaving = Clip.Once("Leaving", seconds: 1.3f, (pose, t) =>
    {
        // The car accelerates evenly, and is off the screen after 1.3 seconds, whose square is 1.7.
        const float SquaredDuration = 1.7f;
        float windUp = .3f * Arc(t, 0, .3f);
        pose.Move(Root, x: OffscreenRight * t * t / SquaredDuration - windUp);
        pose.Rotate(Root, z: 6 * InterpolateKeys(t, (.1f, 0), (.4f, 1), (1.3f, .4f)));
    });

    static readonly Clip starting = Clip.Once("Starting", seconds: 1.1f, (pose, t) =>
    {
        float lift = InterpolateKeys(t, (0, 0), (.12f, -.25f), (.4f, 1), (.7f, .6f), (1.1f, 0));
        pose.Rotate(Root, z: 7 * lift);
        pose.Move(Root, x: -.2f * lift, y: .12f * MathF.Max(lift, 0));
    });

    static readonly Clip stopping = Clip.Once("Stopping", seconds: 1.1f, (pose, t) =>
    {
        float dip = InterpolateKeys(t, (0, 0), (.18f, 1)) * DampedOscillation(MathF.Max(t - .18f, 0), frequency: 2, damping: 4);
        pose.Rotate(Root, z: -5.5f * dip);
        pose.Move(Root, x: .16f * dip, y: .09f * MathF.Abs(dip));
    }) with { Events = [(.9f, C_PanVanAnim.EventName.Stopped)] };

    static readonly Clip jolting = Clip.Once("Jolting", seconds: .9f, (pose, t) =>
    {
        float jolt = InterpolateKeys(t, (0, 0), (.1f, -.2f), (.28f, 1), (.42f, .9f), (.6f, -.15f), (.9f, 0));
        float dip = DampedOscillation(t - .3f, frequency: 3, damping: 7);
        pose.Move(Root, x: .3f * jolt, y: .05f * MathF.Abs(dip));
        pose.Rotate(Root, z: 4 * jolt - 6 * dip);
    });

    // Animation clip of the car with a flat tyre, which thumps three times in two seconds.
    static readonly Clip limping = Clip.Loop("Limping", seconds: 2, (pose, t) =>
    {
        float thump = MathF.Abs(SineWave(t, 1.5f));
        pose.Rotate(Root, z: -3.5f + 3.5f * thump);
        pose.Move(Root, y: .1f * thump);
    }) with { Events = [(.1f, C_PanVanAnim.EventName.Squeak)] };

    static readonly Clip sputtering = Clip.Loop("Sputtering", seconds: 3, (pose, t) =>
    {
        float firstCough = DampedOscillation(t - .1f, frequency: 4, damping: 6);
        float secondCough = .7f * DampedOscillation(t - .8f, frequency: 4, damping: 7);
        float thirdCough = .8f * DampedOscillation(t - 1.9f, frequency: 4, damping: 6);
        float cough = firstCough + secondCough + thirdCough;
        pose.Move(Root, x: -.16f * cough, y: .04f * MathF.Abs(cough));
        pose.Rotate(Root, z: -3.5f * cough);
        pose.Squash(Root, .05f + .05f * cough);
    }) with { Events = [(.1f, C_PanVanAnim.EventName.LosingJuice)] };

    // Animation clip of a hungry driver, whose stomach rumbles twice.
    static readonly Clip rumbling = Clip.Once("Rumbling", seconds: 2.2f, (pose, t) =>
    {
        float rumble = Arc(t, .1f, 1) + Arc(t, 1.2f, 2.1f);
        pose.Squash(Root, .08f * rumble * (.6f + .4f * SineWave(t, 7)));
        pose.Rotate(Root, z: 1.6f * rumble * SineWave(t, 5));
    });

    static readonly Clip pricking = Clip.Once("Pricking up", seconds: .9f,
        (pose, t) => pose.Squash(Root, -.12f * Arc(t, 0, .4f) + .1f * DampedOscillation(t - .4f, frequency: 3, damping: 8)));

    static readonly Clip charging = Clip.Once("Charging", seconds: 6, (pose, t) =>
    {
        float fill = InterpolateKeys(t, (0, 0), (1, 1), (5.4f, 1), (5.6f, 1.8f), (6, 0));
        pose.Squash(Root, -.02f * fill + .012f * fill * SineWave(t, 9));
        pose.Move(Root, y: .16f * Arc(t, 5.4f, 5.9f));
    }) with
    {
        Events =
        [
            (.1f, C_PanVanAnim.EventName.Electrify),
            (2, C_PanVanAnim.EventName.Electrify),
            (3.9f, C_PanVanAnim.EventName.Electrify),
            (5.3f, C_PanVanAnim.EventName.Electriglow),
        ],
    };

    public static readonly AnimatorController Car = new("Car", new AnimatorLayer("All",
        WhenTriggered("DoStageLeft", stagedLeft) with { BlendSeconds = 0 },
        WhenTriggered("DoEnterScene", entering) with { BlendSeconds = 0 },
        WhenTriggered("DoLeaveScene", leaving) with { HoldSeconds = 99 },
        WhenTriggered("DoStart", starting),
        WhenTriggered("DoStop", stopping),
        WhenTriggered("DoStartStop", jolting),
        WhenTriggered("DoNeedMechanic", limping),
        WhenTriggered("DoNeedJuice", sputtering),
        WhenTriggered("DoNeedFood", rumbling),
        WhenTriggered("DoNeedToStop", pricking),
        WhenTriggered("DoAddJuice", charging),
        While("IsDriving", driving),
        Else(parked)))
    {
        Bools = ["IsDriving"],
        Triggers =
        [
            "DoStageLeft", "DoEnterScene", "DoLeaveScene", "DoStart", "DoStop", "DoStartStop",
            "DoNeedMechanic", "DoNeedJuice", "DoNeedFood", "DoNeedToStop", "DoAddJuice",
        ],
    };

    // Animation clip of a failed tyre repair. The mechanic pulls the spanner three times. Then the spanner slips off, and the mechanic
    // falls down.
    static readonly Clip failing = Clip.Once("FixTireTry", seconds: 4.6f, (pose, t) =>
    {
        float slip = InterpolateKeys(t, (3, 0), (3.15f, 1), (3.9f, 1), (4.4f, 0));
        float work = InterpolateKeys(t, (0, 0), (.4f, 1), (2.95f, 1), (3.1f, 0));
        float spannerAngle = InterpolateKeys(t % .8f, (0, -1), (.35f, 1), (.5f, 1), (.8f, -1));
        TurnSpanner(pose, work, spannerAngle, strain: t / 3);
        pose.Rotate(Root, x: -16 * slip);
        pose.Squash(Root, .28f * slip + .1f * Envelopes.ImpactPulse(t - 3.15f));
        pose.RotatePair(ArmRight, z: 70 * slip);
        pose.RotatePair(LegRight, x: -70 * slip, z: 14 * slip);
        pose.Face = t switch
        {
            < 3 => Face.Grumpy,
            < 4.2f => Face.Surprised,
            _ => null,
        };
    }) with { Events = CreateRatchetEvents(.6f, 1.4f, 2.2f) };

    static readonly Clip fixing = Clip.Once("FixTireSuccess", seconds: 4.6f, (pose, t) =>
    {
        float work = InterpolateKeys(t, (0, 0), (.4f, 1), (3.7f, 1), (4.2f, 0));
        TurnSpanner(pose, work, SineWave(t, 2), strain: 0);
        pose.Squash(Root, -.12f * Arc(t, 3.9f, 4.5f));
        pose.Face = t < 3.7f ? Face.Confident : Face.Excited;
    }) with { Events = CreateRatchetEvents(.5f, 1, 1.5f, 2, 2.5f, 3, 3.5f) };

    /// <summary>Animation clip of a throw without a long wind-up. The object leaves the hands after 0.3 seconds.</summary>
    static readonly Clip tossing = Clip.Once("Tossing", seconds: 1.1f, static (pose, t) => BallClips.Throwing.Evaluate(pose, t + .5f));

    static readonly Clip pluggingIn = Clip.Once("PlugInFuelNozzle", seconds: 1.6f, (pose, t) =>
    {
        float push = InterpolateKeys(t, (0, 0), (.4f, -.6f), (.75f, 1.25f), (1, 1), (1.6f, 1));
        HoldNozzle(pose, push);
        pose.Squash(Root, .1f * Envelopes.ImpactPulse(t - .7f));
        pose.Face = t < .7f ? Face.Thoughtful : Face.Happy;
    });

    static readonly Clip filling = Clip.Loop("WaitWithFuelNozzle", seconds: 1, (pose, t) =>
    {
        HoldNozzle(pose, 1);
        pose.Rotate(Head, z: 7 * SineWave(t, 1));
        pose.Rotate(Joint.Body, z: 3 * SineWave(t, 1, phase: -.1f));
        pose.Squash(Root, .03f * SineWave(t, 2));
        pose.Face = Face.Happy;
    });

    static readonly Clip unplugging = Clip.Once("RemoveFuelNozzle", seconds: 1.3f, (pose, t) =>
    {
        float pull = InterpolateKeys(t, (0, 1), (.3f, 1.15f), (.5f, -.7f), (.8f, -.4f), (1.3f, 0));
        HoldNozzle(pose, pull);
        pose.Rotate(Root, x: -12 * Arc(t, .4f, .9f));
        pose.Face = Face.Pleased;
    });

    static readonly Clip disapproving = Clip.Once("Disapprove", seconds: 2, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.2f, 1), (1.7f, 1), (2, 0));
        pose.Rotate(Head, x: 6 * amount, y: 24 * amount * SineWave(t, 1.8f));
        pose.Rotate(ArmLeft, x: -70 * amount, z: -14 * amount);
        pose.Rotate(ElbowLeft, x: -40 * amount, z: 16 * amount * SineWave(t, 3.6f));
        pose.Squash(Root, -.05f * amount);
    });

    static readonly Clip hungry = Clip.Once("Hungry", seconds: 2.2f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1), (1.9f, 1), (2.2f, 0));
        FigureClips.Sit(pose, t);
        pose.RotatePair(ArmRight, x: -34 * amount, y: -24 * amount);
        pose.RotatePair(ElbowRight, x: -46 * amount, y: (-34 + 9 * SineWave(t, 2)) * amount);
        pose.Squash(Joint.Body, .05f * amount * SineWave(t, 2));
        pose.Rotate(Head, x: 8 * amount, z: 8 * amount * SineWave(t, 1));
        pose.Face = Face.Hungry;
    });

    /// <summary>Animator controller of the drivers and the attendants.</summary>
    public static readonly AnimatorController Person = AnimalControllers.Person.With("By the road",
        WhenTriggered("DoFixTireTry", failing),
        WhenTriggered("DoFixTireSuccess", fixing),
        WhenTriggered("DoPlugInFuelNozzle", pluggingIn) with { HoldSeconds = .6f },
        WhenTriggered("DoWaitWithFuelNozzle", filling),
        WhenTriggered("DoRemoveFuelNozzle", unplugging),
        WhenTriggered("DoDisapprove", disapproving),
        WhenTriggered("Throw", tossing),
        WhenTriggered("DoHungry", hungry));

    static ClipEvent[] CreateRatchetEvents(params float[] times) => [.. times.Select(static time => new ClipEvent(time, Ratchet))];

    // Poses the mechanic, who squats with both hands at the wheel and turns the spanner.
    static void TurnSpanner(Pose pose, float amount, float angle, float strain)
    {
        pose.Squash(Root, .2f * amount);
        pose.Rotate(Joint.Body, x: (24 + 8 * angle) * amount, z: 7 * angle * amount);
        pose.Rotate(Head, x: -14 * amount, z: (4 * angle + 3 * strain * SineWave(strain, 30)) * amount);
        pose.RotatePair(ArmRight, x: (-50 + 26 * angle) * amount, y: -14 * amount);
        pose.RotatePair(ElbowRight, x: -24 * amount, y: -20 * amount);
        pose.RotatePair(LegRight, z: 16 * amount);
    }

    /// <summary>Poses the attendant, who bends forward and holds the charging plug in both hands.</summary>
    static void HoldNozzle(Pose pose, float push)
    {
        pose.Rotate(Joint.Body, x: 13 * push);
        pose.Rotate(Head, x: -9 * push);
        pose.RotatePair(ArmRight, x: -56 - 18 * push, y: -12);
        pose.RotatePair(ElbowRight, x: -34 + 26 * push, y: -22);
    }
}
