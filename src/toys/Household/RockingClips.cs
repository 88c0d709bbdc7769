using Toybox.Toys.Motion;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Toybox.Toys.Household;

using static Joint;
using static JointPair;

/// <summary>Animation clips and animator controllers for riding a rocking horse.</summary>
public static class RockingClips
{
    const float SwingSeconds = 1.4f;

    /// <summary>Looped idle animation of a rider sitting astride a rocking horse, with both hands on the grips.</summary>
    public static readonly Clip Riding = Clip.Loop("Rocking-Idling", seconds: 4, (pose, t) =>
    {
        FigureClips.Idling.Evaluate(pose, t);
        Lean(pose, 0);
    }) with { LeavesHeadFree = true };

    /// <summary>Pose of a rider while the rocking horse is tilted forward.</summary>
    public static readonly Clip LeaningForward = Clip.Loop("Leaning-Forward", seconds: 1, (pose, _) => Lean(pose, 1));

    /// <summary>Pose of a rider while the rocking horse is tilted back.</summary>
    public static readonly Clip LeaningBack = Clip.Loop("Leaning-Back", seconds: 1, (pose, _) => Lean(pose, -1));

    /// <summary>Animation of a rider on a rocking horse that tilts forward first, and then rocks less and less.</summary>
    public static readonly Clip Forward = CreateSwing("Rocking-Forward", Lean, direction: 1);

    /// <summary>Animation of a rider on a rocking horse that tilts back first, and then rocks less and less.</summary>
    public static readonly Clip Back = CreateSwing("Rocking-Back", Lean, direction: -1);

    /// <summary>
    /// Animator controller of a figure on a rocking horse. Adds the triggers "RockingHorseForward" and "RockingHorseBackwards".
    /// </summary>
    public static readonly AnimatorController Rider = AddSwings(FigureControllers.Figure, "Rider", Forward, Back);

    /// <summary>
    /// Animator controller of a four-legged animal sitting on its haunches on a rocking horse. Has the same triggers as
    /// <see cref="Rider"/>.
    /// </summary>
    public static readonly AnimatorController QuadrupedRider = AddSwings(FigureControllers.Quadruped, "Four-legged rider",
        CreateSwing("Rocking-Forward", LeanQuadruped, direction: 1), CreateSwing("Rocking-Back", LeanQuadruped, direction: -1));

    static AnimatorController AddSwings(AnimatorController controller, string name, Clip forward, Clip back) => controller.With(name,
        WhenTriggered("RockingHorseForward", forward, name: "Rocking-Horse-Forward"),
        WhenTriggered("RockingHorseBackwards", back, name: "Rocking-Horse-Back"));

    /// <summary>Creates the animation of a rider on a rocking horse that rocks less and less.</summary>
    /// <param name="lean">Poses the rider. The second argument is the tilt of the horse, from -1 (back) to 1 (forward).</param>
    /// <param name="direction">Direction of the first swing: 1 for forward, -1 for back.</param>
    static Clip CreateSwing(string name, Action<Pose, float> lean, float direction) => Clip.Once(name, SwingSeconds, (pose, t) =>
    {
        float tilt = InterpolateKeys(t, (0, 0), (.3f, 1), (.7f, -.8f), (1.05f, .4f), (SwingSeconds, 0));
        lean(pose, direction * tilt);
    });

    static void LeanQuadruped(Pose pose, float forward)
    {
        AnimalTricks.Sitting.Evaluate(pose, 0);
        pose.Rotate(Hips, x: 14 * forward);
        pose.Rotate(Head, x: -18 * forward);
        pose.RotatePair(Forelegs, x: -16 * forward);
        pose.RotatePair(Hindlegs, x: -16 * forward);
        pose.RotatePair(Ears, x: 24 * forward);
        pose.Rotate(Tail, x: 30 * forward);
    }

    static void Lean(Pose pose, float forward)
    {
        pose.ResetJoints(ArmLeft, ArmRight, ElbowLeft, ElbowRight, LegLeft, LegRight);
        pose.SittingAmount = 1;
        pose.RotatePair(Legs, x: -50 + 26 * forward, z: 34);
        pose.Rotate(Body, x: 4 + 16 * forward);
        pose.Rotate(Head, x: -8 * forward);
        pose.RotatePair(Arms, x: -62 - 10 * forward, y: -10);
        pose.RotatePair(Elbows, x: -22 - 20 * forward);
        if (MathF.Abs(forward) > .2f) pose.Face = forward > 0 ? Face.Excited : Face.Laughing;
    }
}
