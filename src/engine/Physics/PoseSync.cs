using Jitter2.Dynamics;

namespace Toybox;

/// <summary>
/// Synchronises the poses of an object and its rigid body. Before each physics step, the body follows the object if game code has moved it.
/// After the step, the object follows a dynamic body.
/// </summary>
sealed class PoseSync(Transform transform, RigidBody rigidBody, BodyColliders colliders) : ISharedOnCopy
{
    // Maximum distance of a kinematic movement in one step. At larger distances, the body is teleported.
    const float MaxKinematicDistance = 1.5f;

    // Smaller movements of the object by game code are ignored, and likewise those of the rigid body by physics.
    static readonly PoseTolerance objectTolerance = new(SquaredDistance: 1e-10f, SquaredRotation: 1e-11f);
    static readonly PoseTolerance bodyTolerance = new(SquaredDistance: 1e-12f, SquaredRotation: 1e-13f);

    DisplayedPose displayedPose = new(transform);

    // Poses of the object after the last two physics steps.
    BodyPose previousPose;
    BodyPose currentPose;

    // Whether the rigid body has been placed at the object. The first placement is a teleport, and keeps the velocity.
    bool isPlaced;

    bool isMovingKinematically;
    bool isInterpolating;

    bool IsDynamic => rigidBody.MotionType == MotionType.Dynamic;

    Vector3 WorldCentreOfMass => currentPose.Position + Vector3.Transform(colliders.CentreOfMass, currentPose.Rotation);

    bool MustTeleport =>
        !isPlaced || Vector3.DistanceSquared(WorldCentreOfMass, rigidBody.Position) > MaxKinematicDistance * MaxKinematicDistance;

    // Whether the rigid body must be updated even if the object has not moved.
    bool IsBodyOutdated => !isPlaced || colliders.HasCentreMoved;

    /// <summary>
    /// Moves a dynamic body to its object if game code has moved the object. The body then loses its velocity, unless only a parent of the
    /// object has moved. Called before each physics step.
    /// </summary>
    /// <param name="keepsVelocity">Whether the body always keeps its velocity.</param>
    public void UpdateDynamicBody(bool keepsVelocity)
    {
        bool hasMovedInParent = displayedPose.HasLocalPoseChanged;
        bool hasMoved = AdoptObjectPose();
        if (hasMoved && hasMovedInParent && isPlaced && !keepsVelocity) rigidBody.Stop();
        if (hasMoved || IsBodyOutdated) PlaceBody();
    }

    /// <summary>
    /// Moves a kinematic body to its object during the next physics step, so that it pushes other bodies in its path. Over large distances,
    /// it teleports instead. Called before each physics step.
    /// </summary>
    public void MoveKinematicBody()
    {
        bool hasMoved = AdoptObjectPose();
        bool mustMove = hasMoved || IsBodyOutdated;
        if (mustMove && !MustTeleport)
        {
            MoveKinematically();
            return;
        }
        StopKinematicMovement();
        if (mustMove) PlaceBody();
    }

    /// <summary>
    /// Teleports a kinematic body to its object, without pushing other bodies. Called before the first physics step after a pause.
    /// </summary>
    public void TeleportKinematicBody()
    {
        StopKinematicMovement();
        bool hasMoved = AdoptObjectPose();
        if (hasMoved || IsBodyOutdated) PlaceBody();
    }

    /// <summary>Moves the object to the pose of its dynamic body. Called after each physics step.</summary>
    public void CopyPoseToObject()
    {
        if (!IsDynamic || !rigidBody.IsActive && previousPose == currentPose) return;
        previousPose = currentPose;
        Quaternion rotation = rigidBody.Orientation;
        var pose = new BodyPose(rigidBody.Position - Vector3.Transform(colliders.CentreOfMass, rotation), rotation);
        if (pose.DiffersFrom(currentPose, bodyTolerance)) currentPose = pose;
        displayedPose.Show(currentPose);
        isInterpolating = true;
    }

    /// <summary>Interpolates the displayed pose of a dynamic body's object between the last two physics steps.</summary>
    /// <param name="progress">From 0 (previous step) to 1 (latest step).</param>
    public void Interpolate(float progress)
    {
        bool hasGameCodeMovedObject = displayedPose.HasTransformChanged;
        if (!isInterpolating || !IsDynamic || hasGameCodeMovedObject) return;
        isInterpolating = previousPose != currentPose;
        displayedPose.Show(isInterpolating ? BodyPose.Interpolate(previousPose, currentPose, progress) : currentPose);
    }

    /// <summary>Ends kinematic movement and interpolation. Called when the body becomes dynamic or kinematic.</summary>
    public void EndMovement()
    {
        isMovingKinematically = false;
        isInterpolating = false;
    }

    /// <summary>
    /// Makes the body continue from the interpolated pose that is on screen, so that it does not jump to the latest physics step.
    /// </summary>
    public void StayAtDisplayedPose()
    {
        currentPose = displayedPose.Pose;
        isPlaced = false;
    }

    // Adopts the pose of the object if game code has moved the object. Returns whether the pose has changed.
    bool AdoptObjectPose()
    {
        if (!displayedPose.HasTransformChanged) return false;
        var pose = new BodyPose(transform.Position, transform.Rotation);
        bool hasMoved = !isPlaced || pose.DiffersFrom(displayedPose.Pose, objectTolerance);
        if (hasMoved) currentPose = pose;
        displayedPose.Update();
        return hasMoved;
    }

    void MoveKinematically()
    {
        rigidBody.MoveInOneStep(WorldCentreOfMass, currentPose.Rotation);
        isMovingKinematically = true;
        colliders.AcceptCentreOfMass();
    }

    void StopKinematicMovement()
    {
        if (isMovingKinematically) rigidBody.Stop();
        isMovingKinematically = false;
    }

    void PlaceBody()
    {
        previousPose = currentPose;
        rigidBody.Data.Position = WorldCentreOfMass;
        rigidBody.Orientation = currentPose.Rotation;
        isPlaced = true;
        colliders.AcceptCentreOfMass();
    }
}
