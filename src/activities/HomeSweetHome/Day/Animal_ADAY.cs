namespace Mobbi.HomeSweetHome;

/// <summary>The family's cat or dog in the day sub-scene.</summary>
public sealed class Animal_ADAY : RoomTottle
{
    /// <summary>Number of waypoints that the pet passes during a chase.</summary>
    const int ChaseWaypointCount = 7;

    /// <summary>Distance within which a waypoint counts as reached, in units.</summary>
    const float WaypointDistance = .3f;

    public Transform initialPosition = null!;

    /// <summary>Position inside the house, just behind the front door.</summary>
    public Transform houseEntrance = null!;

    /// <summary>Position in the garden, just outside the front door.</summary>
    public Transform figHouseStartPosition = null!;

    /// <summary>Attach point in the pet's basket inside the house.</summary>
    public AttachPoint hidingPoint = null!;

    /// <summary>Waypoints of the pet's run around the garden.</summary>
    public Transform[] runPath = [];

    public ParticleSystem sleepingVFX = null!;
    public PassageDoor door = null!;

    public bool IsInside => AttachPoint == hidingPoint;

    public bool IsAsleep => CurrentState is SleepingState;

    /// <summary>Teleports the pet to a position, either asleep or awake.</summary>
    public void AppearAt(Transform target, bool isAsleep)
    {
        ResetToIdle();
        IsTappable = true;
        IsDraggable = true;
        Transform.SetPose(target.Position, target.Rotation);
        if (isAsleep) CloseEyes();
        else OpenEyes();
    }

    /// <summary>Puts the pet to sleep.</summary>
    public void CloseEyes()
    {
        TrySetState(new SleepingState());
        sleepingVFX.Play();
    }

    /// <summary>Wakes the pet.</summary>
    public void OpenEyes()
    {
        sleepingVFX.Stop();
        if (IsAsleep) TrySetState(new IdleState());
    }

    /// <summary>Coroutine that makes the pet run around the garden, chasing or fleeing from the other pet, and then sleep.</summary>
    /// <param name="delay">Delay before the run, in seconds.</param>
    public IEnumerator<Wait> Chase(FigureTask task, float delay)
    {
        OpenEyes();
        yield return Wait.Seconds(delay);
        var path = Enumerable.Range(0, ChaseWaypointCount).Select(i => runPath[i % runPath.Length]);
        yield return task.Run(RoundTrip(task, path, doRun: true, sleeps: true));
    }

    /// <summary>Coroutine that makes the pet run around the garden with the kids, and then return to its initial position.</summary>
    /// <param name="delay">Delay before the run, in seconds.</param>
    public IEnumerator<Wait> RunWithChildren(FigureTask task, float delay)
    {
        yield return Wait.Seconds(delay);
        yield return task.Run(RoundTrip(task, runPath, doRun: true, sleeps: false));
    }

    /// <summary>Coroutine that makes the pet follow the other pet for as long as the player drags it.</summary>
    public IEnumerator<Wait> Follow(FigureTask task, Animal_ADAY other)
    {
        OpenEyes();
        while (other.IsDragging)
        {
            yield return task.Seek(other.Transform, stoppingDistance: 1);
            yield return Wait.Seconds(.3f);
        }
    }

    /// <summary>Coroutine that makes the pet walk along a path, return to its initial position and sleep.</summary>
    public IEnumerator<Wait> WalkAlong(FigureTask task, Transform[] path) => RoundTrip(task, path, doRun: false, sleeps: true);

    /// <summary>Coroutine that makes the pet follow a path, and then return to its initial position.</summary>
    /// <param name="sleeps">Whether the pet falls asleep afterwards.</param>
    IEnumerator<Wait> RoundTrip(FigureTask task, IEnumerable<Transform> path, bool doRun, bool sleeps)
    {
        foreach (var target in path) yield return task.Seek(target, WaypointDistance, doRun);
        yield return Wait.For(ReturnToInitialPosition(task, sleeps));
    }

    /// <summary>Coroutine that makes the pet run back to its initial position.</summary>
    /// <param name="sleeps">Whether the pet falls asleep afterwards.</param>
    public IEnumerator<Wait> ReturnToInitialPosition(FigureTask task, bool sleeps)
    {
        yield return task.Seek(initialPosition, stoppingDistance: .2f, doRun: true);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        if (sleeps) CloseEyes();
    }

    /// <summary>Coroutine that makes the pet run into the house, to its basket.</summary>
    public IEnumerator<Wait> GoHome(FigureTask task)
    {
        OpenEyes();
        yield return task.Seek(figHouseStartPosition, stoppingDistance: .2f, doRun: true);
        IsTappable = false;
        IsDraggable = false;
        door.OpenDoor();
        yield return task.Seek(houseEntrance, stoppingDistance: .1f);
        yield return task.Seek(hidingPoint.Transform, stoppingDistance: .2f);
        AttachToPoint(hidingPoint);
    }
}
