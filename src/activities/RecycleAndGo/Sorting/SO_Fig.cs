namespace Mobbi.RecycleAndGo;

/// <summary>Helper in the sorting hall: a figure that catches bags, passes them on to other helpers or throws them into the bins.</summary>
public sealed class SO_Fig : CarryingTottle
{
    const float SetupDelay = .3f;
    const float FlightTime = .5f;
    const float JumpTime = .9f;
    const float OffscreenMargin = 1;

    /// <summary>Off-screen attach point from which the figure enters the sorting hall.</summary>
    public AttachPoint pointA = null!;

    /// <summary>Attach point for the figure's place in the sorting hall.</summary>
    public AttachPoint pointB = null!;

    /// <summary>Corner of the figure's way into the sorting hall, behind the bins.</summary>
    public Transform corner = null!;

    public PropHoldPoint bagHoldPoint = null!;

    public SO_Bag? Bag => bagHoldPoint.Attached as SO_Bag;

    /// <summary>Whether the figure can catch a bag: it is not busy, its hands are free, and no other bag is on its way.</summary>
    public bool CanCatch => !IsHoldingProp && !IsBusy && bagHoldPoint.IsAvailable;

    public void Setup()
    {
        StandOffscreen();
        After(SetupDelay, WalkIn);
    }

    /// <summary>Makes the figure enter from off-screen, walk to its place in the sorting hall and wave.</summary>
    public void WalkIn()
    {
        StandOffscreen();
        StartTask(Arrive);
    }

    /// <summary>Makes the figure jump back to its place in the sorting hall.</summary>
    public void JumpHome()
    {
        if (pointB.IsAvailable) StartTask(JumpBack);
    }

    /// <summary>
    /// Makes the figure get out of a bin. It jumps back to its place in the sorting hall, or walks in again from off-screen if it is
    /// holding something.
    /// </summary>
    public void ClimbOut()
    {
        if (IsHoldingProp) WalkIn();
        else JumpHome();
    }

    /// <summary>Makes the figure throw a bag to an attach point, which is reserved for the bag.</summary>
    public void Throw(SO_Bag bag, AttachPoint attachPoint, Action onLanded)
    {
        AnimateThrow();
        bag.ThrowTo(attachPoint, FlightTime, onLanded, ThrowingState.ReleaseSeconds);
    }

    public void ThrowToOffscreen(SO_Bag bag, Transform point)
    {
        AnimateThrow();
        bag.ThrowTo(point, FlightTime, bag.Park, ThrowingState.ReleaseSeconds);
    }

    /// <summary>Makes a bag fly into the figure's hands.</summary>
    public void Catch(SO_Bag bag) => bag.ThrowTo(bagHoldPoint, FlightTime, () => Take(bag));

    /// <summary>Puts a bag that has arrived into the figure's hands.</summary>
    public void Take(SO_Bag bag)
    {
        // A busy figure continues with its task.
        if (!IsBusy) TrySetState(new IdleState());
        bagHoldPoint.Attach(bag);
        if (!bag.IsAttached) bag.Park();
    }

    void StandOffscreen()
    {
        ResetToIdle();
        var position = corner.Position;
        var camera = Camera.GetCameraOf(this);
        pointA.Transform.Position =
            position.X < 0 ? camera.GetLeftEdge(position, OffscreenMargin) : camera.GetRightEdge(position, OffscreenMargin);
        Transform.SetPose(pointA.Transform.Position, pointA.Transform.Rotation);
    }

    void AnimateThrow() => TrySetState(new ThrowingState(new IdleState()));

    IEnumerator<Wait> JumpBack(FigureTask task)
    {
        yield return task.HopTo(() => pointB.Transform, JumpTime, height: 2);
        AttachToPoint(pointB);
    }

    IEnumerator<Wait> Arrive(FigureTask task)
    {
        yield return Wait.NextFrame;
        yield return task.Seek(corner, stoppingDistance: .1f);
        yield return task.Seek(pointB.Transform, stoppingDistance: .01f);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        yield return task.PlayGesture(WaveAtCamera);
        yield return task.WaitUntilReady();
        AttachToPoint(pointB);
    }
}
