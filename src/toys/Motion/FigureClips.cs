namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.HoldingArms;
using static Toybox.Curves;

/// <summary>Animation clips for characters on two legs, such as people, bears and penguins.</summary>
public static class FigureClips
{
    /// <summary>Name of the animation event for each footstep.</summary>
    public const string Step = "Step";

    public static readonly Clip Idling = Clip.Loop("Idling", seconds: 4, (pose, t) =>
    {
        float breath = SineWave(t, .5f);
        pose.Squash(Body, .012f * breath);
        pose.Rotate(Body, z: 1.2f * SineWave(t, .25f));
        pose.RotatePair(Arms, z: 1.5f * breath);
        pose.Rotate(Head, z: -2.5f * SineWave(t, .25f, phase: -.06f), x: 1.5f * breath);
    }) with { LeavesHeadFree = true };

    public static readonly Clip Holding = Clip.Loop("Holding", seconds: 4, (pose, t) =>
    {
        Idling.Evaluate(pose, t);
        Embrace(pose, SineWave(t, .5f));
    }) with { LeavesHeadFree = true };

    public static readonly Clip Sleeping = Clip.Loop("Sleeping", seconds: 4, (pose, t) =>
    {
        float breath = SineWave(t, .25f);

        pose.SittingAmount = 1.25f;
        pose.Rotate(Hips, x: -90);
        pose.Squash(Body, .03f * breath);

        pose.RotatePair(Legs, z: 5);
        pose.RotatePair(Arms, x: -26, z: 4);
        pose.RotatePair(Elbows, x: -16, z: -66);

        pose.Rotate(Head, x: 36 + breath, y: 8);
        pose.Face = Face.Sleeping;
    });

    public static IReadOnlyList<Clip> All => field ??=
    [
        Idling, Holding, WalkingClips.Walking, WalkingClips.WalkingHolding, WalkingClips.Running, HangingClips.Hanging,
        HangingClips.HangingHolding, HangingClips.Falling, JumpingClips.Landing, JumpingClips.StandingUp, JumpingClips.Hopping,
        JumpingClips.Jumping, SeatedClips.Steering, SeatedClips.Swinging, WavingClips.Waving, WavingClips.WavingLeft,
        WavingClips.WavingHolding, ReactionClips.Freaking, ReactionClips.Laughing, ReactionClips.Farting, ReactionClips.Celebrating,
        ReactionClips.Fretting, FigureHandClips.PickingUp, FigureHandClips.Eating, FigureHandClips.EatingHolding, FigureHandClips.Drinking,
        FigureHandClips.PlayingGuitar, Sleeping, SwimmingClips.Swimming, SwimmingClips.Treading, SeatedClips.Sitting,
        SeatedClips.SittingHolding, SeatedClips.SittingWaving, SeatedClips.SittingLaughing, SeatedClips.SittingCelebrating,
        SeatedClips.SittingFretting, SeatedClips.SittingEating, SeatedClips.SittingPlayingGuitar, SwimmingClips.SwimmingWave,
        SwimmingClips.SwimmingLaugh, SwimmingClips.SwimmingSplash, ReactionClips.FreakingHolding,
    ];

    /// <summary>Bends the legs of a seated figure.</summary>
    public static void Sit(Pose pose, float t)
    {
        pose.SittingAmount = 1;
        pose.RotatePair(Legs, x: -90, z: 5);
        pose.RotatePair(Feet, x: 4 + 5 * SineWave(t, .5f));
    }

    /// <summary>Wraps a figure's arms around an object in front of its belly.</summary>
    /// <param name="sway">Additional rotation of the arms, in degrees.</param>
    public static void Embrace(Pose pose, float sway)
    {
        pose.ResetJoints(ArmLeft, ArmRight, ElbowLeft, ElbowRight);
        pose.RotatePair(Arms, x: ArmPitch + sway, y: ArmYaw);
        pose.RotatePair(Elbows, x: ElbowPitch, y: ElbowYaw);
    }
}
