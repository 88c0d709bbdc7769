using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>A small figure that stays in its room: it is carried in a plane of that, and let go nowhere outside a box.</summary>
public class RoomTottle : SkittishTottle
{
    /// <summary>Where it is carried. Without it, where it stands at first.</summary>
    public float? zDraggingPlane;

    /// <summary>From and to which x and y it is put, in the world.⧉2</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);
    public Vector2 yBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    /// <summary>The view has come to its room.</summary>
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
        DragPlane.Through(Transform.Position with { Z = zDraggingPlane ?? Transform.Position.Z });
}
