using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FireRescue;

/// <summary>Animation clips and animator controllers for the helicopter, and for the figures and objects at its missions.</summary>
static class HelicopterAnimators
{
    static readonly Clip still = Clip.Loop("Still", seconds: 1, static (_, _) => { });

    // Animation clip of the helicopter hopping on the ground: it crouches on its skids, stretches and settles.
    static readonly Clip hopping = Clip.Once("Hop", seconds: 1.5f, static (pose, t) =>
    {
        pose.Squash(Joint.Root,
            InterpolateKeys(t, (0, 0), (.12f, .13f), (.32f, -.09f), (1.1f, -.02f), (1.22f, .14f), (1.38f, -.04f), (1.5f, 0)));
        pose.Rotate(Joint.Root, x: InterpolateKeys(t, (0, 0), (.35f, -7), (.9f, 5), (1.5f, 0)));
    });

    // Animation clip of the helicopter flying a backward loop.
    static readonly Clip looping = Clip.Once("Loopwing", seconds: 2.6f, static (pose, t) =>
    {
        const float Radius = 3.4f;
        float degrees = InterpolateKeys(t, (0, 0), (.3f, 8), (2.2f, -360), (2.6f, -360));
        var direction = Angle.Direction(-degrees);
        pose.Rotate(Joint.Root, x: degrees);
        pose.Move(Joint.Root, 0, Radius - Radius * direction.X, Radius * direction.Y);
        pose.Squash(Joint.Root, -.06f * Arc(t, .3f, 2.2f));
    });

    static readonly Clip swaying = Clip.Loop("Swaying", seconds: 3, static (pose, t) =>
    {
        pose.Move(Joint.Root, y: .16f * SineWave(t, 1 / 1.5f));
        pose.Rotate(Joint.Root, x: 1.5f * SineWave(t, 1 / 3f, phase: .25f), z: 2.2f * SineWave(t, 2 / 3f));
    });

    static readonly Clip knocked =
        Clip.Once("Knock", seconds: .6f, static (pose, t) => pose.Rotate(Joint.Root, x: 5 * DampedOscillation(t, frequency: 4)));

    /// <summary>Clip of a hungry figure rubbing its stomach.</summary>
    public static readonly Clip Hungry = Clip.Once("Hungry", seconds: 2.4f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.3f, 1), (2, 1), (2.4f, 0));
        float rub = SineWave(t, 1.5f) * amount;
        pose.Rotate(Joint.ArmRight, x: -52 * amount + 12 * rub, y: -34 * amount);
        pose.Rotate(Joint.ElbowRight, x: -62 * amount, y: -30 * amount + 16 * rub);
        pose.Rotate(Joint.Body, x: 5 * amount, z: 3 * rub);
        pose.Squash(Joint.Body, .03f * rub);
        pose.Rotate(Joint.Head, x: 9 * amount, z: 8 * amount);
        pose.Face = t is > .2f and < 2.2f ? Face.Hungry : null;
    });

    static readonly Clip vanishing = Clip.Once(HotDogProp.DisappearTrigger, seconds: .5f, static (pose, t) =>
    {
        float size = MathF.Max(InterpolateKeys(t, (0, 1), (.15f, 1.15f), (.45f, 0)), .001f);
        pose.Scale(Joint.Root, size, size, size);
    }) with { Events = [(.45f, HotDogProp.DisappearedEvent)] };

    public static readonly AnimatorController Helicopter = new AnimatorController("Rescue helicopter",
        new AnimatorLayer("Tricks",
            WhenTriggered("Hop", hopping),
            WhenTriggered("Loopwing", looping),
            WhenTriggered("Knock", knocked) with { BlendSeconds = .03f },
            Else(still, name: "Helicopter_Static")),
        new AnimatorLayer("Sway",
            While("IsFlying", swaying) with { BlendSeconds = .6f },
            Else(still) with { BlendSeconds = .4f }) { IsAdditive = true })
    {
        Bools = ["IsFlying"],
        Triggers = ["Hop", "Loopwing", "Knock"],
    };

    public static readonly AnimatorController HotDog = new AnimatorController("Hot dog",
        new AnimatorLayer("All",
            WhenTriggered(HotDogProp.DisappearTrigger, vanishing) with { HoldSeconds = float.PositiveInfinity },
            Else(still)))
    {
        Triggers = [HotDogProp.DisappearTrigger],
    };

    static readonly Clip filling =
        Clip.Once("Filling", seconds: 1, static (pose, t) => pose.Move(Joint.Root, y: -PoolModels.Depth * (1 - t)));

    /// <summary>Animator controller for the water level of the pool. The parameter "FillingTime" runs from 0 (empty) to 1 (full).</summary>
    public static readonly AnimatorController Pool = new AnimatorController("Pool water",
        new AnimatorLayer("Level", Else(filling) with { TimeParameter = "FillingTime" }))
    {
        Floats = ["FillingTime"],
    };

    public static readonly AnimatorController Locator = ObjectControllers.Default.WithAliases("Prompt = Bounce");

    public static readonly AnimatorController Rabbit =
        AnimalControllers.Animal.With("Hopping rabbit", While("IsJumping", AnimalGaits.Hop.Looped()));

    /// <summary>Creates the animator controller for a figure at a mission site, which loops a clip until its mission is complete.</summary>
    /// <param name="act">Clip that the figure loops.</param>
    /// <param name="mood">Facial expression between repetitions of the clip.</param>
    public static AnimatorController CreateWaitingController(Clip act, Face mood)
    {
        const float PauseSeconds = 1.2f;
        var pause = FigureClips.Idling with
        {
            Evaluate = (pose, t) =>
            {
                FigureClips.Idling.Evaluate(pose, t);
                pose.Face = mood;
            },
        };
        return FigureControllers.Figure.With($"Waiting: {act.Name}",
            While("IsWaiting, IsIdle, !IsSitting, !IsInAir, !IsSwimming, !IsHoldingItem, WalkSpeed < .1",
                act.RepeatEvery(act.Length + PauseSeconds, pause)));
    }
}
