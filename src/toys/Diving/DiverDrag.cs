using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>
/// Drag of a diver by the player. Tracks the target position, the displacement and the rotation in the direction of movement.
/// </summary>
/// <param name="grabPosition">Pointer position at the start of the drag, projected onto the drag plane.</param>
sealed class DiverDrag(Transform diver, Vector3 grabPosition)
{
    const float FastSpeed = .5f;

    readonly Vector3 pointerOffset = diver.Position - grabPosition;
    VelocityTracker velocityTracker = new(diver.Position);
    DisplacementTracker displacementTracker = new(diver.Position);

    /// <summary>Target rotation of the diver. Changes only while the diver is dragged quickly.</summary>
    public Quaternion Rotation { get; private set; } = diver.Rotation;

    /// <summary>Distance dragged in x and y between the last two samples, which are at least 25 milliseconds apart, in units.</summary>
    public Vector3 Displacement => displacementTracker.Displacement;

    public bool IsFast => MathF.Abs(Velocity.X) > FastSpeed || MathF.Abs(Velocity.Y) > FastSpeed;

    Vector3 Velocity => velocityTracker.Velocity;

    /// <summary>Returns the diver's target position for a pointer position. Not limited to the water.</summary>
    public Vector3 GetTarget(Vector3 pointerPosition) => pointerPosition + pointerOffset;

    /// <summary>Updates the drag speed and the target rotation. Call this once per frame.</summary>
    /// <param name="lean">Lean into the direction of movement, in degrees.</param>
    public void Update(Vector3 from, Vector3 to, float lean)
    {
        velocityTracker.Update(to);
        displacementTracker.AddSample(to);
        var movement = to - from;
        float side = Velocity.X >= 0 ? 1 : -1;
        if (IsFast && movement.Length() >= Numbers.Epsilon)
            Rotation = Swimming.GetSideViewRotation(side, Swimming.GetPitch(movement) + lean);
    }
}
