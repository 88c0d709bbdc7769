namespace Mobbi;

/// <summary>How a finger holds an animal that it carries: where it wants to have it, and what has come of that so far.</summary>
sealed class AnimalDrag
{
    /// <summary>How far from the edge of the picture it stays: held by an arm, it could be left where no finger finds it again.</summary>
    const float ScreenMargin = .5f;

    /// <summary>How it shall be turned where the finger wants to have it.</summary>
    public Quaternion targetRotation;

    /// <summary>The way onto the peg that it is brought to.</summary>
    public SnapMotion approach = new(rush: .02f, settle: .08f);

    /// <summary>It has been brought to a peg, be it the one that it was taken from.</summary>
    public bool wasDragAttached;

    readonly Camera? camera = Camera.Main;

    // From the point that the finger touches to the animal.
    readonly Vector3 offset;
    VelocityTracker hand;

    public AnimalDrag(PointerEvent pointer, Animal animal)
    {
        Finger = pointer;
        Origin = animal.Seat;
        Target = animal.Transform.Position;
        targetRotation = animal.Transform.Rotation;
        offset = Target - (DragPlane.GrabPoint(pointer, Target, camera) ?? Target);
        hand = new(Target);
    }

    public PointerEvent Finger { get; }

    /// <summary>The peg that it was taken from.</summary>
    public BaseSnapPeg? Origin { get; }

    /// <summary>Where the finger wants to have it.</summary>
    public Vector3 Target { get; private set; }

    /// <summary>Units a second.</summary>
    public Vector3 Velocity => hand.Velocity;

    /// <summary>Looks where the finger is now. If that points past the plane, nothing changes.</summary>
    public void Aim(Plane plane, float floor)
    {
        if (camera is not null && plane.PointUnder(Finger, camera) is { } point) Target =
            camera.ClampToView(point + offset, ScreenMargin, floor);
    }

    /// <summary>Measures how fast it goes. Call it once a frame.</summary>
    public void UpdateVelocity() => hand.Update(Target);

    /// <summary>Measures anew from here: the way off a peg is a jump.</summary>
    public void ResetVelocity(Vector3 position) => hand = new(position);
}
