namespace Mobbi.ConstructionSite;

/// <summary>Base class for construction workers who walk on their own and can be dragged.</summary>
public abstract class SiteWorker : Human
{
    /// <summary>Z coordinate of the worker during a drag, in world space.</summary>
    public float zPos;

    /// <summary>Rotation that the worker turns to while he waits in a queue, or null to let his walker component control it.</summary>
    public Quaternion? overrideRotation;

    /// <summary>Navigation agent that steers the worker around obstacles and other workers.</summary>
    internal Walker Walker => RequiredWalker;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public void SetNavAgentPriority(int priority) => RequiredWalker.Priority = priority;

    /// <summary>Makes the worker walk to a destination. Can be called in each frame to change the destination.</summary>
    public void SetWalkDestination(Vector3 destination, float speed)
    {
        bool hasChanged = !RequiredWalker.IsEnabled || Vector3.DistanceSquared(RequiredWalker.Destination, destination) > .01f;
        RequiredWalker.IsEnabled = true;
        RequiredWalker.IsStopped = false;
        RequiredWalker.Speed = speed;
        bool hasStoppedShort = RequiredWalker.HasArrived && !IsNear(destination, .15f);
        if (hasChanged || hasStoppedShort) RequiredWalker.Destination = destination;
    }

    /// <summary>Coroutine in which the worker walks to a position. It also ends if other characters block the way.</summary>
    /// <param name="within">Maximum distance to the position for the worker to count as having arrived, in units.</param>
    public IEnumerator<Wait> WalkTo(Vector3 position, float speed, float within)
    {
        const float MinTimeout = 5;
        const float TimeoutPerTravelSecond = 3;
        // Limits the duration, because the worker may never arrive in a crowd.
        float maxSeconds = MinTimeout + TimeoutPerTravelSecond * Vector3.Distance(position, Transform.Position) / speed;
        for (float time = 0; time < maxSeconds && !IsNear(position, within); time += Time.Delta)
        {
            SetWalkDestination(position, speed);
            yield return Wait.NextFrame;
            if (RequiredWalker.HasArrived) break;
        }
        Halt();
    }

    /// <summary>Returns whether the worker is within a horizontal distance of <paramref name="reach"/> units from a position.</summary>
    public bool IsNear(Vector3 position, float reach) => (position - Transform.Position).With(y: 0).LengthSquared() < reach * reach;

    /// <summary>Makes the worker stop walking.</summary>
    public void Halt()
    {
        RequiredWalker.Reset();
        CurrentWalkSpeed = 0;
    }

    /// <summary>Stops the worker before he hops or sits down. Other characters then no longer walk around him.</summary>
    public void LeaveGround()
    {
        Halt();
        RequiredWalker.IsEnabled = false;
    }

    public void PlayVoice(string sound) => Sound.Play(sound, Transform);

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        overrideRotation = null;
    }

    protected override void SetInAirAnimationState()
    {
        base.SetInAirAnimationState();
        RequiredWalker.IsEnabled = !isInAir && SnapPeg is null;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (RequiredWalker.IsActiveAndEnabled && !isDragged) CurrentWalkSpeed = RequiredWalker.Velocity.Length();
        if (currentWalkSpeed > BriskWalkSpeed) ResetNeckRotations();
        if (overrideRotation is { } rotation) Transform.Rotation = Transform.Rotation.MoveToward(rotation, 540 * Time.Delta);
    }
}
