namespace Toybox;

/// <summary>
/// Tween that only affects rendering: the transform is changed while the frame is drawn, and restored afterwards. Punches and shakes
/// therefore never change the final position, even if they overlap or other code moves the object.
/// </summary>
sealed class VisualTweener(VisualEffect effect, Transform target, float seconds, Action<Transform, float> applyChange)
    : Tweener(target, seconds, Ease.Linear)
{
    static readonly List<VisualTweener> runningTweens = [];
    static bool areChangesApplied;

    readonly Transform transform = target;
    readonly Action<Transform, float> applyChange = applyChange;
    readonly VisualEffect effect = effect;
    float progress;
    bool isRunning;
    AppliedChange change;

    /// <summary>Applies all visual tweens, which only affect rendering, before the frame is drawn.</summary>
    /// <returns>False if they are already applied.</returns>
    internal static bool TryApplyAll()
    {
        if (areChangesApplied) return false;
        runningTweens.RemoveAll(static tween => !tween.UpdateIsRunning());
        for (int i = 0; i < runningTweens.Count; i++) runningTweens[i].Apply(IsOverridden(i));
        areChangesApplied = true;
        return true;
    }

    /// <summary>Restores all transforms that visual tweens have changed for rendering. Called before the next frame.</summary>
    internal static void RevertAll()
    {
        if (!areChangesApplied) return;
        for (int i = runningTweens.Count - 1; i >= 0; i--) runningTweens[i].change.Revert(runningTweens[i].transform);
        areChangesApplied = false;
    }

    internal static void Reset()
    {
        runningTweens.Clear();
        areChangesApplied = false;
    }

    internal override void ApplyProgress(float progress)
    {
        this.progress = progress;
        if (isRunning) return;
        isRunning = true;
        runningTweens.Add(this);
    }

    // Whether a newer tween with the same effect replaces this one. Several such tweens together would throw the object off the screen.
    static bool IsOverridden(int index)
    {
        var tween = runningTweens[index];
        for (int i = index + 1; i < runningTweens.Count; i++)
        {
            if (runningTweens[i].transform == tween.transform && runningTweens[i].effect == tween.effect) return true;
        }
        return false;
    }

    bool UpdateIsRunning()
    {
        isRunning = IsAlive && Target.IsAlive();
        return isRunning;
    }

    void Apply(bool isOverridden)
    {
        var before = transform.Local;
        if (!isOverridden) applyChange(transform, progress);
        change = new(before, After: transform.Local);
    }
}
