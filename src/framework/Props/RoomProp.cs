using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// A thing that stays in its room: no finger takes it out of a box, and taken off its place it hops back to where it came from.
/// </summary>
/// <example when="Taps and drags" seen="HomeSweetHome/Rooms">
/// `RoomProp`, `RoomTottle`: `SetupProp(x, y, points)` as the view comes, `DisableProp()` as it leaves
/// </example>
public class RoomProp : BaseProp
{
    /// <summary>From and to which x and y a finger brings it, in the world.⧉2</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);
    public Vector2 yBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>How it sounds when it offers itself; silent without a name.</summary>
    public string promptSound = "";

    /// <summary>The view has come to its room.</summary>
    public virtual void SetupProp(Vector2 xBoundry, Vector2 yBoundry, IEnumerable<AttachPoint>? attachpoints = null)
    {
        if (attachpoints is not null) AddAttachPoints(attachpoints);
        this.xBoundry = xBoundry;
        this.yBoundry = yBoundry;
        SetInteractable(true);
    }

    /// <summary>The view has left.</summary>
    public virtual void DisableProp() => SetInteractable(false);

    /// <summary>It offers itself to a child who does nothing.</summary>
    public virtual void Prompt()
    {
        Sound.PlayIfIdle(promptSound, Transform);
        Transform.PunchRotation(new(0, 0, 5), 1);
        Transform.Wobble();
    }

    public void SetInteractable(bool value)
    {
        CancelDrag();
        IsTouchable = value;
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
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
