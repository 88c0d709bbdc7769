namespace Mobbi.HomeSweetHome;

/// <summary>Component for the cat or the dog of the family in the day sub-scene.</summary>
public sealed class Animal_ADAY : RoomTottle
{
    /// <summary>Number of waypoints to which the animal runs during a chase.</summary>
    const int ChaseWaypointCount = 7;

    /// <summary>Distance from a waypoint at which the animal heads for the next one, in units.</summary>
    const float WaypointDistance = .3f;

    public Transform initialPosition = null!;

    /// <summary>Position inside the house, just behind the front door.</summary>
    public Transform houseEntrance = null!;

    /// <summary>Position in the garden, in front of the front door.</summary>
    public Transform figHouseStartPosition = null!;

    /// <summary>Attach point of the animal's basket inside the house.</summary>
    public AttachPoint hidingPoint = null!;

    /// <summary>Waypoints in the garden between which the animal runs.</summary>
    public Transform[] runPath = [];

    public ParticleSystem sleepingVFX = null!;
    public PassageDoor door = null!;

    public bool IsInside => AttachPoint == hidingPoint;

    public bool IsAsleep => CurrentState is SleepingState;

    /// <summary>Places the animal at a position without any movement, either asleep or awake.</summary>
    public void AppearAt(Transform target, bool isAsleep)
    {
        ResetToIdle();
        IsTappable = true;
        IsDraggable = true;
        Transform.SetPose(target.Position, target.Rotation);
        if (isAsleep) CloseEyes();
        else OpenEyes();
    }

    /// <summary>Puts the animal to sleep.</summary>
    public void CloseEyes()
    {
        TrySetState(new SleepingState());
        sleepingVFX.Play();
    }

    /// <summary>Wakes the animal.</summary>
    public void OpenEyes()
    {
        sleepingVFX.Stop();
        if (IsAsleep) TrySetState(new IdleState());
    }

    /// <summary>
    /// Coroutine in which the animal runs around the garden to chase the other animal or escape from it, and then sleeps.
    /// </summary>
    /// <param name="delay">Delay before the run, in seconds.</param>
    public IEnumerator<Wait> Chase(FigureTask task, float delay)
    {
        OpenEyes();
        yield return Wait.Seconds(delay);
        var path = Enumerable.Range(0, ChaseWaypointCount).Select(i => runPath[i % runPath.Length]);
        yield return task.Run(RoundTrip(task, path, doRun: true, sleeps: true));
    }

    /// <summary>Coroutine in which the animal runs around with the children, and then returns to its initial position.</summary>
    /// <param name="delay">Delay before the run, in seconds.</param>
    public IEnumerator<Wait> RunWithChildren(FigureTask task, float delay)
    {
        yield return Wait.Seconds(delay);
        yield return task.Run(RoundTrip(task, runPath, doRun: true, sleeps: false));
    }

    /// <summary>Coroutine in which the animal follows the other animal, which the player is dragging.</summary>
    public IEnumerator<Wait> Follow(FigureTask task, Animal_ADAY other)
    {
        OpenEyes();
        while (other.IsDragging)
        {
            yield return task.Seek(other.Transform, stoppingDistance: 1);
            yield return Wait.Seconds(.3f);
        }
    }

    /// <summary>Coroutine in which the animal walks along a path, returns to its initial position and sleeps.</summary>
    public IEnumerator<Wait> WalkAlong(FigureTask task, Transform[] path) => RoundTrip(task, path, doRun: false, sleeps: true);

    /// <summary>Coroutine in which the animal follows a path of waypoints, and then returns to its initial position.</summary>
    /// <param name="sleeps">Whether the animal sleeps afterwards.</param>
    IEnumerator<Wait> RoundTrip(FigureTask task, IEnumerable<Transform> path, bool doRun, bool sleeps)
    {
        foreach (var target in path) yield return task.Seek(target, WaypointDistance, doRun);
        yield return Wait.For(ReturnToInitialPosition(task, sleeps));
    }

    /// <summary>Coroutine in which the animal runs back to its initial position.</summary>
    /// <param name="sleeps">Whether the animal sleeps afterwards.</param>
    public IEnumerator<Wait> ReturnToInitialPosition(FigureTask task, bool sleeps)
    {
        yield return task.Seek(initialPosition, stoppingDistance: .2f, doRun: true);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        if (sleeps) CloseEyes();
    }

    /// <summary>Coroutine in which the animal runs into the house.</summary>
    public IEnumerator<Wait> GoHome(FigureTask task)
    {
        OpenEyes();
        yield return task.Seek(figHouseStartPosition, stoppingDistance: .2f, doRun: true);
        IsTappable = false;
        IsDraggable = false;
        door.OpenDoor();
        yield return task.Seek(houseEntrance, stoppingDistance: .1f);
        AttachToPoint(hidingPoint);
    }
}
