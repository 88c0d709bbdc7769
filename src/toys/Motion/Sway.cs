namespace Toybox.Toys.Motion;

/// <summary>
/// Pendulum simulation that makes a toy sway as it moves. A toy carried by hand swings below the hand. A toy on a moving seat leans back as
/// the seat accelerates, and forward as it brakes.
/// </summary>
sealed class Sway
{
    /// <summary>Pendulum settings for a type of support: a hand or a seat.</summary>
    /// <param name="Joint">Joint of the toy to rotate.</param>
    /// <param name="PivotHeight">Height of the pivot, as a fraction of the toy's height.</param>
    /// <param name="BobOffset">Vertical offset from the pivot to the pendulum bob, as a fraction of the toy's height. Negative for a
    /// hanging toy.</param>
    /// <param name="MaxAngle">Maximum tilt of the toy, in degrees.</param>
    /// <param name="CarriesAlong">Whether only acceleration makes the toy sway, so that it stays upright at a constant speed.</param>
    public sealed record Support(Joint Joint, float PivotHeight, float BobOffset, float Stiffness, float Damping, float MaxAngle,
        bool CarriesAlong) : ISharedOnCopy
    {
        public static readonly Support Hand =
            new(Joint.Root, PivotHeight: .8f, BobOffset: -1, Stiffness: 60, Damping: 4.5f, MaxAngle: 38, CarriesAlong: false);

        public static readonly Support Seat =
            new(Joint.Body, PivotHeight: 0, BobOffset: 1, Stiffness: 110, Damping: 9, MaxAngle: 14, CarriesAlong: true);
    }

    const float FadePerSecond = 6;

    // Square of the maximum distance that the pivot can move in one frame, in units. A toy that moves farther has been teleported and does
    // not sway.
    const float MaxSquaredJump = 4;

    const float MinSquaredAxisLength = 1e-8f;

    Support support = Support.Seat;
    float weight;

    // Position of the pivot in the previous frame. Null if the toy is not swaying.
    Vector3? lastPivot;
    Vector3 bob;
    Vector3 velocity;

    public void Reset() => lastPivot = null;

    /// <summary>Advances the simulation by one frame and rotates the toy.</summary>
    /// <param name="currentSupport">What the toy is held by or sitting on, or null to fade out the swaying.</param>
    /// <param name="seconds">Time since the last frame, in seconds.</param>
    public void Apply(RiggedModelRenderer toy, Support? currentSupport, float seconds)
    {
        weight = Math.Clamp(weight + (currentSupport is null ? -seconds : seconds) * FadePerSecond, 0, 1);
        bool isAtRest = currentSupport is null && weight == 0;
        if (isAtRest || seconds <= 0 || toy[Joint.Root] is null || toy[Joint.Body] is null)
        {
            Reset();
            return;
        }
        if (currentSupport is not null) ChangeSupport(currentSupport);
        float height = toy.RiggedModel.RestBounds.Max.Y * toy.Transform.Scale.Y;
        var pivot = toy.Transform.Position + new Vector3(0, height * support.PivotHeight, 0);
        var restPosition = pivot + new Vector3(0, height * support.BobOffset, 0);
        Simulate(pivot, restPosition, seconds);
        Rotate(toy, restPosition - pivot, bob - pivot);
    }

    void ChangeSupport(Support newSupport)
    {
        if (newSupport == support) return;
        support = newSupport;
        Reset();
    }

    // Moves the pendulum's weight towards its rest position like a damped spring.
    void Simulate(Vector3 pivot, Vector3 restPosition, float seconds)
    {
        if (lastPivot is not { } previous || Vector3.DistanceSquared(pivot, previous) > MaxSquaredJump)
        {
            previous = pivot;
            bob = restPosition;
            velocity = default;
        }
        var surroundings = support.CarriesAlong ? (pivot - previous) / seconds : default;
        velocity += ((restPosition - bob) * support.Stiffness - (velocity - surroundings) * support.Damping) * seconds;
        bob += velocity * seconds;
        lastPivot = pivot;
    }

    // Rotates the toy around the pivot, by the angle between the pendulum's rest direction and its current direction.
    void Rotate(RiggedModelRenderer toy, Vector3 from, Vector3 to)
    {
        Vector3 axis = Vector3.Cross(from, to);
        if (axis.LengthSquared() < MinSquaredAxisLength) return;
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(from), Vector3.Normalize(to)), -1, 1));
        angle = MathF.Min(angle, float.DegreesToRadians(support.MaxAngle)) * weight;
        var joint = toy[support.Joint]!;
        var rotation = Quaternion.CreateFromAxisAngle(joint.Parent!.DirectionFromWorld(Vector3.Normalize(axis)), angle);
        joint.LocalRotation = Quaternion.Concatenate(joint.LocalRotation, rotation);
        // The rotation is around the pivot and not around the joint, so the joint must also move.
        var pivot = new Vector3(0, toy.RiggedModel.RestBounds.Max.Y * support.PivotHeight, 0);
        joint.LocalPosition += pivot - Vector3.Transform(pivot, rotation);
    }
}
