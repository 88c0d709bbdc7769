using Mobbi;

namespace Toybox.Toys.Motion;

/// <summary>
/// Makes a toy glide when it is teleported over a short distance, such as to the seat onto which the player has dropped it.
/// </summary>
sealed class TeleportSmoothing
{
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

    public void Reset()
    {
        lastPose = null;
        velocity = default;
    }

    /// <summary>Starts a glide if the toy has been teleported. Call this once per frame, after the animation.</summary>
    /// <param name="seconds">Time since the last frame, in seconds.</param>
    public void Update(RiggedModelRenderer toy, float seconds)
    {
        if (seconds <= 0 || toy[Joint.Root] is not { } body) return;
        if (HasTeleported(toy.Transform, seconds))
        {
            var (position, rotation) = toy.Transform.GetPoseWithGripAt(body, bodyPosition, bodyRotation);
            toy.Transform.GlideFrom(position, rotation);
        }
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
}
