using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for seated figures.</summary>
public static class SeatedClips
{
    /// <summary>Duration of one full swing back and forth in <see cref="Swinging"/>, in seconds.</summary>
    const float SwingSeconds = 2.4f;

    public static readonly Clip Sitting = Clip.Loop("Sitting-Idling", seconds: 4, (pose, t) =>
    {
        FigureClips.Idling.Evaluate(pose, t);
        FigureClips.Sit(pose, t);
        pose.RotatePair(Arms, x: -22, z: -8);
        pose.RotatePair(Elbows, x: -18);
    }) with { LeavesHeadFree = true };

    public static readonly Clip SittingHolding = Clip.Loop("Sitting-Holding", seconds: 4, (pose, t) =>
    {
        FigureClips.Idling.Evaluate(pose, t);
        FigureClips.Sit(pose, t);
        FigureClips.Embrace(pose, SineWave(t, .5f));
    }) with { LeavesHeadFree = true };

    /// <summary>Looped animation of a seated figure steering with both hands on a wheel or a bar.</summary>
    public static readonly Clip Steering = Clip.Loop("Sitting-Steering", seconds: 4, (pose, t) =>
    {
        FigureClips.Idling.Evaluate(pose, t);
        FigureClips.Sit(pose, t);
        float turn = 5 * SineWave(t, .5f);
        pose.Rotate(ArmRight, x: -62 + turn, y: -8);
        pose.Rotate(ArmLeft, x: -62 - turn, y: 8);
        pose.RotatePair(Elbows, x: -14, y: -14);
    });

    /// <summary>Looped animation of a figure on a swing, holding the ropes and pumping its legs.</summary>
    public static readonly Clip Swinging = Clip.Loop("Sitting-Swinging", SwingSeconds, (pose, t) =>
    {
        float pump = SineWave(t, 1 / SwingSeconds, phase: .2f);
        FigureClips.Sit(pose, t);
        pose.Rotate(Body, x: -12 * pump);
        pose.RotatePair(Legs, x: 12 - 26 * pump);
        pose.RotatePair(Arms, x: -16, z: 140);
        pose.RotatePair(Elbows, z: 18);
        pose.Rotate(Head, x: 10 * pump);
        pose.Face = Face.Excited;
    });

    public static readonly Clip SittingWaving = WavingClips.Waving.Seated();
    public static readonly Clip SittingLaughing = ReactionClips.Laughing.Seated();
    public static readonly Clip SittingCelebrating = ReactionClips.Celebrating.Seated();
    public static readonly Clip SittingFretting = ReactionClips.Fretting.Seated();
    public static readonly Clip SittingEating = FigureHandClips.Eating.Seated();
    public static readonly Clip SittingPlayingGuitar = FigureHandClips.PlayingGuitar.Seated();
}
