using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.SummerAdventure;

/// <summary>Animations of the animals in hide-and-seek, for peeping out and being found. They suit bipeds and quadrupeds.</summary>
static class HiderAnimators
{
    public static readonly int Hide = Animator.Hash("Hide");
    public static readonly int Reveal = Animator.Hash("Reveal");

    /// <summary>
    /// Number of phase-shifted variants of the peeping animation, so that hidden animals do not all peep out at the same time.
    /// </summary>
    const int PhaseCount = 4;

    /// <summary>Duration of the looping peep animation, in seconds.</summary>
    const float PeepDuration = 5.2f;

    static readonly Clip revealing = Clip.Once("Reveal", seconds: 1.1f, static (pose, t) =>
    {
        const float TakeOffTime = .16f, LandingTime = .62f;
        float crouch = InterpolateKeys(t, (0, 1), (.1f, 1.2f), (.2f, 0));
        float jump = Arc(t, TakeOffTime, LandingTime);
        float cheer = InterpolateKeys(t, (.1f, 0), (.28f, 1.1f), (.4f, 1), (.85f, 1), (1.1f, 0));

        pose.Squash(Root, .3f * crouch - .12f * jump + .24f * DampedOscillation(t - LandingTime, frequency: 3, damping: 9));
        pose.Move(Root, y: .9f * jump);
        pose.Rotate(Hips, x: -14 * jump);
        pose.RotatePair(Arms, x: -12 * cheer, z: 108 * cheer + 12 * SineWave(t, 3) * cheer);
        pose.RotatePair(Forelegs, x: -44 * jump);
        pose.RotatePair(Hindlegs, x: 26 * jump);
        pose.RotatePair(Legs, z: 14 * jump);
        pose.Rotate(Head, x: -10 * cheer, z: 8 * SineWave(t, 2) * cheer);
        pose.Rotate(Jaw, x: 20 * cheer);
        pose.RotatePair(Ears, z: 16 * DampedOscillation(t - LandingTime, frequency: 3, damping: 7));
        pose.Face = t < 1 ? Face.Excited : null;
    });

    static readonly AnimatorController[] bipedControllers = CreateControllers(FigureControllers.Figure);
    static readonly AnimatorController[] quadrupedControllers = CreateControllers(FigureControllers.Quadruped);

    /// <summary>
    /// Returns the animator controller for a hiding animal. Animals with consecutive indices peep out at different times.
    /// </summary>
    /// <param name="index">Index of the animal in its clearing.</param>
    public static AnimatorController GetController(SceneObject animal, int index)
    {
        bool isBiped = animal.Require<RiggedModelRenderer>().RiggedModel.HasJoint(ElbowRight);
        return (isBiped ? bipedControllers : quadrupedControllers)[index % PhaseCount];
    }

    static AnimatorController[] CreateControllers(AnimatorController controller) =>
        [.. Enumerable.Range(0, PhaseCount).Select(phase => AddHiding(controller, phase))];

    static AnimatorController AddHiding(AnimatorController controller, int phase) => controller.With(
        $"{controller.Name} who hides ({phase + 1})",
        WhenTriggered("Reveal", revealing) with { BlendSeconds = .05f },
        WhenTriggered("Hide", CreatePeeping(startTime: phase * PeepDuration / PhaseCount)) with
        {
            ExitCondition = "IsIdle | IsDragged",
            BlendSeconds = .2f,
        });

    // Creates the animation clip in which the animal crouches with trembling ears, and then looks over its cover to both sides.
    static Clip CreatePeeping(float startTime) => Clip.Loop("Hide", PeepDuration, (pose, time) =>
    {
        float t = (time + startTime) % PeepDuration;
        float peep = InterpolateKeys(t, (3.1f, 0), (3.4f, 1.1f), (3.55f, 1), (4.5f, 1), (4.65f, -.15f), (4.85f, 0));
        float look = InterpolateKeys(t, (3.5f, 0), (3.7f, 1), (4, 1), (4.15f, -1), (4.45f, -1), (4.6f, 0));
        float crouch = 1 - peep;
        float earTremble = 9 * SineWave(t, 4) * Plateau(t, .8f, .9f, 1.3f, 1.5f);
        float tailWag = 16 * SineWave(t, 2) * Plateau(t, 1.8f, 2, 2.6f, 2.8f);

        pose.Squash(Root, .26f * crouch);
        pose.Rotate(Head, x: 4 * crouch, y: 24 * look, z: 5 * SineWave(t, 1 / PeepDuration) * crouch);
        pose.RotatePair(Ears, z: earTremble + 8 * peep);
        pose.Rotate(Tail, y: tailWag);
        pose.RotatePair(Arms, x: -30, z: 10);
    });
}
