using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi;

/// <summary>
/// Jump of a prop to an attach point, which is reserved for the prop until it lands. Cancelled if the player catches the prop.
/// </summary>
/// <param name="onComplete">Called when the prop has landed, even if the attach point has moved away.</param>
sealed class AttachPointHop(BaseProp prop, AttachPoint point, Action? onComplete)
{
    // Maximum distance by which the attach point may move while the prop jumps to it, in units.
    const float MaxPointMovement = 1;

    readonly Vector3 target = point.Transform.Position;
    readonly TweenSequence tween = Tweening.Sequence(prop.Transform);

    /// <summary>Starts the prop's jump.</summary>
    /// <param name="height">Height of the jump, in world units.</param>
    /// <param name="duration">Duration in seconds.</param>
    public void Start(float height, float duration)
    {
        tween.Append(prop.Transform.JumpTo(target, height, duration))
            .Join(prop.Transform.RotateTo(point.Transform.Rotation, duration))
            .While(() => !prop.IsDragging)
            .WhenDone(Land)
            .WhenEnded(EndReservation);
        // An event is used, because a drag can start and end between two updates of the tween.
        prop.OnDragBegin += Cancel;
    }

    void Land()
    {
        bool isInPlace = point.IsAlive() && Vector3.Distance(point.Transform.Position, target) < MaxPointMovement;
        if (isInPlace) prop.AttachToPoint(point);
        onComplete?.Invoke();
    }

    void EndReservation()
    {
        prop.OnDragBegin -= Cancel;
        point.CancelReservationFor(prop);
    }

    void Cancel(ITouchable touchable, PointerEvent pointer) => tween.Kill();
}
