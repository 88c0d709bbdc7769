using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>
/// Tracks the drag of a diver by the player: the target position, the displacement, and the rotation into the direction of movement.
/// </summary>
/// <param name="grabPosition">Position of the pointer when the drag begins, in the plane in which the diver is dragged.</param>
sealed class DiverDrag(Transform diver, Vector3 grabPosition)
{
    const float FastSpeed = .5f;

    readonly Vector3 pointerOffset = diver.Position - grabPosition;
    VelocityTracker velocityTracker = new(diver.Position);
    DisplacementTracker displacementTracker = new(diver.Position);

    /// <summary>Target rotation of the diver. It only changes while the diver is dragged quickly.</summary>
    public Quaternion Rotation { get; private set; } = diver.Rotation;

    /// <summary>Distance that the player has dragged the diver in x and y during the last 25 milliseconds.</summary>
    public Vector3 Displacement => displacementTracker.Displacement;

    public bool IsFast => MathF.Abs(Velocity.X) > FastSpeed || MathF.Abs(Velocity.Y) > FastSpeed;

    Vector3 Velocity => velocityTracker.Velocity;

    /// <summary>Returns the target position of the dragged diver, in or out of the water.</summary>
    public Vector3 GetTarget(Vector3 pointerPosition) => pointerPosition + pointerOffset;

    /// <summary>Updates speed and rotation when the diver moves. Must be called once per frame.</summary>
    /// <param name="lean">Angle by which the diver leans into the direction of movement, in degrees.</param>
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
