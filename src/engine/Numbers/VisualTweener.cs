namespace Toybox;

/// <summary>
/// Tween that only affects rendering: the transform is changed while the frame is drawn, and restored afterwards. Punches and shakes
/// therefore never change the final position, even if they overlap or other code moves the object.
/// </summary>
sealed class VisualTweener : Tweener
{
    readonly VisualEffect effect;
    readonly Transform transform;
    readonly Action<Transform, float> applyChange;
    float currentProgress;
    bool hasStarted;
    AppliedChange change;

    /// <summary>Creates and starts a tween.</summary>
    /// <param name="applyChange">Changes the transform for a progress from 0 to 1.</param>
    public VisualTweener(VisualEffect effect, Transform target, float seconds, Action<Transform, float> applyChange)
        : base(target, seconds, Ease.Linear)
    {
        this.effect = effect;
        transform = target;
        this.applyChange = applyChange;
    }

    public bool IsRunning => IsAlive && Target.IsAlive();

    public bool HasSameEffect(VisualTweener other) => transform == other.transform && effect == other.effect;

    /// <summary>Changes the transform for rendering.</summary>
    /// <param name="isOverridden">Whether another tween replaces this one, which then changes nothing.</param>
    public void Apply(bool isOverridden)
    {
        var before = transform.Local;
        if (!isOverridden) applyChange(transform, currentProgress);
        change = new(before, After: transform.Local);
    }

    /// <summary>Restores the transform after the frame has been drawn.</summary>
    public void Revert() => change.Revert(transform);

    internal override void ApplyProgress(float progress)
    {
        currentProgress = progress;
        if (hasStarted) return;
        hasStarted = true;
        VisualTweens.Add(this);
    }
}
