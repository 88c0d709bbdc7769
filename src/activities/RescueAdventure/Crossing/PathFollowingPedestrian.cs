using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>
/// Moves a pedestrian along a path across the road. Detects markers and other pedestrians ahead with a raycast, and waits at the kerb while
/// traffic is moving.
/// </summary>
public sealed class PathFollowingPedestrian : PathFollowerController
{
    /// <summary>Physics layer of the pedestrians and of the markers at the pedestrian crossing.</summary>
    public const int PedestrianObstacle = 26;

    /// <summary>Length of the raycast that detects obstacles ahead of a pedestrian, in units.</summary>
    const float LookAhead = 1;

    /// <summary>Height above the ground of the raycast that detects obstacles ahead of a pedestrian, in units.</summary>
    const float EyeLevel = .6f;

    /// <summary>Delay before a blocked pedestrian tries to walk on, in seconds.</summary>
    const float RetryDelay = 1;

    /// <summary>Walking speed of the pedestrians, in units per second.</summary>
    const float WalkSpeed = 2;

    /// <summary>Number of samples used to measure the length of a path.</summary>
    const int PathLengthSamples = 25;

    const uint ObstacleMask = 1u << PedestrianObstacle;

    public PedestrianPath pedestrianPath = null!;

    Animal body = null!;
    IPedestrian pedestrian = null!;
    Coroutine? retrying;
    Coroutine? landing;
    bool isSafeToWalk;
    bool hasStoppedForTraffic;
    bool isInTraffic;
    bool hasCelebrated;

    public bool IsWaiting => pedestrian.State == PedestrianState.Waiting;

    /// <summary>Whether the pedestrian has yet to step onto the road.</summary>
    public bool IsBeforeStreet => pedestrian.State <= PedestrianState.Waiting;

    /// <summary>
    /// Whether the pedestrian may keep walking. Always true on the way to the kerb and on the road. Setting it to true resumes the walk.
    /// </summary>
    public bool IsSafeToWalk
    {
        get => pedestrian.State == PedestrianState.WalkingToStreet || isInTraffic || isSafeToWalk;
        set
        {
            isSafeToWalk = value;
            if (IsSafeToWalk) StartFollowing();
        }
    }

    /// <summary>Assigns a path across the road, and moves the pedestrian to its start.</summary>
    public void SetPath(PedestrianPath newPath)
    {
        pedestrianPath = newPath;
        path = newPath.path;
        duration = newPath.path.GetLength(PathLengthSamples) / WalkSpeed;
        pedestrian.State = PedestrianState.WalkingToStreet;
        SetProgress(0);
    }

    /// <summary>
    /// Starts or resumes the pedestrian's walk. Has no effect while the pedestrian is being dragged, airborne or celebrating.
    /// </summary>
    public void StartFollowing()
    {
        if (body.IsDragged || body.IsInAir || pedestrian.IsCelebrating) return;
        body.CurrentWalkSpeed = 1;
        doFollowPath = true;
    }

    public void StopFollowing()
    {
        retrying?.Stop();
        body.CurrentWalkSpeed = 0;
        doFollowPath = false;
    }

    /// <summary>Pauses the walk while the player drags the pedestrian.</summary>
    public void PauseForDrag()
    {
        landing?.Stop();
        StopFollowing();
    }

    /// <summary>Resumes the walk once the dropped pedestrian has landed.</summary>
    public void ContinueAfterLanding() => body.Restart(ref landing, WalkOnAfterLanding());

    protected override void OnCreated()
    {
        base.OnCreated();
        doFollowPath = false;
        rotateToPath = true;
        pathFollower = Transform;
        body = this.Require<Animal>();
        pedestrian = this.Require<IPedestrian>();
    }

    protected override void SetPosition(Vector3 position)
    {
        base.SetPosition(position);
        if (doFollowPath && FindObstacleAhead(position) is { } obstacle) ReactTo(obstacle);
    }

    SceneObject? FindObstacleAhead(Vector3 position)
    {
        var ray = new Ray(position.Add(y: EyeLevel), Transform.Forward);
        return Physics.RayCast(ray, LookAhead, ObstacleMask)?.Object;
    }

    /// <summary>Reacts to an obstacle ahead: a marker on the path, or another pedestrian.</summary>
    void ReactTo(SceneObject obstacle)
    {
        switch (obstacle.Get<CrossingMarker>()?.type)
        {
            case CrossingMarker.MarkerType.Celebrate: HitCelebrateBlock(); break;
            case CrossingMarker.MarkerType.InTraffic: HitTrafficBlock(); break;
            case CrossingMarker.MarkerType.StopForTraffic: HitRoadBlock(); break;
            default:
                if (!ComesFromOtherSide(obstacle)) HitOtherPedestrian(obstacle.GetInParents<IPedestrian>());
                break;
        }
    }

    /// <summary>
    /// Whether another pedestrian comes from the opposite side. Both turn towards the road before they meet. If they stopped, each would
    /// wait for the other.
    /// </summary>
    bool ComesFromOtherSide(SceneObject other) => Vector3.Dot(other.Transform.Forward, Transform.Forward) < -.5f;

    // Rotates the pedestrian smoothly while it walks.
    protected override void SetRotation(Vector3 lookTarget)
    {
        const float TurnRate = 8;
        var targetRotation = Angle.LookRotation((lookTarget - Transform.Position).With(y: 0));
        Transform.Rotation = doFollowPath
            ? Quaternion.Slerp(Transform.Rotation, targetRotation, MathF.Min(TurnRate * Time.Delta, 1))
            : targetRotation;
    }

    protected override void OnPathEnd()
    {
        base.OnPathEnd();
        if (progress >= 1) pedestrianPath.RemovePedestrian(this);
    }

    IEnumerator<Wait> WalkOnAfterLanding()
    {
        while (body.IsInAir || !body.IsIdle()) yield return Wait.NextFrame;
        StartFollowing();
    }

    void StopAndRetry()
    {
        StopFollowing();
        if (IsSafeToWalk) After(ref retrying, RetryDelay, StartFollowing);
    }

    void HitRoadBlock()
    {
        StopAndRetry();
        if (hasStoppedForTraffic) return;
        hasStoppedForTraffic = true;
        pedestrian.State = PedestrianState.Waiting;
    }

    void HitTrafficBlock()
    {
        if (isInTraffic) return;
        isInTraffic = true;
        pedestrianPath.AddPedestrianToTraffic(this);
        pedestrian.State = PedestrianState.Crossing;
    }

    void HitCelebrateBlock()
    {
        if (hasCelebrated) return;
        hasCelebrated = true;
        pedestrianPath.RemovePedestrianFromTraffic(this);
        pedestrian.State = PedestrianState.Celebrating;
        StopFollowing();
        pedestrian.Celebrate(WalkAway);
    }

    void WalkAway()
    {
        pedestrian.State = PedestrianState.WalkingAwayFromStreet;
        StartFollowing();
    }

    void HitOtherPedestrian(IPedestrian? other)
    {
        StopAndRetry();
        if (other is { State: PedestrianState.Waiting }) pedestrian.State = PedestrianState.Waiting;
    }
}
