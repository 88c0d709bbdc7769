namespace Toybox;

/// <summary>A glide whose every value follows from where it started.</summary>
/// <param name="course">The value for a start and a share of the way.</param>
sealed class Course<TTarget, T>(TTarget target, float seconds, Func<TTarget, T> get, Action<TTarget, T> set, Func<T, float, T> course, Ease? ease = null)
    : Glide(target, seconds, ease) where TTarget : class
{
    T from = default!;

    private protected override void Begin() => from = get(target);

    private protected override void Show(float share) => set(target, course(from, share));
}
