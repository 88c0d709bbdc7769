using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.Farm;

/// <summary>Animator controllers for the farm's bedtime scene: the sleepy animals, the sheep, the farmer and the brick tractor.</summary>
static class BedtimeAnimators
{
    static readonly Clip sinkingDeeper = Clip.Once("Sinking deeper", seconds: 2, (pose, t) =>
    {
        BedtimeClips.Sleeping.Evaluate(pose, t);
        pose.Squash(Joint.Body, .14f * InterpolateKeys(t, (0, 0), (.6f, -1), (1.3f, 1), (2, 0)));
    });

    static readonly Clip jumping = Clip.Once("Jumping", seconds: .9f, (pose, t) =>
    {
        pose.Move(Joint.Root, y: .9f * Arc(t, 0, .4f));
        pose.Squash(Joint.Root, .15f * DampedOscillation(t - .4f));
    });

    static readonly Clip tipping = Clip.Loop("Tipping", seconds: 1, (pose, t) =>
    {
        pose.Move(Joint.Scoop, y: .5f);
        pose.Rotate(Joint.Scoop, x: 25 + 10 * SineWave(t, 3));
    });

    public static readonly AnimatorController Sleeper =
        AnimalControllers.Animal.WithAliases("GoingToSleep = Sleep", "isAsleep = isSleeping");

    public static readonly AnimatorController Sheep = AnimalControllers.Animal.WithAliases("TapReaction = Call").With("Sheep",
        WhenTriggered("Leap", FarmClips.CreateJumpClip(FenceJump.Timing)),
        WhenTriggered("JumpVariation1", FarmClips.CreateJumpClip(FenceJump.Timing, spin: 360), name: "Spinning"),
        WhenTriggered("JumpVariation2", FarmClips.CreateJumpClip(FenceJump.Timing, flip: 360), name: "Flipping"));

    public static readonly AnimatorController PugDriver = AnimalControllers.Animal.WithAliases("Wave = Beg", "Laugh = Tap");

    public static readonly AnimatorController Farmer =
        AnimalControllers.Person.WithAliases("IsSleeping = isSleeping", "StartSleeping = Sleep")
            .With("Farmer", WhenTriggered("FallingAsleep", sinkingDeeper));

    public static readonly AnimatorController Tractor = new AnimatorController("Brick tractor")
        .With(new AnimatorLayer("Body",
            WhenTriggered("DoJump", jumping),
            Else(RideClips.Chugging)))
        .With(new AnimatorLayer("Scoop", While("IsTipping", tipping)) { IsAdditive = true });
}
