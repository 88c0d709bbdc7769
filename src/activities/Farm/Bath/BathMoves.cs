using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.Farm;

/// <summary>Animations of the bathing animals, the bucket and the soap bubbles.</summary>
static class BathMoves
{
    // Animation of an animal in the mud. It sinks in, rolls from side to side with kicking legs, and comes up again.
    static readonly Clip wallowing = Clip.Once("Wallowing", 1.1f, (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .15f, 1, .85f, 1, 1.1f, 0);
        float roll = Swing(t, 1.9f) * amount;
        pose.Squash(Root, .22f * amount);
        pose.Turn(Hips, z: 38 * roll);
        pose.TurnBoth(ForelegRight, x: -40 * amount + 25 * Swing(t, 6) * amount, z: 25 * amount);
        pose.TurnBoth(HindlegRight, x: 40 * amount, z: 25 * amount);
        pose.TurnBoth(ArmRight, z: 60 * amount + 30 * roll);
        pose.Turn(Head, x: -20 * amount, z: -14 * roll);
        pose.Turn(Jaw, x: 20 * amount);
        AnimalClips.Shut(pose, amount);
    });

    static readonly Clip upright = Clip.Loop("Upright", 1, (_, _) => { });

    // Animation of the bucket while it pours. The rim stays above the animal while the bottom swings up.
    static readonly Clip pouring = Clip.Once("Pour", 1.7f, (pose, t) =>
    {
        float tip = Keys(t, 0, 0, .08f, -.1f, .3f, 1, 1.45f, 1.15f, 1.7f, .6f);
        pose.Turn(Joint.Body, z: 115 * tip + 4 * Swing(t, 5) * tip);
        pose.Move(Joint.Body, x: .5f * tip, y: -.2f * tip);
    }) with { Events = [(1.6f, BathTimeBucket.PourComplete)] };

    static readonly Clip sloshing = Clip.Once("Sloshing", .8f, (pose, t) =>
    {
        pose.Turn(Joint.Body, z: 16 * Settle(t));
        pose.Squash(Root, .15f * Settle(t, beats: 5));
    });

    public static readonly AnimatorController Bucket = new AnimatorController("Bucket").With(new AnimatorLayer("All",
        On("Pour", pouring) with { BlendSeconds = .05f },
        On("OnTap", sloshing) with { BlendSeconds = .03f },
        On("Reset", Clip.Once("Reset", .1f, (_, _) => { })),
        Else(upright, called: "Drag")));

    public static readonly AnimatorController Bubble = new AnimatorController("Bubble") { Triggers = ["Pop"] }.With(new AnimatorLayer("All",
        Else(Clip.Loop("Bubble_Wobble", 2, (pose, t) => pose.Squash(Root, .08f * Swing(t, 1)))) with { SpeedParameter = "wobbleSpeed" }));

    /// <summary>Creates the animator controller for an animal, with the jump timing of its species.</summary>
    /// <param name="landing">Id of the sound effect when the animal lands after a hop, or null for none.</param>
    public static AnimatorController CreateController(SteeredAnimal animal, string? landing) => AnimalMoves.Animal.With("Bather",
        On("DoJump1", FarmClips.Leaping(animal.Dive)) with { BlendSeconds = .04f },
        On("DoJump2", FarmClips.Leaping(animal.Hop) with
        {
            Events = landing is null ? [] : [(animal.Hop.Seconds, FarmAnimEvents.Effect, landing)],
        }, called: "Hopping") with { BlendSeconds = .04f },
        On("DoTap1", wallowing.WithCall()),
        On("DoTap2", AnimalTricks.Giggling.WithCall()),
        On("DoTap3", OutingClips.Shaking.WithCall()),
        On("DoFancy", AnimalClips.Dancing));
}
