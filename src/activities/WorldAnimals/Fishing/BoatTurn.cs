namespace Mobbi.WorldAnimals;

/// <summary>Rotates the boat during a drag, so that the touched point of the boat follows the pointer.</summary>
sealed class BoatTurn
{
    /// <summary>Distance between the boat and the vertical plane in which the pointer moves, in units.</summary>
    const float PlaneDistance = 1.5f;

    readonly Transform boat;
    readonly PointerEvent pointer;
    readonly Plane plane;
    readonly Vector3 startOffset;
    readonly Vector3 startForward;

    /// <summary>Starts turning the boat with a pointer that has just been pressed on it.</summary>
    public BoatTurn(Transform boat, PointerEvent pointer)
    {
        this.boat = boat;
        this.pointer = pointer;
        plane = DragPlane.CreateThrough(boat.Position - PlaneDistance * Vector3.UnitZ);
        startOffset = GetPointerOffset();
        startForward = boat.Forward with { Y = 0 };
    }

    /// <summary>Turns the boat to follow the pointer's current position.</summary>
    public void FollowPointer()
    {
        var offset = GetPointerOffset();
        float angle = MathF.Atan2(Vector3.Cross(startOffset, offset).Y, Vector3.Dot(startOffset, offset));
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle);
        boat.Rotation = Angle.LookRotation(Vector3.Transform(startForward, rotation));
    }

    Vector3 GetPointerOffset()
    {
        Vector3 point = plane.GetPointUnder(pointer, Camera.Main) ?? default;
        return (point - boat.Position) with { Y = 0 };
    }
}
