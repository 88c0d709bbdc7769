using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi;

/// <summary>Extension methods for common animations of props and UI elements.</summary>
public static class TweeningExtensions
{
    const float WobbleHeight = .4f;
    const float WobbleDegrees = 25;
    const float WobbleSeconds = .5f;

    const float ImageWobbleDegrees = 35;
    const float ImageWobbleSeconds = .6f;

    /// <summary>
    /// Makes a prop jump to an attach point, which is reserved for it until it arrives. The jump is cancelled if the player catches the
    /// prop. If the attach point has moved away, the prop is not attached. Returns false if the point is not available.
    /// </summary>
    public static bool TryHopToAttachPoint(this BaseProp prop, AttachPoint point, float height, float duration, Action? onComplete = null)
    {
        if (!point.IsAvailable) return false;
        point.ReserveFor(prop);
        prop.Detach();
        new AttachPointHop(prop, point, onComplete).Start(height, duration);
        return true;
    }

    /// <summary>Makes an object jump in place and sway. The player can catch it during the jump.</summary>
    /// <param name="axis">Axis of the swaying, in world space. By default the forward direction of the object.</param>
    public static TweenSequence Wobble(this Transform transform, Vector3? axis = null)
    {
        var localJump = transform.WorldToParent(transform.Position.Add(y: WobbleHeight)) - transform.LocalPosition;
        return Tweening.Sequence(transform)
            .Append(transform.PunchPosition(localJump, WobbleSeconds, vibrato: 1, elasticity: 0))
            .Join(transform.PunchAroundAxis(axis ?? transform.Forward, WobbleDegrees, WobbleSeconds));
    }

    /// <summary>Makes an image sway around its pivot.</summary>
    public static Tweener Wobble(this UiImage image) => image.Rect.Wobble();

    /// <summary>Makes a UI element sway around its pivot.</summary>
    public static Tweener Wobble(this UiRect rect) =>
        rect.Transform.PunchRotation(new(0, 0, ImageWobbleDegrees), ImageWobbleSeconds, vibrato: 8, elasticity: .8f);
}
