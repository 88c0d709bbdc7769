using Jitter2.Dynamics;

namespace Toybox;

/// <summary>
/// Synchronises the pose of an object with its rigid body. Before each physics step, the body follows the object if game code has moved the
/// object. After the step, the object follows a dynamic body.
/// </summary>
sealed class PoseSync(Transform transform, RigidBody rigidBody, BodyColliders colliders) : ISharedOnCopy
{
    // Maximum distance of a kinematic movement in one step. At larger distances, the body is teleported.
    const float MaxKinematicDistance = 1.5f;

    DisplayedPose displayedPose = new(transform);

    // Poses of the object after the last two physics steps.
    BodyPose previousPose;
    BodyPose currentPose;

    bool hasPreviousPose;
    bool isMovingKinematically;
    bool isInterpolating;

    bool IsDynamic => rigidBody.MotionType == MotionType.Dynamic;

    Vector3 WorldCentreOfMass => currentPose.Position + Vector3.Transform(colliders.CentreOfMass, currentPose.Rotation);

    /// <summary>Copies the pose of the object to the rigid body. Called before each step.</summary>
    /// <param name="teleport">Whether to teleport the body. Otherwise, a kinematic body pushes others in its path.</param>
    /// <param name="isCentreMoved">Whether the centre of mass has moved since the last step.</param>
    /// <param name="keepsVelocity">Whether a dynamic body keeps its velocity even if game code has moved the object.</param>
    public void CopyPoseToBody(bool teleport, bool isCentreMoved, bool keepsVelocity)
    {
        bool isMoved = !hasPreviousPose || isCentreMoved;
        if (displayedPose.HasTransformChanged) isMoved |= ApplyMovementByGameCode(keepsVelocity);
        bool canMoveKinematically = !IsDynamic && !teleport && hasPreviousPose;
        if (canMoveKinematically && isMoved && TryMoveKinematically()) return;
        if (isMovingKinematically) rigidBody.Stop();
        isMovingKinematically = false;
        hasPreviousPose = true;
        if (!isMoved) return;
        previousPose = currentPose;
        rigidBody.Data.Position = WorldCentreOfMass;
        rigidBody.Orientation = currentPose.Rotation;
    }

    /// <summary>Copies the pose of a dynamic body to the object. Called after each step.</summary>
    public void CopyPoseToObject()
    {
        if (!IsDynamic || !rigidBody.IsActive && previousPose == currentPose) return;
        previousPose = currentPose;
        Quaternion rotation = rigidBody.Orientation;
        var pose = new BodyPose(rigidBody.Position - Vector3.Transform(colliders.CentreOfMass, rotation), rotation);
        if (pose.DiffersFrom(currentPose, squaredDistance: 1e-12f, rotationDifference: 1e-13f)) currentPose = pose;
        displayedPose.Show(currentPose);
        isInterpolating = true;
    }

    /// <summary>Interpolates the displayed pose of the object between the last two physics steps.</summary>
    /// <param name="progress">From 0 (previous step) to 1 (latest step).</param>
    public void Interpolate(float progress)
    {
        bool hasGameCodeMovedObject = displayedPose.HasTransformChanged;
        if (!isInterpolating || !IsDynamic || hasGameCodeMovedObject) return;
        isInterpolating = previousPose != currentPose;
        displayedPose.Show(isInterpolating ? BodyPose.Interpolate(previousPose, currentPose, progress) : currentPose);
    }

    /// <summary>Ends the kinematic movement and the interpolation. Called when the body becomes dynamic or kinematic.</summary>
    public void EndMovement()
    {
        isMovingKinematically = false;
        isInterpolating = false;
    }

    /// <summary>Makes the body continue from the displayed pose, which may be between two physics steps.</summary>
    public void StayAtDisplayedPose()
    {
        currentPose = displayedPose.Pose;
        hasPreviousPose = false;
    }

    // Adopts the pose of the object if game code has moved the object, and then stops a dynamic body. Returns whether the pose has changed.
    bool ApplyMovementByGameCode(bool keepsVelocity)
    {
        var pose = new BodyPose(transform.Position, transform.Rotation);
        bool isMoved = !hasPreviousPose || pose.DiffersFrom(displayedPose.Pose, squaredDistance: 1e-10f, rotationDifference: 1e-11f);
        if (isMoved)
        {
            // If game code moves a dynamic body, its velocity is reset. This does not apply if only its parent has moved.
            if (IsDynamic && !displayedPose.IsLocallyUnchanged && !keepsVelocity && hasPreviousPose) rigidBody.Stop();
            currentPose = pose;
        }
        displayedPose.Update();
        return isMoved;
    }

    // Moves a kinematic body to its new pose during the next step, so that it pushes others in its path. Returns false if the distance is
    // too large.
    bool TryMoveKinematically()
    {
        var centre = WorldCentreOfMass;
        if (Vector3.DistanceSquared(centre, rigidBody.Position) > MaxKinematicDistance * MaxKinematicDistance) return false;
        rigidBody.MoveInOneStep(centre, currentPose.Rotation);
        isMovingKinematically = true;
        return true;
    }
}
