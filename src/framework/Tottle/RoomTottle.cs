using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Figure that stays in its room: it can only be dragged in one vertical plane and within a rectangle.</summary>
public class RoomTottle : SkittishTottle
{
    /// <summary>Z coordinate of the plane in which the figure is dragged. Null for the figure's initial z coordinate.</summary>
    public float? zDraggingPlane;

    /// <summary>Minimum (X) and maximum (Y) x coordinate of the figure, in world space.</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>Minimum (X) and maximum (Y) y coordinate of the figure, in world space.</summary>
    public Vector2 yBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>Makes the figure react to touches and sets its boundaries. Called when the camera has arrived at its room.</summary>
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
