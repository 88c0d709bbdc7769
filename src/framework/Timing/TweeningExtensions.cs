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
    /// Makes a prop jump to an attach point, which is reserved for it until it lands. Returns false if the point is not available.
    /// </summary>
    /// <param name="onComplete">Called when the prop has landed, whether it is attached or not.</param>
    /// <param name="canBeCaught">Whether the player can catch the prop in mid-air. It then does not attach if the point has moved away in
    /// the meantime. If false, the prop ignores touches until it lands, and follows the point.</param>
    /// <example section="Touch reactions" seen="HomeSweetHome/Rooms">
    /// `cup.TryHopToAttachPoint(hand, height: 1, duration: .5f)`
    /// </example>
    public static bool TryHopToAttachPoint(this BaseProp prop, AttachPoint point, float height, float duration, Action? onComplete = null,
        bool canBeCaught = true)
    {
        if (!point.IsAvailable) return false;
        point.ReserveFor(prop);
        prop.Detach();
        new AttachPointHop(prop, point, canBeCaught, onComplete).Start(height, duration);
        return true;
    }

    /// <summary>Makes an object hop on the spot and wobble. The player can catch it in mid-air.</summary>
    /// <param name="axis">Axis around which the object wobbles, in world space. Defaults to its forward direction.</param>
    public static TweenSequence Wobble(this Transform transform, Vector3? axis = null)
    {
        var localJump = transform.WorldToParent(transform.Position.Add(y: WobbleHeight)) - transform.LocalPosition;
        return Tweening.Sequence(transform)
            .Append(transform.PunchPosition(localJump, WobbleSeconds, vibrato: 1, elasticity: 0))
            .Join(transform.PunchAroundAxis(axis ?? transform.Forward, WobbleDegrees, WobbleSeconds));
    }

    /// <summary>Makes an image wobble around its pivot.</summary>
    public static Tweener Wobble(this UiImage image) => image.Rect.Wobble();

    /// <summary>Makes a UI element wobble around its pivot.</summary>
    public static Tweener Wobble(this UiRect rect) =>
        rect.Transform.PunchRotation(new(0, 0, ImageWobbleDegrees), ImageWobbleSeconds, vibrato: 8, elasticity: .8f);
}
