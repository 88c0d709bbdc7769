namespace Toybox.Toys.Motion;

using static Toybox.Joint;

/// <summary>Extension methods that derive variants of animation clips.</summary>
public static class ClipVariants
{
    /// <summary>Returns a variant of the clip for a seated figure, without leg movements and jumps.</summary>
    public static Clip Seated(this Clip clip) => clip with
    {
        Name = "Sitting-" + clip.Name,
        Evaluate = (pose, t) =>
        {
            clip.Evaluate(pose, t);
            pose.ResetJoints(Root, Hips, LegLeft, LegRight, FootLeft, FootRight);
            FigureClips.Sit(pose, t);
        },
    };

    /// <summary>
    /// Returns a variant of the clip for a figure with its hands full: it keeps its arms around the object instead of moving them.
    /// </summary>
    public static Clip Holding(this Clip clip) => clip with
    {
        Name = clip.Name + "-Holding",
        Evaluate = (pose, t) =>
        {
            clip.Evaluate(pose, t);
            FigureClips.Embrace(pose, sway: 0);
        },
    };

    /// <summary>Returns a looping variant of the clip. The last pose should match the first.</summary>
    public static Clip Looped(this Clip clip) => clip with { Loops = true };

    /// <summary>Returns a variant of a looping clip that plays only once.</summary>
    public static Clip Once(this Clip clip) => clip with { Loops = false };
}
