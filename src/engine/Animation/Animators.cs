namespace Toybox;

/// <summary>Updates all enabled animators once per frame.</summary>
public static class Animators
{
    static readonly List<Animator?> animators = [];
    static int activeCount;

    /// <summary>Number of updates so far. Serves as the time stamp of parameter changes.</summary>
    internal static int Frame { get; private set; }

    internal static void Add(Animator animator)
    {
        animator.UpdateIndex = animators.Count;
        animators.Add(animator);
        activeCount++;
    }

    internal static void Remove(Animator animator)
    {
        // Leaves a gap in the list, since it may be in use by a loop.
        animators[animator.UpdateIndex] = null;
        activeCount--;
    }

    internal static void Step()
    {
        Frame++;
        if (animators.Count > 2 * activeCount + 16) RemoveGaps();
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
        activeCount = 0;
        Frame = 0;
        AnimatorLog.Reset();
    }

    static void RemoveGaps()
    {
        int slot = 0;
        for (int i = 0; i < animators.Count; i++)
        {
            if (animators[i] is not { } animator) continue;
            animator.UpdateIndex = slot;
            animators[slot] = animator;
            slot++;
        }
        animators.RemoveRange(slot, animators.Count - slot);
    }
}
