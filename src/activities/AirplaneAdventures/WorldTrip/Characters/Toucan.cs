namespace Mobbi.AirplaneAdventures;

/// <summary>Cannot be carried. Each tap sends it higher, and after a while it comes back to its branch.</summary>
public sealed class Toucan : WW_Animal
{
    const float maxHeight = 7.1f, LastRise = 1.3f;

    public enum BirdState { Perched, Waiting, FlyingToTarget, ReturningToPerch, None }

    public SoundClip? flyingSquawkClip;

    /// <summary>Height gained with a tap.</summary>
    public float clickFlyIncreaseAmout = .77f;

    /// <summary>After this many taps in a row it leaves its branch to others.</summary>
    public int maxCount = 3;

    Coroutine? flight;
    BaseSnapPeg perch = null!;
    int tapCount;

    public BirdState State { get; private set; }

    public override bool CanBeDragged => false;

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (Transform.Position.Y >= maxHeight || State is not (BirdState.Perched or BirdState.Waiting)) return;
        PlayOnce(flyingSquawkClip);
        animator.SetTrigger("Fly");
        animator.SetBool("Flying", true);
        if (++tapCount >= maxCount)
        {
            perch.SetAvailable(true);
            DetachFromBaseSnapPeg(perch, false);
        }
        Restart(ref flight, FlyToTarget(tapCount < maxCount ? clickFlyIncreaseAmout : LastRise));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        perch = Seat!;
        PerchedReset();
    }

    // Its island may have been switched off while it flew.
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

    IEnumerator<Wait> FlyToTarget(float rise)
    {
        State = BirdState.FlyingToTarget;
        yield return Wait.For(Glide(Transform.Position.Add(y: rise), 1));
        yield return Wait.For(ReturnToPerch());
    }

    IEnumerator<Wait> ReturnToPerch()
    {
        State = BirdState.Waiting;
        yield return Wait.Seconds(6);
        // Somebody else may have sat down there.
        yield return Wait.Until(() => perch.AttachedItem is null or Toucan);
        perch.SetAvailable(false);
        State = BirdState.ReturningToPerch;
        PlayOnce(flyingSquawkClip);
        yield return Wait.For(Glide(perch.Transform.Position, 3));
        PerchedReset();
    }

    IEnumerator<Wait> Glide(Vector3 target, float seconds)
    {
        var start = Transform.Position;
        yield return Over(seconds, share => Transform.Position = Vector3.Lerp(start, target, share));
    }

    void PerchedReset()
    {
        State = BirdState.Perched;
        perch.SetAvailable(false);
        tapCount = 0;
        animator.ResetTrigger("Fly");
        animator.SetBool("Flying", false);
        flight = Run(Preen());
    }

    IEnumerator<Wait> Preen()
    {
        while (true)
        {
            animator.SetTrigger("Tap");
            HandleLandAudio();
            yield return Wait.Seconds(10);
        }
    }
}
