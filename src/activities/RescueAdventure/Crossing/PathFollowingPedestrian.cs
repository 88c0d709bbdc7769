using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>
/// Leads a pedestrian along his path. He looks a step ahead: for the kerb, which is in the way as long as cars drive, for the road, for the
/// other side, and for whoever stands before him.
/// </summary>
public sealed class PathFollowingPedestrian : PathFollowerController
{
    /// <summary>What he looks out for: the marks of a crossing and other pedestrians.</summary>
    public const int PedestrianObstacle = 26;

    public const string StopForTraffic = "StopForTraffic";
    public const string InTraffic = "InTraffic";
    public const string Celebrate = "Celebrate";

    const float LookAhead = 1;
    const float EyeLevel = .6f;

    /// <summary>Seconds until he tries again.</summary>
    const float RetryDelay = 1;

    const float UnitsPerSecond = 2;

    public PedestrianPath pedestrianPath = null!;

    Animal body = null!;
    IPedestrian pedestrian = null!;
    Coroutine? trying;
    bool isSafeToWalk;
    bool hasStoppedForTraffic;
    bool isInTraffic;
    bool hasCelebrated;

    public bool IsWaiting => pedestrian.State == PedestrianState.Waiting;

    public bool IsBeforeStreet => pedestrian.State <= PedestrianState.Waiting;

    public bool IsSafeToWalk
    {
        get => pedestrian.State == PedestrianState.WalkingToStreet || isInTraffic || isSafeToWalk;
        set
        {
            isSafeToWalk = value;
            if (IsSafeToWalk) StartFollowing();
        }
    }

    public void SetPath(PedestrianPath on)
    {
        pedestrianPath = on;
        path = on.path;
        duration = path.GetLength(25) / UnitsPerSecond;
        pedestrian.State = PedestrianState.WalkingToStreet;
        SetProgress(0);
    }

    public void StartFollowing()
    {
        if (body.IsDragged || body.IsInAir || pedestrian.IsCelebrating) return;
        body.CurrentWalkSpeed = 1;
        doFollowPath = true;
    }

    public void StopFollowing()
    {
        trying?.Stop();
        body.CurrentWalkSpeed = 0;
        doFollowPath = false;
    }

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
        if (!doFollowPath) return;
        if (Physics.RayCast(new(position.Add(y: EyeLevel), Transform.Forward), LookAhead, 1u << PedestrianObstacle) is not { } hit) return;
        switch (hit.Object.Name)
        {
            case Celebrate: HitCelebrateBlock(); break;
            case InTraffic: HitTrafficBlock(); break;
            case StopForTraffic: HitRoadBlock(); break;
            default: HitOtherPedestrian(hit.Object.GetAbove<IPedestrian>()); break;
        }
    }

    // Nobody turns on the spot.
    protected override void SetRotation(Vector3 rot)
    {
        var targetRotation = Angle.LookRotation((rot - Transform.Position).With(y: 0));
        Transform.Rotation = doFollowPath
            ? Quaternion.Slerp(Transform.Rotation, targetRotation, MathF.Min(8 * Time.Delta, 1)) : targetRotation;
    }

    protected override void OnPathEnd()
    {
        base.OnPathEnd();
        if (progress >= 1) pedestrianPath.RemovePedestrian(this);
    }

    void ShouldStop()
    {
        StopFollowing();
        if (IsSafeToWalk) After(ref trying, RetryDelay, StartFollowing);
    }

    void HitRoadBlock()
    {
        ShouldStop();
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
        pedestrian.Celebrate(() =>
        {
            pedestrian.State = PedestrianState.WalkingAwayFromStreet;
            StartFollowing();
        });
    }

    void HitOtherPedestrian(IPedestrian? other)
    {
        ShouldStop();
        if (other is { State: PedestrianState.Waiting }) pedestrian.State = PedestrianState.Waiting;
    }
}
