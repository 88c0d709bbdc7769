namespace Toybox.Toys.Motion;

/// <summary>
/// Makes a toy sway when it is moved. A toy that is carried swings like a pendulum. A toy on a moving seat leans back when the seat starts,
/// and forward when it stops.
/// </summary>
sealed class Sway
{
    public enum Mode
    {
        None,

        /// <summary>The toy is carried, held from above.</summary>
        Hanging,

        /// <summary>The toy sits on a seat, which may move.</summary>
        Seated,
    }

    // Maximum angles by which the toy sways, in degrees.
    const float MaxAngle = 38;
    const float MaxSeatedAngle = 14;

    const float HangingStiffness = 60;
    const float HangingDamping = 4.5f;
    const float SeatedStiffness = 110;
    const float SeatedDamping = 9;
    const float FadePerSecond = 6;

    // Height at which a hand holds the toy, as a fraction of the toy's height.
    const float GripHeight = .8f;

    Vector3 pivot;
    Vector3 bob;
    Vector3 velocity;
    bool isInitialised;
    Mode lastMode = Mode.Seated;
    float weight;

    bool IsHanging => lastMode == Mode.Hanging;

    public void Reset() => isInitialised = false;

    /// <summary>Rotates the swaying toy by one frame of the simulation.</summary>
    public void Apply(RiggedModelRenderer renderer, Mode mode, float seconds)
    {
        bool isSwaying = mode != Mode.None;
        UpdateWeight(isSwaying ? seconds : -seconds);
        bool isAtRest = !isSwaying && weight == 0;
        if (isAtRest || seconds <= 0 || renderer[Joint.Root] is not { } root || renderer[Joint.Body] is not { } body)
        {
            Reset();
            return;
        }
        if (isSwaying && mode != lastMode) SwitchTo(mode);
        var (pivotPosition, restPosition) = GetPendulum(renderer);
        Simulate(pivotPosition, restPosition, seconds);
        TurnJoint(renderer, IsHanging ? root : body, restPosition - pivotPosition, bob - pivotPosition);
    }

    // Fades the swaying in or out.
    void UpdateWeight(float seconds) => weight = Math.Clamp(weight + seconds * FadePerSecond, 0, 1);

    void SwitchTo(Mode mode)
    {
        lastMode = mode;
        Reset();
    }

    /// <summary>
    /// Returns the pivot of the pendulum by which the toy sways, and the rest position of its bob. A seated toy is an upright pendulum.
    /// </summary>
    (Vector3 Pivot, Vector3 RestPosition) GetPendulum(RiggedModelRenderer renderer)
    {
        float height = renderer.RiggedModel.RestBounds.Max.Y * renderer.Transform.Scale.Y;
        if (!IsHanging) return (renderer.Transform.Position, renderer.Transform.Position + new Vector3(0, height, 0));
        var grip = renderer.Transform.Position + new Vector3(0, height * GripHeight, 0);
        return (grip, grip + new Vector3(0, -height, 0));
    }

    // Turns the toy by the angle between two directions from the pivot: to the bob's rest position, and to its current position.
    void TurnJoint(RiggedModelRenderer renderer, Transform joint, Vector3 from, Vector3 to)
    {
        Vector3 axis = Vector3.Cross(from, to);
        if (axis.LengthSquared() < 1e-8f) return;
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(from), Vector3.Normalize(to)), -1, 1));
        angle = MathF.Min(angle, float.DegreesToRadians(IsHanging ? MaxAngle : MaxSeatedAngle)) * weight;
        var rotation = Quaternion.CreateFromAxisAngle(joint.Parent!.DirectionFromWorld(Vector3.Normalize(axis)), angle);
        joint.LocalRotation = Quaternion.Concatenate(joint.LocalRotation, rotation);
        if (!IsHanging) return;
        // The root joint is at the feet, but the toy must rotate about the point where it is held.
        var grip = new Vector3(0, renderer.RiggedModel.RestBounds.Max.Y * GripHeight, 0);
        joint.LocalPosition += grip - Vector3.Transform(grip, rotation);
    }

    /// <summary>Simulates the bob of the pendulum by which the toy sways. The bob springs back to its rest position.</summary>
    void Simulate(Vector3 position, Vector3 restPosition, float seconds)
    {
        if (!isInitialised || Vector3.DistanceSquared(position, pivot) > 4)
        {
            pivot = position;
            bob = restPosition;
            velocity = default;
            isInitialised = true;
        }
        var pivotVelocity = (position - pivot) / seconds;
        pivot = position;
        // Damping is relative to the world for a hanging toy, but relative to the seat for a seated one, which therefore stays upright at a
        // constant speed.
        velocity += IsHanging
            ? ((restPosition - bob) * HangingStiffness - velocity * HangingDamping) * seconds
            : ((restPosition - bob) * SeatedStiffness - (velocity - pivotVelocity) * SeatedDamping) * seconds;
        bob += velocity * seconds;
    }
}
