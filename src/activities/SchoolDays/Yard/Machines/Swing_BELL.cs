namespace Mobbi.SchoolDays;

/// <summary>The swing. Each tap makes it swing higher; left alone it comes to rest, and all celebrate whoever has sat on it.</summary>
public sealed class Swing_BELL : AbstractTappable
{
    public enum Velocity { Slow, Medium, Fast, None }

    public AttachPoint attachPoint = null!;

    /// <summary>What swings, about its own x.</summary>
    public Transform swingTransform = null!;

    public float slowRotation = 25;
    public float mediumRotation = 40;
    public float fastRotation = 70;

    /// <summary>Seconds from one side to the other.⧉3</summary>
    public float slowSpeedDuration = 1.2f;
    public float mediumSpeedDuration = .8f;
    public float fastSpeedDuration = .5f;

    /// <summary>Seconds that it goes on after the last tap, and after somebody has got off.⧉2</summary>
    public float cooldown = 10;
    public float cooldownWithoutRider = 4;

    public Transform topFlower = null!;
    public Transform bottomFlower = null!;

    Coroutine? swinging;
    int tappedTimes;
    float swingTime;
    bool isFlowerSpinning;

    public Velocity CurrentVelocity { get; private set; } = Velocity.None;

    Tottle_BELL? Rider => attachPoint.Attached as Tottle_BELL;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>A tap on it, or on somebody who sits there.</summary>
    public void HandleOnTap()
    {
        Yard.ResetTimeout();
        swingTime = cooldown;
        CurrentVelocity = ++tappedTimes switch { 1 => Velocity.Slow, 2 => Velocity.Medium, _ => Velocity.Fast };
        if (swinging is not { IsRunning: true }) swinging = Run(Swing());
    }

    /// <summary>For whoever wants to get on: it ends its last swing, until somebody else sits on it or it hangs still.</summary>
    public Wait ComeToRest()
    {
        if (attachPoint.IsAvailable) swingTime = 0;
        return Wait.Until(() => !attachPoint.IsAvailable || CurrentVelocity == Velocity.None);
    }

    /// <summary>Both flowers spin. Wired to each of them.</summary>
    public void OnTouchFlower()
    {
        if (isFlowerSpinning) return;
        isFlowerSpinning = true;
        Yard.ResetTimeout();
        Sound.Restart(SFX.default_harp_gliss_short, Transform);
        topFlower.SpinBy(new(0, 0, 720), 1);
        bottomFlower.SpinBy(new(0, 0, 360), 1).WhenKilled(() => isFlowerSpinning = false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        attachPoint.OnItemAttached += HandleAttached;
        attachPoint.OnItemDetached += HandleDetached;
    }

    protected override void HandleTap() => HandleOnTap();

    protected override void OnUpdate()
    {
        if (swingTime <= 0) return;
        swingTime -= Time.Delta;
        if (swingTime <= 3) CurrentVelocity = Velocity.Slow;
        else if (swingTime < 6 && CurrentVelocity == Velocity.Fast) CurrentVelocity = Velocity.Medium;
    }

    void HandleAttached(IAttachable item, AttachPoint point)
    {
        if (item is not Tottle_BELL figure) return;
        figure.ResetNeck();
        figure.CancelDrag();
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.Swing;
        HandleOnTap();
    }

    /// <summary>Without a rider it slows down at once, and soon comes to rest.</summary>
    void HandleDetached(IAttachable item, AttachPoint point)
    {
        if (item is not Tottle_BELL figure) return;
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.None;
        if (swingTime <= 0) return;
        swingTime = cooldownWithoutRider;
        CurrentVelocity = Velocity.Slow;
    }

    IEnumerator<Wait> Swing()
    {
        do
        {
            for (float way = -1; swingTime > 0; way = -way)
            {
                var (angle, seconds) = CurrentVelocity switch
                {
                    Velocity.Fast => (fastRotation, fastSpeedDuration),
                    Velocity.Medium => (mediumRotation, mediumSpeedDuration),
                    _ => (slowRotation, slowSpeedDuration),
                };
                Sound.PlayIfIdle(CurrentVelocity == Velocity.Fast ? SFX.sd_swish_small : SFX.sd_swing_squeak, Transform);
                Rider?.CanLookAround = false;
                yield return Wait.For(swingTransform.RotateLocalTo(new Vector3(way * angle, 0, 0), seconds).Eased(Ease.InOutSine));
            }
            tappedTimes = 0;
            if (Rider is not null) Yard.Celebrate();
            Sound.PlayIfIdle(SFX.sd_swing_squeak, Transform);
            yield return Wait.For(swingTransform.RotateLocalTo(default(Vector3), slowSpeedDuration).Eased(Ease.InOutSine));
        }
        while (swingTime > 0);
        CurrentVelocity = Velocity.None;
    }
}
