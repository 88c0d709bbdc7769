namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Makes further movements of those that there are.</summary>
public static class ClipVariants
{
    /// <summary>The same movement on a chair: the legs and the ground are taken out of it.</summary>
    public static Clip Seated(this Clip clip) => clip with
    {
        Name = "Sitting-" + clip.Name,
        Evaluate = (pose, t) =>
        {
            clip.Evaluate(pose, t);
            pose.Rest(Root, Hips, LegLeft, LegRight, FootLeft, FootRight);
            FigureClips.Sit(pose, t);
        },
    };

    /// <summary>Again and again, for a movement that ends as it begins.</summary>
    public static Clip Looped(this Clip clip) => clip with { Loops = true };

    /// <summary>Once through, for a movement that loops.</summary>
    public static Clip Once(this Clip clip) => clip with { Loops = false };
}
