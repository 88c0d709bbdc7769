namespace Mobbi.WorldAnimals;

/// <summary>
/// Sits on its perch and bounces. Each tap lets it flutter higher, until it flies off and leaves the perch to others for a while.
/// </summary>
public sealed class YellowBird : Animal
{
    const float LastFlyAmount = 1.3f;
    const float FlyTime = 1;
    const float StayTime = 6;
    const float ReturnTime = 3;
    const float BouncePause = 10;

    Coroutine? flight;
    Coroutine? bouncing;
    Vector3 perchedPos;
    int tapCount;

    public SoundClip flyingSquawkClip = null!;

    /// <summary>Where others may sit while it is away.</summary>
    public BaseSnapPeg? activePeg;

    /// <summary>How much higher each tap sends it.</summary>
    public float clickFlyIncreaseAmout = .77f;

    /// <summary>The tap that sends it off.</summary>
    public int maxCount = 3;

    /// <summary>From here on it is out of the picture.</summary>
    public float maxHeight = 7.1f;

    public BirdState State { get; private set; }

    public enum BirdState { Perched, Waiting, FlyingToTarget, ReturningToPerch }

    public override bool CanBeDragged => false;

    public override void BlinkEyes() { }

    public override void OnTap(PointerEvent eventData)
    {
        CameraEffects.Instance.OrNull()?.ResetCamera();
        if (Transform.Position.Y >= maxHeight || State is not (BirdState.Perched or BirdState.Waiting)) return;
        PlayOnce(flyingSquawkClip);
        tapCount++;
        animator.SetTrigger("FirstClick");
        animator.SetBool("Flying", true);
        bool isLast = tapCount >= maxCount;
        if (isLast) activePeg?.SetAvailable(true);
        Restart(ref flight, FlyUp(isLast ? LastFlyAmount : clickFlyIncreaseAmout));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        perchedPos = Transform.Position;
        activePeg?.SetAvailable(false);
        Perch();
    }

    void Perch()
    {
        State = BirdState.Perched;
        tapCount = 0;
        Restart(ref bouncing, BounceNowAndThen());
    }

    IEnumerator<Wait> BounceNowAndThen()
    {
        while (State == BirdState.Perched)
        {
            animator.SetTrigger("Bounce");
            PlayOnce(landAudio);
            yield return Wait.Seconds(BouncePause);
        }
    }

    IEnumerator<Wait> FlyUp(float amount)
    {
        State = BirdState.FlyingToTarget;
        Vector3 start = Transform.Position;
        Vector3 end = start.Add(y: amount);
        yield return Over(FlyTime, progress => Transform.Position = Blend.Slerp(start, end, progress));
        State = BirdState.Waiting;
        yield return Wait.Seconds(StayTime);
        while (activePeg is { IsAvailableAndUnoccupied: false }) yield return Wait.Frame;
        State = BirdState.ReturningToPerch;
        PlayOnce(flyingSquawkClip);
        activePeg?.SetAvailable(false);
        start = Transform.Position;
        yield return Over(ReturnTime, progress => Transform.Position = Vector3.Lerp(start, perchedPos, progress));
        animator.ResetTrigger("FirstClick");
        animator.SetBool("Flying", false);
        Perch();
    }
}
