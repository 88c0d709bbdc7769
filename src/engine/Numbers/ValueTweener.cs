namespace Toybox;

/// <summary>A glide whose every value follows from where it started.</summary>
/// <param name="course">The value for a start and a share of the way.</param>
sealed class ValueTweener<TTarget, T>(TTarget target, float seconds, Func<TTarget, T> get, Action<TTarget, T> set, Func<T, float, T> course,
    Ease? ease = null) : Tweener(target, seconds, ease) where TTarget : class
{
    T from = default!;

    internal override void Begin() => from = get(target);

    internal override void Show(float share) => set(target, course(from, share));
}
