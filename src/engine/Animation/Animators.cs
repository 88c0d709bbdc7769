namespace Toybox;

/// <summary>Lets every animator write the pose of its joints.</summary>
public static class Animators
{
    static readonly List<Animator?> animators = [];
    static int count;

    /// <summary>Counts steps, so that animators can tell what came first.</summary>
    internal static int Frame { get; private set; }

    internal static void Add(Animator animator)
    {
        animator.Slot = animators.Count;
        animators.Add(animator);
        count++;
    }

    internal static void Remove(Animator animator)
    {
        // A gap: somebody may be walking along the list right now.
        animators[animator.Slot] = null;
        count--;
    }

    internal static void Step()
    {
        Frame++;
        if (animators.Count > 2 * count + 16) RemoveDestroyed();
        for (int i = 0; i < animators.Count; i++)
        {
            if (animators[i] is not { } animator) continue;
            using var scope = Scenes.Within(animator.Object.Scene);
            try { animator.Step(Time.Delta); }
            catch (Exception error) { Log.Exception(error, animator); }
        }
    }

    internal static void Reset()
    {
        animators.Clear();
        count = 0;
        Frame = 0;
        Animator.ForgetWarnings();
    }

    static void RemoveDestroyed()
    {
        int kept = 0;
        for (int i = 0; i < animators.Count; i++)
        {
            if (animators[i] is not { } animator) continue;
            animator.Slot = kept;
            animators[kept++] = animator;
        }
        animators.RemoveRange(kept, animators.Count - kept);
    }
}
