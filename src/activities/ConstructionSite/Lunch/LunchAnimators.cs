using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.ConstructionSite;

/// <summary>Animator controllers for the cook and the sauce bottle.</summary>
static class LunchAnimators
{
    /// <summary>Name of the animation event at which the cook groans and starts to reach below the counter for a meal.</summary>
    public const string EffortBegin = "EffortBegin";

    /// <summary>Name of the animation event at which the cook comes up with the meal.</summary>
    public const string EffortEnd = "EffortEnd";

    /// <summary>Name of the animation event at which the sauce bottle is squeezed.</summary>
    public const string Squeeze = "Squeeze";

    /// <summary>Name of the animation event at which the sauce bottle splashes itself.</summary>
    public const string SelfSplat = "SelfSplat";

    /// <summary>Name of the animation event at which sauce splashes on the food.</summary>
    public const string SplashSauceOnFood = "SplashSauceOnFood";

    /// <summary>Name of the trigger and the state in which the sauce bottle pours.</summary>
    public const string Pour = "Pour";

    /// <summary>Name of the trigger that makes the sauce bottle squirt.</summary>
    public const string OnTap = "OnTap";

    /// <summary>Name of the trigger that makes the sauce bottle stop pouring.</summary>
    public const string Reset = "Reset";

    /// <summary>Progress of the pouring animation at which the sauce bottle is tilted above the meal, from 0 to 1.</summary>
    public const float TiltedProgress = .2f;

    const float ServingSeconds = 1.6f;
    const float PouringSeconds = 2.1f;

    // Animation clip of the cook ducking below the counter, coming up with a meal, and turning to the plate to put it down.
    static readonly Clip serving = Clip.Once("ServeFood", ServingSeconds, (pose, t) =>
    {
        const float DuckedTime = .15f;
        const float RisingTime = .5f;
        const float FoundMealTime = .6f;
        const float OfferTime = 1.35f;
        const float WithdrawalTime = 1.45f;
        float dive = InterpolateKeys(t, (0, 0), (DuckedTime, 1), (RisingTime, 1), (.8f, -.3f), (1, 0));
        float duck = MathF.Max(dive, 0);
        float offer = InterpolateKeys(t, (.9f, 0), (OfferTime, 1), (WithdrawalTime, 1), (ServingSeconds, 0));
        FigureClips.Embrace(pose, 0);
        // The cook steps back as he ducks, so that neither his hat nor the meal clips through the counter.
        pose.Move(Root, y: -2.1f * duck, z: -.7f * duck);
        pose.Squash(Root, .3f * dive);
        pose.Rotate(Joint.Body, x: 5 * dive + 22 * offer, y: -50 * offer);
        pose.Rotate(Head, x: 12 * dive - 18 * offer);
        pose.Face = t < FoundMealTime ? Face.Thoughtful : Face.Excited;
    }) with { Events = [(.05f, EffortBegin), (.7f, EffortEnd)] };

    static readonly Clip pouring = Clip.Once(Pour, PouringSeconds, (pose, t) =>
    {
        const float TippedTime = .2f;
        const float ReturnTime = 1.9f;
        float tip = InterpolateKeys(t, (0, 0), (TippedTime, 1), (ReturnTime, 1), (PouringSeconds, 0));
        pose.Rotate(Root, z: 150 * tip);
        pose.Squash(Root, -.14f * tip * SineWave(t, 3));
    }) with { Events = [(.4f, Squeeze), (.6f, SplashSauceOnFood), (1, Squeeze), (1.15f, SplashSauceOnFood)] };

    static readonly Clip squirting = Clip.Once("Squirt", seconds: .8f, (pose, t) => pose.Squash(Root, .35f * Envelopes.ImpactPulse(t)))
        with { Events = [(.02f, Squeeze), (.6f, SelfSplat)] };

    public static AnimatorController Chef { get; } =
        AnimalControllers.Person.With("Chef", [.. PersonGestures.CreateGesture("ServeFood", serving)]);

    public static AnimatorController Bottle { get; } = new("Sauce bottle", new AnimatorLayer("All",
        WhenTriggered(Pour, pouring), WhenTriggered(OnTap, squirting),
        WhenTriggered(Reset, Clip.Once(Reset, seconds: .15f, KeepStill)),
        Else(Clip.Loop("Drag", seconds: 1, KeepStill))))
    {
        Triggers = [Pour, OnTap, Reset],
    };

    static void KeepStill(Pose pose, float t) { }
}
