using Jitter2.Dynamics;

namespace Toybox;

/// <summary>
/// Synchronises the pose of an object with its rigid body. Before each physics step, the body follows the object if game code has moved the
/// object. After the step, the object follows a dynamic body.
/// </summary>
sealed class PoseSync(Transform transform, RigidBody rigidBody, BodyColliders colliders) : ISharedOnCopy
{
    // Maximum distance per step at which a kinematic body pushes others. At larger distances, the body is teleported.
    const float MaxPushDistance = 1.5f;

    DisplayedPose displayed = new(transform);

    // Poses of the object after the last two physics steps.
    BodyPose previousPose;
    BodyPose currentPose;

    bool hasPreviousPose;
    bool isPushing;
    bool isInterpolating;

    bool IsDynamic => rigidBody.MotionType == MotionType.Dynamic;

    Vector3 WorldCentreOfMass => currentPose.Position + Vector3.Transform(colliders.CentreOfMass, currentPose.Rotation);

    /// <summary>Copies the pose of the object to the rigid body. Called before each step.</summary>
    /// <param name="teleport">Whether to teleport the body. Otherwise, a kinematic body pushes others in its path.</param>
    /// <param name="isCentreMoved">Whether the centre of mass has moved since the last step.</param>
    /// <param name="keepsVelocity">Whether a dynamic body keeps its velocity even if game code has moved the object.</param>
    public void UpdateBody(bool teleport, bool isCentreMoved, bool keepsVelocity)
    {
        bool isMoved = !hasPreviousPose || isCentreMoved;
        if (displayed.IsOutdated) isMoved |= ReadObjectPose(keepsVelocity);
        bool canPush = !IsDynamic && !teleport && hasPreviousPose;
        if (canPush && isMoved && TryPush()) return;
        if (isPushing) rigidBody.Stop();
        isPushing = false;
        hasPreviousPose = true;
        if (!isMoved) return;
        previousPose = currentPose;
        rigidBody.Data.Position = WorldCentreOfMass;
        rigidBody.Orientation = currentPose.Rotation;
    }

    /// <summary>Copies the pose of a dynamic body to the object. Called after each step.</summary>
    public void UpdateObject()
    {
        if (!IsDynamic || !rigidBody.IsActive && previousPose == currentPose) return;
        previousPose = currentPose;
        Quaternion rotation = rigidBody.Orientation;
        var pose = new BodyPose(rigidBody.Position - Vector3.Transform(colliders.CentreOfMass, rotation), rotation);
        if (pose.DiffersFrom(currentPose, squaredDistance: 1e-12f, rotationDifference: 1e-13f)) currentPose = pose;
        displayed.Show(currentPose);
        isInterpolating = true;
    }

    /// <summary>Interpolates the displayed pose of the object between the last two physics steps.</summary>
    /// <param name="progress">From 0 (previous step) to 1 (latest step).</param>
    public void Interpolate(float progress)
    {
        bool hasGameCodeMovedObject = displayed.IsOutdated;
        if (!isInterpolating || !IsDynamic || hasGameCodeMovedObject) return;
        isInterpolating = previousPose != currentPose;
        displayed.Show(isInterpolating ? BodyPose.Interpolate(previousPose, currentPose, progress) : currentPose);
    }

    /// <summary>Stops pushing other bodies and interpolating the pose. Called when the body becomes dynamic or kinematic.</summary>
    public void EndMovement()
    {
        isPushing = false;
        isInterpolating = false;
    }

    /// <summary>Makes the body continue from the displayed pose, which may be between two physics steps.</summary>
    public void StayAtDisplayedPose()
    {
        currentPose = displayed.Pose;
        hasPreviousPose = false;
    }

    // Reads the pose of the object. Returns whether it differs from the pose that was last displayed.
    bool ReadObjectPose(bool keepsVelocity)
    {
        var pose = new BodyPose(transform.Position, transform.Rotation);
        bool isMoved = !hasPreviousPose || pose.DiffersFrom(displayed.Pose, squaredDistance: 1e-10f, rotationDifference: 1e-11f);
        if (isMoved)
        {
            // If game code moves a dynamic body, its velocity is reset. This does not apply if only its parent has moved.
            if (IsDynamic && !displayed.IsLocallyUnchanged && !keepsVelocity && hasPreviousPose) rigidBody.Stop();
            currentPose = pose;
        }
        displayed.Update();
        return isMoved;
    }

    // Makes a kinematic body push others on the way to its new pose. Returns false if the distance is too large for a push.
    bool TryPush()
    {
        var centre = WorldCentreOfMass;
        if (Vector3.DistanceSquared(centre, rigidBody.Position) > MaxPushDistance * MaxPushDistance) return false;
        rigidBody.MoveInOneStep(centre, currentPose.Rotation);
        isPushing = true;
        return true;
    }
}
