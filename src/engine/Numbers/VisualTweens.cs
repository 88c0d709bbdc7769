namespace Toybox;

/// <summary>Applies all running <see cref="VisualTweener"/>s while a frame is drawn.</summary>
static class VisualTweens
{
    // In the order in which they are applied.
    static readonly List<VisualTweener> running = [];
    static bool areApplied;

    public static void Add(VisualTweener tween)
    {
        int index = running.FindIndex(tween.MustPrecede);
        running.Insert(index < 0 ? running.Count : index, tween);
    }

    /// <summary>Applies all punches and shakes to their transforms. Called before the frame is drawn.</summary>
    /// <returns>False if they are already applied.</returns>
    public static bool TryApplyAll()
    {
        if (areApplied) return false;
        running.RemoveAll(static tween => !tween.IsRunning);
        for (int i = 0; i < running.Count; i++) running[i].Apply(IsOverridden(i));
        areApplied = true;
        return true;
    }

    /// <summary>Restores all changed transforms, in reverse order. Called before the next frame.</summary>
    public static void RevertAll()
    {
        if (!areApplied) return;
        for (int i = running.Count - 1; i >= 0; i--) running[i].Revert();
        areApplied = false;
    }

    public static void Reset()
    {
        running.Clear();
        areApplied = false;
    }

    // Whether a newer tween with the same effect replaces this one. Several such tweens together would throw the object off the screen.
    static bool IsOverridden(int index)
    {
        var tween = running[index];
        for (int i = index + 1; i < running.Count; i++)
            if (tween.IsReplacedBy(running[i])) return true;
        return false;
    }
}
