using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>The swing of nearly all that moves in the flat games: the straight way, and half a sine on top of it.</summary>
public static class ArcTween
{
    public static float HalfSine(float t) => MathF.Sin(MathF.PI * t);
    public static float Lerp(float from, float to, float bow, float t) => Blend.Lerp(from, to, t) + bow * HalfSine(t);
    public static Vector2 Lerp(Vector2 from, Vector2 to, Vector2 bow, float t) => Blend.Lerp(from, to, t) + bow * HalfSine(t);

    /// <summary>From where it is to a place.</summary>
    public static IEnumerator<Wait> Sway(this UiRect rect, Vector2 to, Vector2 bow, float seconds, Action? onComplete = null)
    {
        var from = rect.AnchoredPosition;
        yield return rect.Over(seconds, t => rect.AnchoredPosition = Lerp(from, to, bow, t), onComplete);
    }

    public static IEnumerator<Wait> Grow(this Component component, float from, float to, float bow, float seconds,
        Action? onComplete = null,
        Func<float, float>? ease = null)
    {
        yield return component.Over(seconds, t => component.SetScale(Lerp(from, to, bow, ease?.Invoke(t) ?? t)), onComplete);
    }
}
