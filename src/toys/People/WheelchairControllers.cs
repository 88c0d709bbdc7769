namespace Toybox.Toys.People;

using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

/// <summary>Animator controllers for figures in a wheelchair. They stay seated in all animations, and roll instead of walking.</summary>
public static class WheelchairControllers
{
    static readonly Joint[] legJoints = [Hips, LegLeft, LegRight, FootLeft, FootRight];

    /// <summary>Animation clip of a figure that pushes both wheels of its wheelchair, then reaches back for the next push.</summary>
    static readonly Clip rolling = Clip.Loop("Rolling", seconds: 1, (pose, t) =>
    {
        float push = InterpolateKeys(t, (0, -1), (.12f, -1.06f), (.5f, 1), (.62f, 1.05f), (1, -1));
        pose.RotatePair(Arms, x: -10 - 30 * push, z: 4);
        pose.RotatePair(Elbows, x: -34 + 16 * push);
        pose.Rotate(Body, x: 5 + 6 * push);
        pose.Rotate(Head, x: -4 - 4 * push);
    }) with { Gait = new(SeatedClips.Sitting) };

    static readonly Clip seatedRolling = SeatClip(rolling);

    public static readonly AnimatorController Figure = FigureControllers.Figure.WithClips("Figure in a wheelchair",
        state => state.Clip == WalkingClips.Walking ? seatedRolling : SeatClip(state.Clip));

    /// <summary>
    /// Returns a seated variant of an animation clip for a figure in a wheelchair. Only the upper body moves. The legs stay on the
    /// footrest.
    /// </summary>
    static Clip SeatClip(Clip clip) => clip with
    {
        Evaluate = (pose, t) => PoseSeated(clip, pose, t),
        Gait = clip.Gait is { } gait ? SeatGait(gait) : null,
        SwingsWhenCarried = false,
    };

    static void PoseSeated(Clip clip, Pose pose, float t)
    {
        clip.Evaluate(pose, t);
        pose.ResetJoints(legJoints);
        FigureClips.Sit(pose, t);
    }

    /// <summary>Returns a seated variant of a gait for a figure in a wheelchair, which rolls instead of running.</summary>
    static Gait SeatGait(Gait gait) =>
        gait with { IdleClip = SeatClip(gait.IdleClip), FastClip = gait.FastClip is null ? null : seatedRolling };
}
