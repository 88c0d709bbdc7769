namespace Mobbi.WorldAnimals;

/// <summary>
/// Bird that flies higher with each tap, until it leaves the view for some seconds. Meanwhile, other characters can use its perch.
/// </summary>
public sealed class YellowBird : Animal
{
    /// <summary>Height gained by the bird with the last tap before it leaves the view, in units.</summary>
    const float LastRiseDistance = 1.3f;

    const float FlyTime = 1;

    /// <summary>Time that the bird stays airborne after a tap, in seconds.</summary>
    const float HoverTime = 6;

    const float ReturnTime = 3;

    /// <summary>Interval between the bird's bounces on its perch, in seconds.</summary>
    const float BounceInterval = 10;

    public enum BirdState { Perched, Waiting, FlyingToTarget, ReturningToPerch }

    public SoundClip flyingSquawkClip = null!;

    /// <summary>Peg for other characters on the bird's perch, available only while the bird is away. Null if there is none.</summary>
    public BaseSnapPeg? activePeg;

    /// <summary>Height gained by the bird with each tap except the last, in units.</summary>
    public float clickFlyIncreaseAmout = .77f;

    /// <summary>Number of taps that make the bird leave the view.</summary>
    public int maxCount = 3;

    /// <summary>Y coordinate from which the bird is off-screen and cannot be tapped.</summary>
    public float maxHeight = 7.1f;

    Coroutine? flight;
    Coroutine? bouncing;
    Vector3 perchedPos;
    int tapCount;

    public BirdState State { get; private set; }

    public override bool CanBeDragged => false;

    bool CanFlyUp => State is BirdState.Perched or BirdState.Waiting && Transform.Position.Y < maxHeight;

    public override void BlinkEyes() { }

    public override void OnTap(PointerEvent eventData)
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        if (!CanFlyUp) return;
        PlayOnce(flyingSquawkClip);
        tapCount++;
        animator.SetTrigger("FirstClick");
        animator.SetBool("Flying", true);
        bool leavesView = tapCount >= maxCount;
        if (leavesView) activePeg?.SetAvailable(true);
        Restart(ref flight, FlyUpAndReturn(leavesView ? LastRiseDistance : clickFlyIncreaseAmout));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        perchedPos = Transform.Position;
        activePeg?.SetAvailable(false);
        StartPerching();
    }

    void StartPerching()
    {
        State = BirdState.Perched;
        tapCount = 0;
        Restart(ref bouncing, BouncePeriodically());
    }

    IEnumerator<Wait> BouncePeriodically()
    {
        while (State == BirdState.Perched)
        {
            animator.SetTrigger("Bounce");
            PlayOnce(landAudio);
            yield return Wait.Seconds(BounceInterval);
        }
    }

    IEnumerator<Wait> FlyUpAndReturn(float amount)
    {
        State = BirdState.FlyingToTarget;
        yield return FlyUp(amount);
        State = BirdState.Waiting;
        yield return Wait.Seconds(HoverTime);
        while (activePeg is { IsAvailableAndUnoccupied: false }) yield return Wait.NextFrame;
        State = BirdState.ReturningToPerch;
        PlayOnce(flyingSquawkClip);
        activePeg?.SetAvailable(false);
        yield return FlyToPerch();
        animator.ResetTrigger("FirstClick");
        animator.SetBool("Flying", false);
        StartPerching();
    }

    Wait FlyUp(float amount)
    {
        Vector3 start = Transform.Position;
        Vector3 end = start.Add(y: amount);
        return Over(FlyTime, progress => Transform.Position = Blend.Slerp(start, end, progress));
    }

    Wait FlyToPerch()
    {
        Vector3 start = Transform.Position;
        return Over(ReturnTime, progress => Transform.Position = Vector3.Lerp(start, perchedPos, progress));
    }
}
