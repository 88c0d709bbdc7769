namespace Mobbi.RacingCars;

/// <summary>Drive of a car that overtakes the player. It catches up from behind and then follows its lane past the player.</summary>
sealed class PassingCarDrive(RoadManager_GPRX roadManager)
{
    /// <summary>Initial distance of the overtaking car behind the player's car, in units.</summary>
    const float StartDistance = 10;

    /// <summary>Distance before the start of its path at which the overtaking car has caught up, in units.</summary>
    const float Lead = 1.8f;

    /// <summary>Time the overtaking car takes to catch up from behind, in seconds.</summary>
    const float CatchUpSeconds = .35f;

    /// <summary>Time the overtaking car takes to drive through one road segment, in seconds.</summary>
    const float SecondsPerSegment = 1;

    // Paths of the lane through the road segments, in the order in which the car drives through them.
    readonly List<WayPath> passingWayPaths = [];

    int passingCarLaneIndex;
    PathFollower_GPRX? pathFollowerController;

    /// <summary>Whether the overtaking car is still catching up from behind.</summary>
    public bool IsCatchingUp { get; private set; }

    public bool IsRunning => roadManager.passingCar.Object.IsActive;

    Transform Carrier => roadManager.passingCar.Carrier;

    /// <summary>Makes a random car overtake the player, starting from behind.</summary>
    /// <param name="segments">Road segments ahead of the player.</param>
    public void Start(float laneX, int lane, IEnumerable<Road_GPRX> segments)
    {
        passingCarLaneIndex = lane;
        IsCatchingUp = true;
        Carrier.SetPose(new(laneX, 0, roadManager.car.Carrier.Position.Z - StartDistance), Quaternion.Identity);
        roadManager.passingCar.Object.IsActive = true;
        roadManager.passingCar.CarComponentBuilder.RandomCar();
        passingWayPaths.Clear();
        foreach (var segment in segments) AddSegment(segment);
        CatchUp();
    }

    /// <summary>Extends the path of the overtaking car by a road segment.</summary>
    public void AddSegment(Road_GPRX segment) => passingWayPaths.Add(segment.passingWayPaths[passingCarLaneIndex]);

    /// <summary>Removes the overtaking car from the road. Does nothing if there is none.</summary>
    public void End()
    {
        Tweening.Kill(Carrier);
        roadManager.passingCar.Object.IsActive = false;
        pathFollowerController?.Remove();
        pathFollowerController = null;
        IsCatchingUp = false;
    }

    void CatchUp()
    {
        float pathStartZ = passingWayPaths[0].GetPoint(0).Z;
        Carrier.MoveTo(CatchUpSeconds, z: pathStartZ - Lead).WithEase(Ease.Linear).WhenDone(() =>
        {
            IsCatchingUp = false;
            PassingCarFollowRoad(0);
        });
    }

    void PassingCarFollowRoad(int index)
    {
        if (index >= passingWayPaths.Count)
        {
            End();
            return;
        }
        pathFollowerController?.Remove();
        pathFollowerController = roadManager.Object.Add<PathFollower_GPRX>(follower => follower.Initialize(passingWayPaths[index],
            PathFollowerController.PathFollowMode.Once, rotateToPath: true, Carrier, SecondsPerSegment,
            () => PassingCarFollowRoad(index + 1)));
    }
}
