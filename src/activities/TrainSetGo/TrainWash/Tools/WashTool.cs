using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>Something that lies ready on the platform and is carried up to the train, further back in the picture.</summary>
public abstract class WashTool : BaseProp
{
    /// <summary>What is seen of it.</summary>
    public Transform? body;

    /// <summary>Where a hand takes hold of the body, and how that is turned in the hand, in degrees.</summary>
    public Vector3 grip, gripAngles;

    /// <summary>It is smaller in a hand: it was made for fingers.</summary>
    public float sizeInHand = .65f;

    // In a hand only a small ball takes fingers, or the tool would get all that are meant for its holder.
    Collider? whole;

    /// <summary>Takes it from the finger.</summary>
    public void StopDragging() => CancelDrag();

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        Glides.Kill(Transform);
        var turn = Angle.Turn(gripAngles);
        if (point is PropHoldPoint) body!.SetLocal(Vector3.Transform(-grip * sizeInHand, turn), turn, new(sizeInHand));
        whole!.IsEnabled = point is not PropHoldPoint;
        base.HandleAttachedToPoint(point);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        Transform.LocalScale = Vector3.One;
        body!.SetLocal(default, Quaternion.Identity, Vector3.One);
        whole!.IsEnabled = true;
        base.HandleDetachedFromPoint(point);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        whole = this.Get<Collider>();
        this.With<BallCollider>(ball => ball.Radius = .8f);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        // It may just be hopping to be noticed, and would hop back from under the finger.
        Glides.Kill(Transform);
        base.HandleDragBegin(eventData);
    }

    // Low in the picture its plane lies under the ground. There it slides toward the viewer, and so stays under the finger.
    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        if (position.Y > groundLevel || DragTarget.Y >= groundLevel || Camera.Main is not { Transform.Position: var eye })
            return (position, rotation);
        return (Vector3.Lerp(eye, DragTarget, (eye.Y - groundLevel) / (eye.Y - DragTarget.Y)), rotation);
    }
}
