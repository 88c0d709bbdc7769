using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Prop that cannot be dragged out of its room. When the prop is detached from an attach point, it jumps back to its original position.
/// </summary>
/// <example section="Touch reactions" seen="HomeSweetHome/Rooms">
/// Call `SetupProp(x, y, points)` when the player arrives, and `DisableProp()` when they leave. For figures: `RoomTottle`
/// </example>
public class RoomProp : BaseProp
{
    // Angle by which the prop sways to attract attention, in degrees.
    const float PromptAngle = 5;

    /// <summary>Minimum (X) and maximum (Y) x coordinate of the prop during a drag, in world space.</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>Minimum (X) and maximum (Y) y coordinate of the prop during a drag, in world space.</summary>
    public Vector2 yBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>ID of the sound with which the prop attracts the attention of an idle player. Empty for none.</summary>
    public string promptSound = "";

    /// <summary>Makes the prop react to touches, and sets its boundaries. Called when the camera has arrived at its room.</summary>
    public virtual void SetupProp(Vector2 xBoundry, Vector2 yBoundry, IEnumerable<AttachPoint>? attachpoints = null)
    {
        if (attachpoints is not null) AddAttachPoints(attachpoints);
        this.xBoundry = xBoundry;
        this.yBoundry = yBoundry;
        SetInteractable(true);
    }

    /// <summary>Makes the prop ignore touches. Called when the camera has left its room.</summary>
    public virtual void DisableProp() => SetInteractable(false);

    /// <summary>Makes the prop attract the attention of an idle player.</summary>
    public virtual void Prompt()
    {
        Sound.PlayIfIdle(promptSound, Transform);
        Transform.PunchRotation(new(0, 0, PromptAngle), seconds: 1);
        Transform.Wobble();
    }

    public void SetInteractable(bool value)
    {
        CancelDrag();
        IsTouchable = value;
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        // The drag ends before the prop counts as attached. Without this, the prop would jump back to its original position.
        returnToOrigin = false;
        CancelDrag();
        base.HandleAttachedToPoint(point);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        returnToOrigin = true;
        if (IsActiveAndEnabled) ReturnToOriginalPosition();
        base.HandleDetachedFromPoint(point);
    }

    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position.ClampToBox(xBoundry, yBoundry), rotation);
}
