using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animator controllers of the fisherman, the diver, the jumping fish and the bin.</summary>
static class FishingAnimators
{
    /// <summary>Vertical offset of the floating diver, in model units.</summary>
    const float FloatDepth = -1.75f;

    /// <summary>Vertical offset of the diver while he is hidden under water, in model units.</summary>
    const float HiddenDepth = -6.4f;

    /// <summary>Duration of the fish's jump, in seconds.</summary>
    const float FishJumpSeconds = 1.15f;

    const float Forever = float.PositiveInfinity;

    static readonly Clip starting = Clip.Once("Starting", seconds: .9f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.08f, 1), (.35f, .7f), (.9f, 0));
        pose.Rotate(Body, x: -16 * amount);
        pose.Rotate(Head, x: -10 * amount, z: 6 * SineWave(t, 6) * amount);
        pose.Move(Root, y: .3f * Arc(t, 0, .35f));
    });

    static readonly Clip wavingRod = Clip.Once("Waving the rod", seconds: 1.2f, static (pose, t) =>
    {
        float amount = Plateau(t, 0, .2f, .9f, 1.2f);
        pose.Rotate(Body, x: -14 * amount, z: 16 * SineWave(t, 1.7f) * amount);
    });

    static readonly Clip emerging = Clip.Once("PopUp", seconds: 1, static (pose, t) =>
    {
        Float(pose, t, InterpolateKeys(t, (0, HiddenDepth), (.5f, FloatDepth + .7f), (.75f, FloatDepth - .15f), (1, FloatDepth)));
        pose.RotatePair(Arms, z: 60 * Peak(t, .1f, .4f, 1));
    }) with { Events = [(.7f, "Up")] };

    static readonly Clip diving = Clip.Once("Dive", seconds: 1, static (pose, t) =>
    {
        Float(pose, t, InterpolateKeys(t, (0, FloatDepth), (.25f, FloatDepth + .4f), (1, HiddenDepth)));
        pose.Rotate(Root, x: 70 * Rise(t, .1f, .7f));
    });

    static readonly Clip wavingAfloat = Clip.Once("Wave", seconds: 2, static (pose, t) =>
    {
        SwimmingClips.SwimmingWave.Apply(pose, t);
        // The shoulders rise out of the water, so that the waving hand is visible.
        pose.Move(Root, y: FloatDepth + .7f * Plateau(t, start: 0, full: .3f, fade: 1.5f, end: 2));
    });

    static readonly Clip floating =
        Clip.Loop("Afloat", seconds: 3.2f, static (pose, t) => Float(pose, t, FloatDepth + .1f * SineWave(t, .625f)));

    static readonly Clip waitingUnderWater = Clip.Loop("Below", seconds: 1, static (pose, _) => pose.Move(Root, y: HiddenDepth));

    static readonly Clip lookingAround = Clip.Once("LookAround", seconds: 3.4f, static (pose, t) =>
        pose.Rotate(Head, y: InterpolateKeys(t, (.8f, 0), (1.3f, 38), (2.1f, 38), (2.6f, -34), (3.1f, -34), (3.4f, 0))));

    static readonly Clip jumpingOutOfWater = Clip.Once("Jump", FishJumpSeconds, static (pose, t) =>
    {
        float progress = t / FishJumpSeconds;
        pose.Move(Root, y: -1.5f + 5.4f * Arc(progress), z: -2 + 4 * progress);
        pose.Rotate(Root, x: -70 + 140 * progress);
        pose.Rotate(Tail, y: 30 * SineWave(t, 6));
    });

    static readonly Clip fishUnderWater = Clip.Loop("Below", seconds: 1, static (pose, _) => pose.Move(Root, y: -3));

    static readonly Clip swallowing = Clip.Once("Swallowing", seconds: .5f, static (pose, t) =>
    {
        pose.Rotate(Lid, x: -95 * Plateau(t, 0, .08f, .22f, .32f));
        pose.Squash(Joint.Body, -.14f * Arc(t, 0, .3f) + .2f * Arc(t, .28f, .5f));
    });

    /// <summary>Animator controller of the fisherman. <see cref="BoatAndFisherman"/> refers to its states by name.</summary>
    static readonly AnimatorController fishermanStates = AnimalControllers.Person.With("Fisherman",
        WhenTriggered("CastOff", FishingClips.Casting, name: "CastOff"),
        OnRequest(FishingClips.Waiting, name: "Fishing"),
        OnRequest(FishingClips.Whistling, name: "Idle_Whistling"),
        OnRequest(FishingClips.Struggling, name: "HasBite"),
        WhenTriggered("PullEmpty", FishingClips.PullingEmpty, name: "PullsEmpty"),
        // This animation is faster, so that it has ended when the fisherman's voice reacts to the catch.
        WhenTriggered("PullCatch", FishingClips.PullingCatch, name: "PullCatch") with { Speed = 1.3f },
        OnRequest(FishingClips.Delighted, name: "Satisfied"),
        OnRequest(FishingClips.Puzzled, name: "Surprised"),
        OnRequest(FishingClips.Disgusted, name: "Disgusted"),
        WhenTriggered("Fart", ReactionClips.Farting.Seated(), name: "Fart"),
        While("isSitting", FishingClips.Resting, name: "Idle"));

    static readonly AnimatorTransition[] fishermanTransitions =
    [
        new("Casting", From: "CastOff", To: "Fishing") { WaitsForClipEnd = true },
        new("Whistling", From: "Fishing", To: "Idle_Whistling") { Trigger = "Whistle" },
        new("Biting", From: "Fishing", To: "HasBite") { Trigger = "Bite" },
        new("Biting at a tune", From: "Idle_Whistling", To: "HasBite") { Trigger = "Bite" },
        new("Waiting again", From: "Idle_Whistling", To: "Fishing") { WaitsForClipEnd = true },
        new("Glad", From: "PullCatch", To: "Satisfied") { WaitsForClipEnd = true, Condition = "satisfied" },
        new("Puzzled", From: "PullCatch", To: "Surprised") { WaitsForClipEnd = true, Condition = "surprised" },
        new("Sick", From: "PullCatch", To: "Disgusted") { WaitsForClipEnd = true, Condition = "disgusted" },
    ];

    /// <summary>Additive animation layer for the fisherman's gestures, blended on top of his current animation.</summary>
    static readonly AnimatorLayer fishermanGestures =
        new("Start", WhenTriggered("Surprise", starting), WhenTriggered("WaveRod", wavingRod)) { IsAdditive = true };

    public static readonly AnimatorController Fisherman =
        fishermanStates.WithTransitions(fishermanTransitions).With(fishermanGestures);

    public static readonly AnimatorController Diver = new AnimatorController("Diver")
        .With(new AnimatorLayer("All",
            WhenTriggered("PopUp", emerging, name: "PopUp") with { BlendSeconds = 0, HoldSeconds = Forever },
            WhenTriggered("Dive", diving, name: "Dive") with { HoldSeconds = Forever },
            WhenTriggered("Wave", wavingAfloat, name: "Wave"),
            OnRequest(floating, name: "Afloat"),
            Else(waitingUnderWater, name: "Below") with { BlendSeconds = 0 })
        {
            Transitions =
            [
                new("Up", From: "PopUp", To: "Afloat") { WaitsForClipEnd = true },
                new("Waved", From: "Wave", To: "Afloat") { WaitsForClipEnd = true },
                new("Down", From: "Dive", To: "Below") { WaitsForClipEnd = true, BlendSeconds = 0 },
            ],
        })
        .With(new AnimatorLayer("Head", WhenTriggered("LookAround", lookingAround)) { IsAdditive = true });

    public static readonly AnimatorController JumpingFish = new AnimatorController("Jumping fish").With(
        new AnimatorLayer("All",
            WhenTriggered("Jump", jumpingOutOfWater) with { BlendSeconds = 0, HoldSeconds = Forever },
            Else(fishUnderWater) with { BlendSeconds = 0 }));

    public static readonly AnimatorController Bin = new AnimatorController("Fisherman's bin").With(
        new AnimatorLayer("All",
            WhenTriggered("Swallow", swallowing),
            WhenTriggered("Shake", ObjectClips.Shake),
            Else(ObjectClips.Resting)));

    static void Float(Pose pose, float t, float height)
    {
        SwimmingClips.Treading.Apply(pose, t);
        pose.Move(Root, y: height);
    }
}
