using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Prop that the player cannot drag out of its room. It jumps back to its original position whenever it is detached from an attach point.
/// </summary>
/// <example section="Touch reactions" seen="HomeSweetHome/Rooms">
/// Call `SetupProp(x, y, points)` when the player arrives, and `DisableProp()` when they leave. For figures: `RoomTottle`
/// </example>
public class RoomProp : BaseProp
{
    // Angle by which the prop sways to attract attention, in degrees.
    const float PromptAngle = 5;

    /// <summary>Horizontal limits of the dragged prop: minimum (X) and maximum (Y) x coordinate, in world space.</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>Vertical limits of the dragged prop: minimum (X) and maximum (Y) y coordinate, in world space.</summary>
    public Vector2 yBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>ID of the sound that the prop makes to invite an idle player. Empty for none.</summary>
    public string promptSound = "";

    /// <summary>
    /// Makes the prop interactive, and sets the limits for dragging it. Called when the camera arrives at the prop's room.
    /// </summary>
    public virtual void SetupProp(Vector2 xBoundry, Vector2 yBoundry, IEnumerable<AttachPoint>? attachpoints = null)
    {
        if (attachpoints is not null) AddAttachPoints(attachpoints);
        this.xBoundry = xBoundry;
        this.yBoundry = yBoundry;
        SetInteractable(true);
    }

    /// <summary>Makes the prop ignore touches. Called when the camera leaves the prop's room.</summary>
    public virtual void DisableProp() => SetInteractable(false);

    /// <summary>Plays the prompt of the prop, which invites an idle player to touch it: the prop makes a sound and wobbles.</summary>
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
