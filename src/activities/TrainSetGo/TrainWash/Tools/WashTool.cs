using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>Base class for tools that lie on the platform and are dragged to the train, which is further away from the camera.</summary>
public abstract class WashTool : BaseProp, IInFrontOfTrain
{
    // Scale of the tool on its stand and in a hand. A dragged tool is further away, and has its full size.
    const float RestScale = .72f;

    /// <summary>Visible part of the tool.</summary>
    public Transform body = null!;

    /// <summary>Point of the body at which a hand holds the tool.</summary>
    public Vector3 grip;

    // Disabled while a figure holds the tool. A small sphere remains, so that most touches reach the figure.
    Collider bodyCollider = null!;

    /// <summary>Figure that holds the tool, or null.</summary>
    public TSG_Tottle? Holder => (AttachPoint.OrNull() as PropHoldPoint)?.GetAbove<TSG_Tottle>();

    /// <summary>Whether a finger is on the tool, moving or not.</summary>
    public bool IsPressed => touchInput.TouchData is not null;

    /// <summary>Ends a drag of the tool.</summary>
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
        // The tool may be hopping to prompt the player, and would hop away from under the finger.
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

    // Near the lower edge of the screen, the plane in which the tool is dragged lies below the ground. There the tool slides towards the
    // viewer, so that it stays under the finger.
    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        bool isAboveGround = position.Y > groundLevel || DragTarget.Y >= groundLevel;
        if (isAboveGround || Camera.Main is not { } camera) return (position, rotation);
        var eye = camera.Transform.Position;
        float progress = (eye.Y - groundLevel) / (eye.Y - DragTarget.Y);
        return (Vector3.Lerp(eye, DragTarget, progress), rotation);
    }
}
