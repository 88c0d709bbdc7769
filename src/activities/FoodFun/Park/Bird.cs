namespace Mobbi.FoodFun;

/// <summary>
/// Bird on a branch in the park. Flies a little higher with each tap, and finally leaves its perch so that characters can sit there.
/// Returns once the perch is free.
/// </summary>
public sealed class Bird : Animal
{
    public enum BirdState { Perched, Waiting, FlyingToTarget, ReturningToPerch }

    /// <summary>Height that the bird rises when it leaves its perch, in units.</summary>
    const float LeavingRise = 1.3f;

    public SoundClip flyingSquawkClip = null!;

    /// <summary>Snap peg on the bird's perch, available to characters while the bird is away.</summary>
    public BaseSnapPeg activePeg = null!;

    /// <summary>Height that the bird rises with each tap, in units.</summary>
    public float clickFlyIncreaseAmout = .77f;

    /// <summary>Number of taps that make the bird leave its perch.</summary>
    public int maxCount = 3;

    /// <summary>Maximum y position of the bird. Once there, it only squawks when tapped.</summary>
    public float maxHeight = 7.1f;

    Coroutine? activity;
    Vector3 perchedPos;
    int tapCount;

    public BirdState State { get; private set; }

    public override bool CanBeDragged => false;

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
        activity = RunCoroutine(NoInteractionAnimation());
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

    public override void OnTap(PointerEvent eventData)
    {
        if (State is not (BirdState.Perched or BirdState.Waiting)) return;
        PlayOnce(flyingSquawkClip);
        TapFly();
    }

    void TapFly()
    {
        animator.SetTrigger("FirstClick");
        animator.SetBool("Flying", true);
        tapCount++;
        bool leavesPerch = tapCount >= maxCount;
        if (leavesPerch) activePeg.SetAvailable(true);
        float rise = leavesPerch ? LeavingRise : clickFlyIncreaseAmout;
        float maxRise = maxHeight - Transform.Position.Y;
        Restart(ref activity, FlyToTarget(MathF.Min(rise, maxRise)));
    }

    IEnumerator<Wait> FlyToTarget(float rise)
    {
        State = BirdState.FlyingToTarget;
        var start = Transform.Position;
        yield return Over(1, progress => Transform.Position = Blend.Slerp(start, start.Add(y: rise), progress));
        activity = RunCoroutine(ReturnToPerchDelay());
    }

    IEnumerator<Wait> ReturnToPerchDelay()
    {
        State = BirdState.Waiting;
        yield return Wait.Seconds(6);
        yield return Wait.Until(() => activePeg.IsAvailableAndUnoccupied);
        activity = RunCoroutine(ReturnToPerch());
    }

    IEnumerator<Wait> ReturnToPerch()
    {
        State = BirdState.ReturningToPerch;
        PlayOnce(flyingSquawkClip);
        activePeg.SetAvailable(false);
        yield return Wait.For(Transform.MoveTo(perchedPos, seconds: 3).WithEase(Ease.Linear));
        animator.SetBool("Flying", false);
        PerchedReset();
    }

    public override void BlinkEyes() { }
}
