using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.Farm;

/// <summary>Animator controllers for the farm's bath scene: the animals, the bucket and the soap bubbles.</summary>
static class BathAnimators
{
    // Animation clip of an animal that bathes in the mud. It sinks in, rolls from side to side with kicking legs, and comes up again.
    static readonly Clip wallowing = Clip.Once("Wallowing", seconds: 1.1f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.15f, 1), (.85f, 1), (1.1f, 0));
        float roll = SineWave(t, 1.9f) * amount;
        pose.Squash(Root, .22f * amount);
        pose.Rotate(Hips, z: 38 * roll);
        KickLegs(pose, t, amount);
        pose.RotatePair(Arms, z: 60 * amount + 30 * roll);
        pose.Rotate(Head, x: -20 * amount, z: -14 * roll);
        pose.Rotate(Jaw, x: 20 * amount);
        pose.CloseEyes(amount);
    });

    static readonly Clip upright = Clip.Loop("Upright", seconds: 1, (_, _) => { });

    // Animation clip of the bucket that pours water. The rim stays above the animal while the bottom swings up.
    static readonly Clip pouring = Clip.Once("Pour", seconds: 1.7f, (pose, t) =>
    {
        float tip = InterpolateKeys(t, (0, 0), (.08f, -.1f), (.3f, 1), (1.45f, 1.15f), (1.7f, .6f));
        pose.Rotate(Joint.Body, z: 115 * tip + 4 * SineWave(t, 5) * tip);
        pose.Move(Joint.Body, x: .5f * tip, y: -.2f * tip);
    }) with { Events = [(1.6f, BathTimeBucket.PourComplete)] };

    static readonly Clip wobbling = Clip.Loop("Bubble_Wobble", seconds: 2, (pose, t) => pose.Squash(Root, .08f * SineWave(t, 1)));

    static readonly Clip sloshing = Clip.Once("Sloshing", seconds: .8f, (pose, t) =>
    {
        pose.Rotate(Joint.Body, z: 16 * DampedOscillation(t));
        pose.Squash(Root, .15f * DampedOscillation(t, frequency: 5));
    });

    public static readonly AnimatorController Bucket = new AnimatorController("Bucket").With(new AnimatorLayer("All",
        WhenTriggered("Pour", pouring) with { BlendSeconds = .05f },
        WhenTriggered("OnTap", sloshing) with { BlendSeconds = .03f },
        WhenTriggered("Reset", Clip.Once("Reset", seconds: .1f, (_, _) => { })),
        Else(upright, name: "Drag")));

    public static readonly AnimatorController Bubble = new AnimatorController("Bubble") { Triggers = ["Pop"] }
        .With(new AnimatorLayer("All", Else(wobbling) with { SpeedParameter = "wobbleSpeed" }));

    /// <summary>Creates the animator controller for an animal in the bath scene, using the jump timing of its species.</summary>
    /// <param name="landing">Id of the sound effect for landing after a hop, or null for none.</param>
    public static AnimatorController CreateController(SteeredAnimal animal, string? landing)
    {
        var diving = FarmClips.CreateJumpClip(animal.Dive);
        var hopping = FarmClips.CreateJumpClip(animal.Hop);
        if (landing is not null) hopping = hopping with { Events = [(animal.Hop.Duration, FarmAnimEvents.Effect, landing)] };
        return AnimalControllers.Animal.With("Bather",
            WhenTriggered("DoJump1", diving) with { BlendSeconds = .04f },
            WhenTriggered("DoJump2", hopping, name: "Hopping") with { BlendSeconds = .04f },
            WhenTriggered("DoTap1", wallowing.WithCall()),
            WhenTriggered("DoTap2", AnimalMoodClips.Giggling.WithCall()),
            WhenTriggered("DoTap3", OutingClips.Shaking.WithCall()),
            WhenTriggered("DoFancy", AnimalClips.Dancing));
    }

    static void KickLegs(Pose pose, float t, float amount)
    {
        pose.RotatePair(Forelegs, x: -40 * amount + 25 * SineWave(t, 6) * amount, z: 25 * amount);
        pose.RotatePair(Hindlegs, x: 40 * amount, z: 25 * amount);
    }
}
