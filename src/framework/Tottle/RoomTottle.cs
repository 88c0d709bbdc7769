using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Figure that the player cannot drag out of its room: it stays in a vertical plane, within a rectangle.</summary>
public class RoomTottle : SkittishTottle
{
    /// <summary>Z coordinate of the plane in which the figure is dragged, in world space. Null for its initial z coordinate.</summary>
    public float? zDraggingPlane;

    /// <summary>Horizontal limits of the dragged figure: minimum (X) and maximum (Y) x coordinate, in world space.</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>Vertical limits of the dragged figure: minimum (X) and maximum (Y) y coordinate, in world space.</summary>
    public Vector2 yBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>
    /// Makes the figure interactive, and sets the limits for dragging it. Called when the camera arrives at the figure's room.
    /// </summary>
    public void SetupTottle(Vector2 xBoundry, Vector2 yBoundry, IEnumerable<AttachPoint>? attachpoints = null)
    {
        if (attachpoints is not null) AddAttachPoints(attachpoints);
        this.xBoundry = xBoundry;
        this.yBoundry = yBoundry;
        SetInteractable(true);
    }

    public void SetInteractable(bool value)
    {
        CancelDrag();
        IsTouchable = value;
    }

    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position.ClampToBox(xBoundry, yBoundry), rotation);

    protected override Plane CreateDraggingPlane() =>
        DragPlane.CreateThrough(Transform.Position with { Z = zDraggingPlane ?? Transform.Position.Z });
}
