namespace Toybox;

/// <summary>Tween that computes each value from the start value and the progress.</summary>
/// <param name="course">Returns the value for a start value and the progress, from 0 to 1.</param>
sealed class ValueTweener<TTarget, T>(TTarget target, float seconds, Func<TTarget, T> get, Action<TTarget, T> set, Func<T, float, T> course,
    Ease? ease = null) : Tweener(target, seconds, ease) where TTarget : class
{
    T startValue = default!;

    internal override void CaptureStart() => startValue = get(target);

    internal override void ApplyProgress(float progress) => set(target, course(startValue, progress));
}
