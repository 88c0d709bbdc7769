namespace Toybox.Toys.Motion;

/// <summary>
/// Makes a toy sway when it is moved. The toy is a pendulum: it hangs down from a hand that carries it, or stands upright on a moving seat,
/// where it leans back when the seat starts, and forward when it stops.
/// </summary>
sealed class Sway
{
    /// <summary>What holds the toy while it sways.</summary>
    /// <param name="Joint">Joint that rotates.</param>
    /// <param name="PivotHeight">Height at which the toy is held, as a fraction of the toy's height.</param>
    /// <param name="BobOffset">Offset from the pivot up to the bob of the pendulum, as a fraction of the toy's height.</param>
    /// <param name="MaxAngle">Maximum angle by which the toy sways, in degrees.</param>
    public sealed record Support(Joint Joint, float PivotHeight, float BobOffset, float Stiffness, float Damping, float MaxAngle)
        : ISharedOnCopy
    {
        public static readonly Support Hand = new(Joint.Root, PivotHeight: .8f, BobOffset: -1, Stiffness: 60, Damping: 4.5f, MaxAngle: 38);

        public static readonly Support Seat = new(Joint.Body, PivotHeight: 0, BobOffset: 1, Stiffness: 110, Damping: 9, MaxAngle: 14)
        {
            CarriesAlong = true,
        };

        /// <summary>Whether the toy only sways while the support changes its speed, and stays upright at a constant speed.</summary>
        public bool CarriesAlong { get; private init; }
    }

    const float FadePerSecond = 6;

    // The toy comes to rest if its pivot jumps farther than this in one frame, for example after the toy was moved to another place.
    const float MaxSquaredJump = 4;

    Support support = Support.Seat;
    float weight;

    // Pivot of the pendulum in the previous frame, or null while the toy is at rest.
    Vector3? lastPivot;
    Vector3 bob;
    Vector3 velocity;

    public void Reset() => lastPivot = null;

    /// <summary>Rotates the swaying toy by one frame of the simulation.</summary>
    /// <param name="currentSupport">What holds the toy, or null to let the swaying fade out.</param>
    public void Apply(RiggedModelRenderer toy, Support? currentSupport, float seconds)
    {
        weight = Math.Clamp(weight + (currentSupport is null ? -seconds : seconds) * FadePerSecond, 0, 1);
        bool isAtRest = currentSupport is null && weight == 0;
        if (isAtRest || seconds <= 0 || toy[Joint.Root] is null || toy[Joint.Body] is null)
        {
            Reset();
            return;
        }
        if (currentSupport is not null && currentSupport != support)
        {
            support = currentSupport;
            Reset();
        }
        float height = toy.RiggedModel.RestBounds.Max.Y * toy.Transform.Scale.Y;
        var pivot = toy.Transform.Position + new Vector3(0, height * support.PivotHeight, 0);
        var restPosition = pivot + new Vector3(0, height * support.BobOffset, 0);
        Simulate(pivot, restPosition, seconds);
        Rotate(toy, restPosition - pivot, bob - pivot);
    }

    // Lets the bob of the pendulum spring back to its rest position.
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

    // Rotates the toy about the pivot, by the angle between the directions to the bob's rest position and to its current position.
    void Rotate(RiggedModelRenderer toy, Vector3 from, Vector3 to)
    {
        Vector3 axis = Vector3.Cross(from, to);
        if (axis.LengthSquared() < 1e-8f) return;
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(from), Vector3.Normalize(to)), -1, 1));
        angle = MathF.Min(angle, float.DegreesToRadians(support.MaxAngle)) * weight;
        var joint = toy[support.Joint]!;
        var rotation = Quaternion.CreateFromAxisAngle(joint.Parent!.DirectionFromWorld(Vector3.Normalize(axis)), angle);
        joint.LocalRotation = Quaternion.Concatenate(joint.LocalRotation, rotation);
        // The joint is below the pivot, so it moves to the side.
        var pivot = new Vector3(0, toy.RiggedModel.RestBounds.Max.Y * support.PivotHeight, 0);
        joint.LocalPosition += pivot - Vector3.Transform(pivot, rotation);
    }
}
