using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi;

/// <summary>Movements that many pieces make.</summary>
public static class TweeningExtensions
{
    // How far at most the point may move while something hops there.
    const float MaxPointMovement = 1;

    /// <summary>
    /// Lets a prop hop onto a point, which is kept for it meanwhile. A child who takes the prop on its way ends the hop. If the point has
    /// no room, nothing happens and the answer is false. If it has been carried off by then, the prop gets where it was, and not onto it.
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
            .WhenDone(() =>
            {
                if (point.IsAlive() && Vector3.Distance(point.Transform.Position, target) < MaxPointMovement) prop.AttachToPoint(point);
                onComplete?.Invoke();
            })
            .WhenKilled(() =>
            {
                prop.OnDragBegin -= End;
                point.CancelReservationFor(prop);
            });
        // A quick finger takes it and lets go between two moves of the hop.
        prop.OnDragBegin += End;
        return true;

        void End(ITouchable taken, PointerEvent pointer) => hop.Kill();
    }

    /// <summary>Hops on the spot and sways, for the eye alone: a finger may take it away meanwhile.</summary>
    /// <param name="direction">What it sways about; the way that it faces, if none is given.</param>
    public static TweenSequence Wobble(this Transform t, Vector3? direction = null) => Tweening.Sequence(t)
        .Append(t.Punch(t.ToLocalPosition(t.Position.Add(y: .4f)) - t.LocalPosition, .5f, vibrato: 1, elasticity: 0))
        .Join(t.PunchAbout(direction ?? t.Forward, 25, .5f));

    /// <inheritdoc cref="Wobble(UiRect)"/>
    public static Tweener Wobble(this UiImage i) => i.Rect.Wobble();

    /// <summary>Sways in its plane.</summary>
    public static Tweener Wobble(this UiRect rt) => rt.Transform.PunchRotation(new(0, 0, 35), .6f, vibrato: 8, elasticity: .8f);
}
