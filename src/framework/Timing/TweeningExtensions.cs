using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi;

/// <summary>Extension methods for common animations of props and UI elements.</summary>
public static class TweeningExtensions
{
    // Maximum distance by which an attach point may move while a prop jumps to it, in units.
    const float MaxPointMovement = 1;

    /// <summary>
    /// Makes a prop jump to an attach point, which is reserved for it until it arrives. The jump is cancelled if the player catches the
    /// prop. If the attach point has moved away, the prop is not attached. Returns false if the point is not available.
    /// </summary>
    public static bool TryHopToAttachPoint(this BaseProp prop, AttachPoint point, float height, float duration, Action? onComplete = null)
    {
        if (!point.IsAvailable) return false;
        point.ReserveFor(prop);
        prop.Detach();
        var target = point.Transform.Position;
        var hop = Tweening.Sequence(prop.Transform);
        hop.Append(prop.Transform.JumpTo(target, height, duration))
            .Join(prop.Transform.RotateTo(point.Transform.Rotation, duration))
            .While(() => !prop.IsDragging)
            .WhenDone(Land)
            .WhenEnded(EndReservation);
        // An event is used, because a drag can start and end between two updates of the tween.
        prop.OnDragBegin += CancelHop;
        return true;

        void Land()
        {
            bool isInPlace = point.IsAlive() && Vector3.Distance(point.Transform.Position, target) < MaxPointMovement;
            if (isInPlace) prop.AttachToPoint(point);
            onComplete?.Invoke();
        }

        void EndReservation()
        {
            prop.OnDragBegin -= CancelHop;
            point.CancelReservationFor(prop);
        }

        void CancelHop(ITouchable touchable, PointerEvent pointer) => hop.Kill();
    }

    /// <summary>Makes an object jump in place and sway. The player can catch it during the jump.</summary>
    /// <param name="axis">Axis of the swaying, in world space. By default the forward direction of the object.</param>
    public static TweenSequence Wobble(this Transform transform, Vector3? axis = null)
    {
        var localJump = transform.WorldToParent(transform.Position.Add(y: .4f)) - transform.LocalPosition;
        return Tweening.Sequence(transform)
            .Append(transform.PunchPosition(localJump, seconds: .5f, vibrato: 1, elasticity: 0))
            .Join(transform.PunchAroundAxis(axis ?? transform.Forward, 25, seconds: .5f));
    }

    /// <summary>Makes an image sway around its pivot.</summary>
    public static Tweener Wobble(this UiImage image) => image.Rect.Wobble();

    /// <summary>Makes a UI element sway around its pivot.</summary>
    public static Tweener Wobble(this UiRect rect) =>
        rect.Transform.PunchRotation(new(0, 0, 35), seconds: .6f, vibrato: 8, elasticity: .8f);
}
