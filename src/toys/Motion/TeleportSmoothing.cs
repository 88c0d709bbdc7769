namespace Toybox.Toys.Motion;

/// <summary>
/// Makes a toy glide when it is teleported over a short distance, such as to the seat onto which the player has dropped it. Only moves the
/// toy's root joint, so that game code finds the toy at its new position at once.
/// </summary>
sealed class TeleportSmoothing
{
    // Duration of the glide, in seconds.
    const float Duration = .2f;

    // Minimum deviation from the toy's previous movement that counts as a teleport, in units.
    const float MinDistance = .4f;

    // Maximum distance over which a toy glides, in units. Reaches from the front of a scene to a seat at its back, such as in a train.
    const float MaxDistance = 15;

    // Minimum rotation in one frame that counts as a teleport, in degrees.
    const float MinAngle = 30;

    // Pose of the toy in the previous frame. Null if the toy was not visible.
    (Transform? Parent, LocalTransform Local, Vector3 Position, Quaternion Rotation)? lastPose;
    Vector3 velocity;

    // Pose of the root joint in the previous frame, in world space.
    Vector3 bodyPosition;
    Quaternion bodyRotation;

    // Pose of the root joint at the beginning of the glide, relative to the toy.
    Vector3 startPosition;
    Quaternion startRotation;

    // Progress of the glide, from 0 to 1.
    float progress = 1;

    public void Reset()
    {
        lastPose = null;
        velocity = default;
        progress = 1;
    }

    /// <summary>Advances the glide by one frame and moves the toy's root joint.</summary>
    /// <param name="seconds">Time since the last frame, in seconds.</param>
    public void Apply(RiggedModelRenderer toy, float seconds)
    {
        if (seconds <= 0 || toy[Joint.Root] is not { } body) return;
        if (HasTeleported(toy.Transform, seconds)) StartGlide(toy.Transform);
        if (progress < 1) Glide(body, seconds);
        bodyPosition = body.Position;
        bodyRotation = body.Rotation;
    }

    bool HasTeleported(Transform toy, float seconds)
    {
        var pose = (toy.Parent, toy.Local, toy.Position, toy.Rotation);
        var last = lastPose;
        lastPose = pose;
        if (last is not var (parent, local, position, rotation)) return false;
        var movement = toy.Position - position;
        float deviation = Vector3.Distance(movement, velocity * seconds);
        velocity = movement / seconds;
        // A toy on a seat moves with its parent.
        bool isCarried = toy.Parent == parent && toy.Local == local;
        bool hasJumped = deviation > MinDistance || Angle.Between(rotation, toy.Rotation) > MinAngle;
        return hasJumped && !isCarried && !IsDragged(toy) && movement.Length() < MaxDistance;
    }

    // A dragged toy stays at the pointer. When the drag begins, it jumps there, where the player has already seen it.
    static bool IsDragged(Transform toy)
    {
        foreach (var pointer in Pointers.Fingers)
        {
            if (pointer is not { IsDragging: true, Dragged.Transform: var dragged }) continue;
            if (toy == dragged || toy.IsDescendantOf(dragged)) return true;
        }
        return false;
    }

    void StartGlide(Transform toy)
    {
        startPosition = toy.PointFromWorld(bodyPosition);
        startRotation = Quaternion.Concatenate(bodyRotation, Quaternion.Inverse(toy.Rotation));
        progress = 0;
    }

    void Glide(Transform body, float seconds)
    {
        progress = MathF.Min(progress + seconds / Duration, 1);
        float blend = Blend.SmoothStep(progress);
        body.LocalPosition = Vector3.Lerp(startPosition, body.LocalPosition, blend);
        body.LocalRotation = Blend.Lerp(startRotation, body.LocalRotation, blend);
    }
}
