using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FireRescue;

/// <summary>Animation clips and animator controllers of the helicopter and of the figures and objects at its missions.</summary>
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

    static readonly Clip seed = Clip.Loop("Seed", seconds: 1, static (pose, _) => Grow(pose, smallLeaves: 0, largeLeaves: 0, rise: 0));
    static readonly Clip small = Clip.Loop("Small", seconds: 2, static (pose, t) => Sway(pose, t, smallLeaves: 1, largeLeaves: 0, rise: 0));
    static readonly Clip large = Clip.Loop("Large", seconds: 2, static (pose, t) => Sway(pose, t, smallLeaves: 0, largeLeaves: 1, rise: 0));
    static readonly Clip ripe = Clip.Loop("Ripe", seconds: 2, static (pose, t) => Sway(pose, t, smallLeaves: 0, largeLeaves: 1, rise: 1));

    static readonly Clip sprouting = Growing("Small_Leaves", static (pose, t) =>
    {
        float smallLeaves = InterpolateKeys(t, (.1f, 0), (.5f, 1.25f), (.7f, .9f), (.9f, 1));
        Grow(pose, smallLeaves, largeLeaves: 0, rise: 0);
    });

    static readonly Clip thriving = Growing("Large_Leaves", static (pose, t) =>
    {
        float smallLeaves = InterpolateKeys(t, (.1f, 1), (.3f, 0));
        float largeLeaves = InterpolateKeys(t, (.2f, 0), (.55f, 1.2f), (.75f, .92f), (.95f, 1));
        Grow(pose, smallLeaves, largeLeaves, rise: 0);
    });

    // Animation clip of a carrot wriggling and then popping out of the soil.
    static readonly Clip popping = Growing("Carrot_Pop", static (pose, t) =>
    {
        float rise = InterpolateKeys(t, (.35f, 0), (.55f, 1.45f), (.8f, .9f), (.95f, 1));
        Grow(pose, smallLeaves: 0, largeLeaves: 1, rise);
        pose.Rotate(Joint.Body, z: t < .45f ? 9 * SineWave(t, 6) : 0);
        pose.Squash(Joint.Body, .2f * Envelopes.ImpactPulse(t - .78f));
    }, (.5f, CarrotPlant.PoppedEvent));

    /// <summary>Animation clip of a figure rubbing its empty stomach.</summary>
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

    public static readonly AnimatorController Carrot = new AnimatorController("Carrot plant",
        new AnimatorLayer("Growth",
            WhenTriggered("Small_Leaves", sprouting) with { BlendSeconds = .05f },
            WhenTriggered("Large_Leaves", thriving) with { BlendSeconds = .05f },
            WhenTriggered("Carrot_Pop", popping) with { BlendSeconds = .05f },
            While("Complete | Grown > 2.5", ripe),
            While("Grown > 1.5", large),
            While("Grown > .5", small),
            Else(seed)))
    {
        Bools = ["Complete"],
        Ints = ["Grown"],
        Triggers = ["Small_Leaves", "Large_Leaves", "Carrot_Pop"],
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

    /// <summary>
    /// Animator controller that raises the water level of the pool. The parameter "FillingTime" runs from 0 (empty) to 1 (full).
    /// </summary>
    public static readonly AnimatorController Pool = new AnimatorController("Pool water",
        new AnimatorLayer("Level", Else(filling) with { TimeParameter = "FillingTime" }))
    {
        Floats = ["FillingTime"],
    };

    public static readonly AnimatorController Locator = ObjectControllers.Default.WithAliases("Prompt = Bounce");

    public static readonly AnimatorController Rabbit =
        AnimalControllers.Animal.With("Hopping rabbit", While("IsJumping", AnimalGaits.Hop.Looped()));

    /// <summary>
    /// Creates the animator controller of a figure at a mission site, which repeats an animation clip until its mission is complete.
    /// </summary>
    public static AnimatorController Waiting(Clip act, Face mood)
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

    static Clip Growing(string name, Action<Pose, float> evaluate, params ClipEvent[] events) =>
        Clip.Once(name, seconds: 1, evaluate) with { Events = [.. events, (.95f, CarrotPlant.FinishedEvent)] };

    static void Sway(Pose pose, float t, float smallLeaves, float largeLeaves, float rise)
    {
        Grow(pose, smallLeaves, largeLeaves, rise);
        pose.Rotate(FarmModels.SmallLeaves, z: 4 * SineWave(t, .5f));
        pose.Rotate(FarmModels.LargeLeaves, z: 4 * SineWave(t, .5f));
    }

    // Sets the growth of the carrot plant: the sizes of the small and the large leaves, and the height of the carrot below them. All values
    // run from 0 to 1.
    static void Grow(Pose pose, float smallLeaves, float largeLeaves, float rise)
    {
        const float MinScale = .001f;
        float smallScale = MathF.Max(smallLeaves, MinScale);
        float largeScale = MathF.Max(largeLeaves, MinScale);
        pose.Scale(FarmModels.SmallLeaves, smallScale, smallScale, smallScale);
        pose.Scale(FarmModels.LargeLeaves, largeScale, largeScale, largeScale);
        pose.Move(Joint.Body, y: rise * FarmModels.RiseHeight);
    }
}
