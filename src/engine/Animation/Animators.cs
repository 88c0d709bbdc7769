namespace Toybox;

/// <summary>Updates all enabled animators once per step.</summary>
public static class Animators
{
    static readonly List<Animator?> animators = [];
    static int activeCount;

    /// <summary>Number of steps so far. Animators use it to compare when parameters have changed.</summary>
    internal static int Frame { get; private set; }

    internal static void Add(Animator animator)
    {
        animator.Slot = animators.Count;
        animators.Add(animator);
        activeCount++;
    }

    internal static void Remove(Animator animator)
    {
        // Leaves a gap, because the list may be in the middle of an iteration.
        animators[animator.Slot] = null;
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
        Animator.ForgetWarnings();
    }

    static void RemoveGaps()
    {
        int slot = 0;
        for (int i = 0; i < animators.Count; i++)
        {
            if (animators[i] is not { } animator) continue;
            animator.Slot = slot;
            animators[slot] = animator;
            slot++;
        }
        animators.RemoveRange(slot, animators.Count - slot);
    }
}
