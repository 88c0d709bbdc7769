using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>Something that lies ready on the platform and is carried up to the train, further back in the picture.</summary>
public abstract class WashTool : BaseProp, IInFrontOfTrain
{
    // On its stool and in a hand. Under a finger it has its full size, as it is further away then.
    const float RestScale = .72f;

    /// <summary>What is seen of it.</summary>
    public Transform body = null!;

    /// <summary>Where a hand takes hold of the body.</summary>
    public Vector3 grip;

    // In a hand only a small ball takes fingers, or the tool would get all that are meant for its holder.
    Collider bodyCollider = null!;

    /// <summary>Whose hand it is in.</summary>
    public TSG_Tottle? Holder => (AttachPoint.OrNull() as PropHoldPoint)?.GetAbove<TSG_Tottle>();

    /// <summary>A finger is on it, whether that moves or not.</summary>
    public bool IsPressed => touchInput.TouchData is not null;

    /// <summary>Takes it from the finger.</summary>
    public void StopDragging() => CancelDrag();

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        Tweening.Kill(Transform);
        base.HandleAttachedToPoint(point);
        if (point is PropHoldPoint) Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_click, Transform);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        Transform.LocalScale = Vector3.One;
        base.HandleDetachedFromPoint(point);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        bodyCollider = this.Require<Collider>();
        this.Add<SphereCollider>(ball => ball.Radius = .7f);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        // It may just be hopping to be noticed, and would hop back from under the finger.
        Tweening.Kill(Transform);
        base.HandleDragBegin(eventData);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isInHand = Holder is not null;
        float size = IsDragging && !IsAttached ? 1 : RestScale;
        body.SetLocal(isInHand ? -grip * size : default, body.LocalRotation, new(size));
        bodyCollider.IsEnabled = !isInHand;
    }

    // Low in the picture its plane lies under the ground. There it slides toward the viewer, and so stays under the finger.
    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        if (position.Y > groundLevel || DragTarget.Y >= groundLevel || Camera.Main is not { Transform.Position: var eye })
            return (position, rotation);
        return (Vector3.Lerp(eye, DragTarget, (eye.Y - groundLevel) / (eye.Y - DragTarget.Y)), rotation);
    }
}
