namespace Mobbi.AirplaneAdventures;

/// <summary>Toucan that flies higher with each tap, and later returns to its branch. It cannot be dragged.</summary>
public sealed class Toucan : WW_Animal
{
    const float maxHeight = 7.1f;
    const float FinalRise = 1.3f;

    public enum BirdState { Perched, Waiting, FlyingToTarget, ReturningToPerch, None }

    public SoundClip? flyingSquawkClip;

    /// <summary>Height that the toucan gains with each tap, in units.</summary>
    public float clickFlyIncreaseAmout = .77f;

    /// <summary>Number of taps after which the toucan leaves its branch, so that another character can sit there.</summary>
    public int maxCount = 3;

    Coroutine? flight;
    BaseSnapPeg perch = null!;
    int tapCount;

    public BirdState State { get; private set; }

    public override bool CanBeDragged => false;

    bool CanFlyUp => Transform.Position.Y < maxHeight && State is BirdState.Perched or BirdState.Waiting;

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (!CanFlyUp) return;
        PlayOnce(flyingSquawkClip);
        animator.SetTrigger("Fly");
        animator.SetBool("Flying", true);
        tapCount++;
        bool isLastTap = tapCount >= maxCount;
        if (isLastTap) LeavePerch();
        Restart(ref flight, FlyToTarget(isLastTap ? FinalRise : clickFlyIncreaseAmout));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        perch = Seat!;
        PerchedReset();
    }

    // Makes a flying toucan return to its branch, because its flight stops when its location is deactivated.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (State != BirdState.Perched) Restart(ref flight, ReturnToPerch());
        else if (flight is not null) PerchedReset();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (State == BirdState.Perched) Transform.Position = perch.Transform.Position;
    }

    void LeavePerch()
    {
        perch.SetAvailable(true);
        DetachFromBaseSnapPeg(perch, shouldDragDetach: false);
    }

    IEnumerator<Wait> FlyToTarget(float rise)
    {
        State = BirdState.FlyingToTarget;
        yield return Wait.For(FlyTo(Transform.Position.Add(y: rise), seconds: 1));
        yield return Wait.For(ReturnToPerch());
    }

    IEnumerator<Wait> ReturnToPerch()
    {
        State = BirdState.Waiting;
        yield return Wait.Seconds(6);
        // Waits until the branch is free, because another character may be sitting there.
        yield return Wait.Until(() => perch.AttachedItem is null or Toucan);
        perch.SetAvailable(false);
        State = BirdState.ReturningToPerch;
        PlayOnce(flyingSquawkClip);
        yield return Wait.For(FlyTo(perch.Transform.Position, seconds: 3));
        PerchedReset();
    }

    IEnumerator<Wait> FlyTo(Vector3 target, float seconds)
    {
        var start = Transform.Position;
        yield return Over(seconds, t => Transform.Position = Vector3.Lerp(start, target, t));
    }

    void PerchedReset()
    {
        State = BirdState.Perched;
        perch.SetAvailable(false);
        tapCount = 0;
        animator.ResetTrigger("Fly");
        animator.SetBool("Flying", false);
        flight = RunCoroutine(PreenPeriodically());
    }

    IEnumerator<Wait> PreenPeriodically()
    {
        while (true)
        {
            animator.SetTrigger("Tap");
            HandleLandAudio();
            yield return Wait.Seconds(10);
        }
    }
}
