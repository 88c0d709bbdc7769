namespace Toybox;

/// <summary>
/// Starts glides of any value, and ends them by whom they move. Transforms have verbs of their own: see <see cref="TransformTweens"/>.
/// </summary>
public static class Tweening
{
    /// <summary>From one value to another. It ends with its owner.</summary>
    public static Tweener Value(object owner, float from, float to, float seconds, Action<float> set) =>
        Value(owner, from, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener Value(object owner, Vector2 from, Vector2 to, float seconds, Action<Vector2> set) =>
        Value(owner, from, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener Value(object owner, Vector3 from, Vector3 to, float seconds, Action<Vector3> set) =>
        Value(owner, from, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener Value(object owner, Colour from, Colour to, float seconds, Action<Colour> set) =>
        Value(owner, from, to, seconds, set, Blend.Lerp);

    /// <param name="blend">What lies between two values at a share of the way, which may go beyond 0 and 1.</param>
    public static Tweener Value<T>(object owner, T from, T to, float seconds, Action<T> set, Func<T, T, float, T> blend) =>
        To(owner, () => from, to, seconds, set, blend);

    /// <summary>From what it is when the glide sets out.</summary>
    public static Tweener To(object owner, Func<float> get, float to, float seconds, Action<float> set) =>
        To(owner, get, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener To(object owner, Func<Vector2> get, Vector2 to, float seconds, Action<Vector2> set) =>
        To(owner, get, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener To(object owner, Func<Vector3> get, Vector3 to, float seconds, Action<Vector3> set) =>
        To(owner, get, to, seconds, set, Blend.LerpUnclamped);

    public static Tweener To(object owner, Func<Colour> get, Colour to, float seconds, Action<Colour> set) =>
        To(owner, get, to, seconds, set, Blend.Lerp);

    /// <inheritdoc cref="Value{T}"/>
    public static Tweener To<T>(object owner, Func<T> get, T to, float seconds, Action<T> set, Func<T, T, float, T> blend) =>
        new ValueTweener<object, T>(owner, seconds, _ => get(), (_, value) => set(value),
            (from, share) => share == 1 ? to : blend(from, to, share));

    /// <summary>
    /// Tells the share of a time that has passed: 0 within this call, then rising, at last 1 exactly once, and it is done in the same step.
    /// No time at all tells 1 and is done within the call.
    /// </summary>
    public static Tweener OverTime(object owner, float seconds, Action<float> tell, Action? done = null)
    {
        var glide = new ValueTweener<object, float>(owner, seconds, static _ => 0, (_, share) => tell(share), static (_, share) => share,
            Ease.Linear)
            .WhenDone(done);
        if (seconds > 0) glide.Play(0);
        else glide.Finish();
        return glide;
    }

    /// <summary>An empty row, which ends with its owner.</summary>
    public static TweenSequence Sequence(object owner) => new(owner);

    /// <summary>
    /// Ends all glides of a target, or with a tag, where they are: nobody hears that they are done. The target of moves is the transform.
    /// What plays within a row goes on, unless the row itself is the target's.
    /// </summary>
    public static void Kill(object targetOrTag) => Tweens.Each(targetOrTag, static glide => glide.Kill());

    /// <summary>Brings all glides of a target, or with a tag, to their ends at once.</summary>
    public static void Finish(object targetOrTag) => Tweens.Each(targetOrTag, static glide => glide.Finish());

    /// <summary>Holds all glides of a target, or with a tag, where they are.</summary>
    public static void Pause(object targetOrTag) => Tweens.Each(targetOrTag, static glide => glide.IsPaused = true);

    public static void Resume(object targetOrTag) => Tweens.Each(targetOrTag, static glide => glide.IsPaused = false);
}
