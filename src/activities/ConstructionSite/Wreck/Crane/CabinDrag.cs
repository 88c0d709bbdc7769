namespace Mobbi.ConstructionSite;

/// <summary>Drag that turns the crane's cabin. The crane counts as dragged until this object is disposed.</summary>
sealed class CabinDrag : IDisposable
{
    readonly WreckingCrane crane;
    readonly PointerEvent pointer;
    readonly Plane plane;
    readonly SpinTracker spin;
    Vector3 point;

    /// <summary>Starts turning the crane's cabin with the pointer, whose position is projected onto a plane.</summary>
    public CabinDrag(WreckingCrane crane, PointerEvent pointer, Plane plane)
    {
        this.crane = crane;
        this.pointer = pointer;
        this.plane = plane;
        point = plane.GetPointUnder(pointer, Camera.GetCameraOf(crane)) ?? crane.Transform.Position;
        spin = new(crane.cabinTransform, point.X);
        crane.Rotation.Velocity = 0;
        crane.IsCabinDragged = true;
    }

    /// <summary>Returns the position of the pointer in the drag plane.</summary>
    public Vector3 FollowPointer()
    {
        KeepOnWreckingActivityController.Instance.RestartPromptTimeout();
        point = plane.GetPointUnder(pointer, Camera.GetCameraOf(crane)) ?? point;
        return point;
    }

    /// <summary>
    /// Measures the rotation speed of the dragged cabin, so that it keeps turning at this speed when released. Called in each frame.
    /// </summary>
    public void MeasureRotationSpeed() => crane.Rotation.Velocity = spin.Measure(point.X);

    public void Dispose() => crane.IsCabinDragged = false;
}
