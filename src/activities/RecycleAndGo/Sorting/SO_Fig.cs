namespace Mobbi.RecycleAndGo;

/// <summary>Somebody who helps: catches bags, passes them on and throws them into bins.</summary>
public sealed class SO_Fig : Carrier
{
    const float SetupDelay = .3f;
    const float FlightTime = .5f;
    const float JumpTime = .9f;
    const float OffscreenMargin = 1;

    /// <summary>Where it comes in, from beside the picture, and where it belongs.⧉2</summary>
    public AttachPoint pointA = null!;
    public AttachPoint pointB = null!;

    public PropHoldPoint bagHoldPoint = null!;

    public SO_Bag? Bag => bagHoldPoint.Attached as SO_Bag;

    /// <summary>Its hands are free, and nothing is on its way there.</summary>
    public bool CanCatch => !IsHoldingProp && !IsBusy && bagHoldPoint.IsAvailable;

    public void Setup()
    {
        StandOffscreen();
        After(SetupDelay, WalkIn);
    }

    /// <summary>Comes from beside the picture to its place, and waves.</summary>
    public void WalkIn()
    {
        StandOffscreen();
        Do(Arrive);
    }

    /// <summary>Jumps back to its place.</summary>
    public void JumpHome()
    {
        if (pointB.IsAvailable) Do(JumpBack);
    }

    /// <summary>Out of a bin. Whoever carries something cannot jump, and comes in anew.</summary>
    public void ClimbOut()
    {
        if (IsHoldingProp) WalkIn();
        else JumpHome();
    }

    /// <summary>Throws what it holds onto a place, which is kept for it from now on.</summary>
    public void Throw(SO_Bag bag, AttachPoint attachPoint, Action landed)
    {
        Swing();
        bag.ThrowTo(attachPoint, FlightTime, landed, ThrowingState.Release);
    }

    public void ThrowToOffscreen(SO_Bag bag, Transform point)
    {
        Swing();
        bag.ThrowTo(point, FlightTime, bag.Park, ThrowingState.Release);
    }

    /// <summary>A bag flies into these hands.</summary>
    public void Catch(SO_Bag bag) => bag.ThrowTo(bagHoldPoint, FlightTime, () => Take(bag));

    /// <summary>The bag has arrived.</summary>
    public void Take(SO_Bag bag)
    {
        // Whoever is on its way goes on.
        if (!IsBusy) TrySetState(new IdleState());
        bagHoldPoint.Attach(bag);
        if (!bag.IsAttached) bag.Park();
    }

    void StandOffscreen()
    {
        Rest();
        bool isLeft = pointB.Transform.Position.X < 0;
        var camera = Camera.For(this);
        pointA.Transform.Position = isLeft ? camera.LeftEdge(pointB.Transform.Position, OffscreenMargin)
            : camera.RightEdge(pointB.Transform.Position, OffscreenMargin);
        Transform.SetPose(pointA.Transform.Position, pointA.Transform.Rotation);
    }

    void Swing() => TrySetState(new ThrowingState(new IdleState()));

    IEnumerator<Wait> JumpBack(FigureTask task)
    {
        yield return task.HopTo(() => pointB.Transform, JumpTime, height: 2);
        AttachToPoint(pointB);
    }

    IEnumerator<Wait> Arrive(FigureTask task)
    {
        yield return Wait.Frame;
        yield return task.Seek(pointB.Transform, .01f);
        yield return task.TurnTo(Camera.For(this).Transform);
        yield return task.Gesture(() => WaveAt(null));
        yield return task.Idle();
        AttachToPoint(pointB);
    }
}
