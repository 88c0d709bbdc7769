using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Tweens along an arc: linear interpolation plus half a sine wave.</summary>
public static class ArcTween
{
    public static float HalfSine(float t) => MathF.Sin(MathF.PI * t);
    public static float Lerp(float from, float to, float arc, float t) => Blend.Lerp(from, to, t) + arc * HalfSine(t);
    public static Vector2 Lerp(Vector2 from, Vector2 to, Vector2 arc, float t) => Blend.Lerp(from, to, t) + arc * HalfSine(t);

    /// <summary>Coroutine that moves a UI rectangle along an arc to a new position.</summary>
    /// <param name="arc">Offset from the straight path at the midpoint, in canvas units.</param>
    public static IEnumerator<Wait> Sway(this UiRect rect, Vector2 to, Vector2 arc, float seconds, Action? onComplete = null)
    {
        var from = rect.AnchoredPosition;
        yield return rect.Over(seconds, t => rect.AnchoredPosition = Lerp(from, to, arc, t), onComplete);
    }

    /// <summary>Coroutine that tweens the uniform scale of a component, with a temporary bulge or dip on the way.</summary>
    /// <param name="arc">Additional scale at the midpoint of the tween.</param>
    public static IEnumerator<Wait> Grow(this Component component, float from, float to, float arc, float seconds,
        Action? onComplete = null, Func<float, float>? ease = null)
    {
        yield return component.Over(seconds, t => component.SetScale(Lerp(from, to, arc, ease?.Invoke(t) ?? t)), onComplete);
    }
}
