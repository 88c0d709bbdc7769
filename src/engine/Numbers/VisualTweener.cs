namespace Toybox;

/// <summary>
/// Render-only tween for punches, shakes and glides: it changes the transform while a frame is drawn, and restores it afterwards. The
/// object therefore never drifts, even if effects overlap or other code moves it.
/// </summary>
sealed class VisualTweener : Tweener
{
    readonly VisualEffect effect;
    readonly Transform transform;
    readonly Action<Transform, float> applyChange;
    float currentProgress;
    bool hasStarted;
    AppliedChange change;

    /// <summary>Creates and starts a render-only tween.</summary>
    /// <param name="applyChange">Changes the transform for a progress from 0 to 1.</param>
    public VisualTweener(VisualEffect effect, Transform target, float seconds, Action<Transform, float> applyChange)
        : base(target, seconds, Ease.Linear)
    {
        this.effect = effect;
        transform = target;
        this.applyChange = applyChange;
    }

    public bool IsRunning => IsAlive && Target.IsAlive();

    /// <summary>Whether a newer tween replaces this one. Glides add up instead, so that an object that moves on does not jump.</summary>
    public bool IsReplacedBy(VisualTweener newer) =>
        transform == newer.transform && effect == newer.effect && effect != VisualEffect.Glide;

    /// <summary>
    /// Whether this tween must be applied before an older one. A glide replaces the object's pose, so it precedes all older effects on the
    /// object and its children, which then change the gliding pose.
    /// </summary>
    public bool MustPrecede(VisualTweener older) =>
        effect == VisualEffect.Glide && (older.transform == transform || older.transform.IsDescendantOf(transform));

    /// <summary>Applies the tween to the transform before the frame is drawn.</summary>
    /// <param name="isOverridden">Whether a newer tween replaces this one, which then changes nothing.</param>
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
