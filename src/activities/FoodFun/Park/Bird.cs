namespace Mobbi.FoodFun;

/// <summary>Flutters higher at each tap. At last it gives up its perch for people to sit on, and comes back when that is free.</summary>
public sealed class Bird : Animal
{
    public enum BirdState { Perched, Waiting, FlyingToTarget, ReturningToPerch }

    public SoundClip flyingSquawkClip = null!;

    /// <summary>Its perch.</summary>
    public BaseSnapPeg activePeg = null!;

    public float clickFlyIncreaseAmout = .77f;

    /// <summary>The tap at which it gives up its perch.</summary>
    public int maxCount = 3;

    /// <summary>It rises no further, and answers a tap there by a squawk.</summary>
    public float maxHeight = 7.1f;

    Coroutine? flight;
    Vector3 perchedPos;
    int tapCount;

    public BirdState State { get; private set; }

    public override bool CanBeDragged => false;

    public override void OnTap(PointerEvent eventData)
    {
        if (State is not (BirdState.Perched or BirdState.Waiting)) return;
        PlayOnce(flyingSquawkClip);
        TapFly();
    }

    public override void BlinkEyes() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        perchedPos = Transform.Position;
        activePeg.SetAvailable(false);
        PerchedReset();
    }

    void PerchedReset()
    {
        State = BirdState.Perched;
        tapCount = 0;
        flight = Run(NoInteractionAnimation());
    }

    void TapFly()
    {
        animator.SetTrigger("FirstClick");
        animator.SetBool("Flying", true);
        bool givesUp = ++tapCount >= maxCount;
        if (givesUp) activePeg.SetAvailable(true);
        float rise = givesUp ? 1.3f : clickFlyIncreaseAmout;
        Restart(ref flight, FlyToTarget(MathF.Min(rise, maxHeight - Transform.Position.Y)));
    }

    IEnumerator<Wait> NoInteractionAnimation()
    {
        while (true)
        {
            animator.SetTrigger("Bounce");
            HandleLandAudio();
            yield return Wait.Seconds(10);
        }
    }

    IEnumerator<Wait> FlyToTarget(float rise)
    {
        State = BirdState.FlyingToTarget;
        var start = Transform.Position;
        yield return Over(1, progress => Transform.Position = Blend.Slerp(start, start.Add(y: rise), progress));
        flight = Run(ReturnToPerchDelay());
    }

    IEnumerator<Wait> ReturnToPerchDelay()
    {
        State = BirdState.Waiting;
        yield return Wait.Seconds(6);
        yield return Wait.Until(() => activePeg.IsAvailableAndUnoccupied);
        flight = Run(ReturnToPerch());
    }

    IEnumerator<Wait> ReturnToPerch()
    {
        State = BirdState.ReturningToPerch;
        PlayOnce(flyingSquawkClip);
        activePeg.SetAvailable(false);
        yield return Wait.For(Transform.MoveTo(perchedPos, 3).Eased(Ease.Linear));
        animator.SetBool("Flying", false);
        PerchedReset();
    }
}
