namespace Mobbi.AmusementPark;

/// <summary>Horizontal drag gesture that rotates a ride around its vertical axis.</summary>
sealed class SpinDrag
{
    /// <summary>Drag sensitivity: rotation of the ride in degrees per unit of pointer movement.</summary>
    const float DegreesPerUnit = 35;

    readonly Spinner ride;
    readonly PointerEvent pointer;
    readonly Plane plane;
    readonly Camera camera;
    float previousX;

    public SpinDrag(Spinner ride, PointerEvent pointer)
    {
        this.ride = ride;
        this.pointer = pointer;
        plane = DragPlane.CreateThrough(ride.Transform.Position);
        camera = Camera.GetCameraOf(ride);
        previousX = GetPointerX();
    }

    /// <summary>Rotation of the ride in the last frame of the drag, in degrees. Determines the ride's speed on release.</summary>
    public float LastDegrees { get; private set; }

    /// <summary>Rotates the ride by the pointer movement since the last frame. Called every frame during the drag.</summary>
    public void Continue()
    {
        float x = GetPointerX();
        LastDegrees = (previousX - x) * DegreesPerUnit;
        ride.Turn(LastDegrees);
        previousX = x;
    }

    float GetPointerX() => (plane.GetPointUnder(pointer, camera) ?? ride.Transform.Position).X;
}
