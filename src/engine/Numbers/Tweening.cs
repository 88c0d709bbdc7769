namespace Toybox;

/// <summary>
/// Creates tweens for values of any type, and controls existing tweens by target or tag. For transforms, see <see cref="TransformTweens"/>.
/// </summary>
public static class Tweening
{
    /// <summary>Creates a tween from one value to another. It ends when its owner is destroyed.</summary>
    public static Tweener FromTo(object owner, float from, float to, float seconds, Action<float> set) =>
        FromTo(owner, from, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener FromTo(object owner, Vector2 from, Vector2 to, float seconds, Action<Vector2> set) =>
        FromTo(owner, from, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener FromTo(object owner, Vector3 from, Vector3 to, float seconds, Action<Vector3> set) =>
        FromTo(owner, from, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener FromTo(object owner, Colour from, Colour to, float seconds, Action<Colour> set) =>
        FromTo(owner, from, to, seconds, set, Blend.Lerp);

    /// <summary>Creates a tween between two values of any type.</summary>
    /// <param name="blend">Interpolates between two values. The progress can be less than 0 or more than 1.</param>
    public static Tweener FromTo<T>(object owner, T from, T to, float seconds, Action<T> set, Func<T, T, float, T> blend) =>
        To(owner, () => from, to, seconds, set, blend);

    /// <summary>Creates a tween from the current value, which <paramref name="get"/> returns when the tween starts.</summary>
    public static Tweener To(object owner, Func<float> get, float to, float seconds, Action<float> set) =>
        To(owner, get, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener To(object owner, Func<Vector2> get, Vector2 to, float seconds, Action<Vector2> set) =>
        To(owner, get, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener To(object owner, Func<Vector3> get, Vector3 to, float seconds, Action<Vector3> set) =>
        To(owner, get, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener To(object owner, Func<Colour> get, Colour to, float seconds, Action<Colour> set) =>
        To(owner, get, to, seconds, set, Blend.Lerp);

    /// <summary>Creates a tween of any type from the current value, which <paramref name="get"/> returns when the tween starts.</summary>
    /// <inheritdoc cref="FromTo{T}"/>
    public static Tweener To<T>(object owner, Func<T> get, T to, float seconds, Action<T> set, Func<T, T, float, T> blend) =>
        new ValueTweener<object, T>(owner, seconds, _ => get(), (_, value) => set(value),
            (from, progress) => progress == 1 ? to : blend(from, to, progress));

    /// <summary>
    /// Calls <paramref name="onProgress"/> once per frame with the progress, from 0 (immediately) to exactly 1, and then <paramref
    /// name="onComplete"/>. If the duration is 0, both are called immediately.
    /// </summary>
    public static Tweener OverTime(object owner, float seconds, Action<float> onProgress, Action? onComplete = null)
    {
        var tween = new ValueTweener<object, float>(owner, seconds,
            get: static _ => 0, set: (_, progress) => onProgress(progress), course: static (_, progress) => progress, Ease.Linear)
            .WhenDone(onComplete);
        if (seconds > 0) tween.AdvanceTo(0);
        else tween.CompleteNow();
        return tween;
    }

    /// <summary>Creates an empty tween sequence. It ends when its owner is destroyed.</summary>
    public static TweenSequence Sequence(object owner) => new(owner);

    /// <summary>
    /// Kills all tweens with a given target or tag, at their current values. The target of a transform tween is the
    /// <see cref="Transform"/>. Tweens in a sequence continue, unless the sequence itself matches.
    /// </summary>
    public static void Kill(object targetOrTag) => Tweens.ForEachMatching(targetOrTag, static tween => tween.Kill());

    /// <summary>Completes all tweens with a given target or tag immediately, at their end values.</summary>
    public static void CompleteNow(object targetOrTag) => Tweens.ForEachMatching(targetOrTag, static tween => tween.CompleteNow());

    /// <summary>Pauses all tweens with a given target or tag.</summary>
    public static void Pause(object targetOrTag) => Tweens.ForEachMatching(targetOrTag, static tween => tween.IsPaused = true);

    public static void Resume(object targetOrTag) => Tweens.ForEachMatching(targetOrTag, static tween => tween.IsPaused = false);
}
