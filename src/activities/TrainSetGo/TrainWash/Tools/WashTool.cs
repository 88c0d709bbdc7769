using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Base class for the train wash tools. They rest on the platform, and the player drags them to the train, which is further from the
/// camera.
/// </summary>
public abstract class WashTool : BaseProp, ITouchedBeforeTrain
{
    // Scale of the tool on its stand and in a hand. A dragged tool has its full size, because it is further away from the camera.
    const float RestScale = .72f;

    /// <summary>Visible part of the tool, which is rotated and scaled.</summary>
    public Transform body = null!;

    /// <summary>Position of the tool's grip, relative to its body.</summary>
    public Vector3 grip;

    // Collider of the tool's body. Disabled while a figure holds the tool. Only a small sphere remains, so that most touches reach the
    // figure.
    Collider bodyCollider = null!;

    /// <summary>Figure that holds the tool, or null.</summary>
    public TSG_Tottle? Holder => this.FindHolder();

    /// <summary>Whether a finger is on the tool, even if it is not moving.</summary>
    public bool IsPressed => touchInput.TouchData is not null;

    protected override void OnStarted()
    {
        base.OnStarted();
        bodyCollider = this.Require<Collider>();
        this.Add<SphereCollider>(ball => ball.Radius = .7f);
    }

    /// <summary>Cancels the current drag of the tool.</summary>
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

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        // Stops the tool's hop, which would move it away from the finger.
        Tweening.Kill(Transform);
        base.HandleDragBegin(eventData);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isInHand = Holder is not null;
        float size = IsDragging && !IsAttached ? 1 : RestScale;
        body.SetLocalTransform(isInHand ? -grip * size : default, body.LocalRotation, new(size));
        bodyCollider.IsEnabled = !isInHand;
    }

    // Moves the tool towards the camera near the lower edge of the screen, where the drag plane is below the ground. This keeps the tool
    // under the finger.
    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        bool isAboveGround = position.Y > groundLevel || dragPosition.Y >= groundLevel;
        if (isAboveGround || Camera.Main is not { } camera) return (position, rotation);
        var eye = camera.Transform.Position;
        float progress = (eye.Y - groundLevel) / (eye.Y - dragPosition.Y);
        return (Vector3.Lerp(eye, dragPosition, progress), rotation);
    }
}
