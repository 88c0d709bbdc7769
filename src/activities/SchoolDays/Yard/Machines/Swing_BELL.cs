namespace Mobbi.SchoolDays;

/// <summary>Playground swing that goes higher with each tap. After the last tap, it slows down, and all figures cheer the rider.</summary>
public sealed class Swing_BELL : AbstractTappable
{
    public enum Velocity { Slow, Medium, Fast, None }

    /// <summary>Remaining swinging time at which the swing drops to slow speed, in seconds.</summary>
    const float SlowTime = 3;

    /// <summary>Remaining swinging time at which the swing drops from fast to medium speed, in seconds.</summary>
    const float MediumTime = 6;

    public AttachPoint attachPoint = null!;

    /// <summary>Moving part of the swing, which rotates about its local x-axis.</summary>
    public Transform swingTransform = null!;

    /// <summary>Maximum swing angle at slow speed, in degrees.</summary>
    public float slowRotation = 25;

    /// <summary>Maximum swing angle at medium speed, in degrees.</summary>
    public float mediumRotation = 40;

    /// <summary>Maximum swing angle at fast speed, in degrees.</summary>
    public float fastRotation = 70;

    /// <summary>Time to swing from one side to the other at slow speed, in seconds.</summary>
    public float slowSpeedDuration = 1.2f;

    /// <summary>Time to swing from one side to the other at medium speed, in seconds.</summary>
    public float mediumSpeedDuration = .8f;

    /// <summary>Time to swing from one side to the other at fast speed, in seconds.</summary>
    public float fastSpeedDuration = .5f;

    /// <summary>How long the swing keeps moving after the last tap, in seconds.</summary>
    public float cooldown = 10;

    /// <summary>How long the swing keeps moving after the rider gets off, in seconds.</summary>
    public float cooldownWithoutRider = 4;

    public Transform topFlower = null!;
    public Transform bottomFlower = null!;

    Coroutine? swinging;
    int tappedTimes;

    /// <summary>Remaining time until the swing comes to rest, in seconds.</summary>
    float swingTime;

    bool isFlowerSpinning;

    public Velocity CurrentVelocity { get; private set; } = Velocity.None;

    Tottle_BELL? Rider => attachPoint.Attached as Tottle_BELL;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        attachPoint.OnItemAttached += HandleAttached;
        attachPoint.OnItemDetached += HandleDetached;
    }

    /// <summary>Handles a tap on the swing's rider by pushing the swing.</summary>
    public void HandleOnTap() => Push();

    /// <summary>Pushes the swing, which starts it or makes it faster.</summary>
    void Push()
    {
        Yard.ResetTimeout();
        swingTime = cooldown;
        tappedTimes++;
        CurrentVelocity = tappedTimes switch { 1 => Velocity.Slow, 2 => Velocity.Medium, _ => Velocity.Fast };
        if (swinging is not { IsRunning: true }) swinging = RunCoroutine(Swing());
    }

    IEnumerator<Wait> Swing()
    {
        do
        {
            float side = -1;
            while (swingTime > 0)
            {
                yield return SwingTo(side);
                side = -side;
            }
            tappedTimes = 0;
            if (Rider is not null) Yard.Celebrate();
            Sound.PlayIfIdle(SFX.sd_swing_squeak, Transform);
            yield return Wait.For(swingTransform.RotateLocalTo(default(Vector3), slowSpeedDuration).WithEase(Ease.InOutSine));
        }
        // The player may have tapped the swing again in the meantime.
        while (swingTime > 0);
        CurrentVelocity = Velocity.None;
    }

    /// <summary>Swings to one side at the current speed.</summary>
    /// <param name="side">Direction of the swing: 1 or -1.</param>
    Wait SwingTo(float side)
    {
        var (maxAngle, seconds) = CurrentVelocity switch
        {
            Velocity.Fast => (fastRotation, fastSpeedDuration),
            Velocity.Medium => (mediumRotation, mediumSpeedDuration),
            _ => (slowRotation, slowSpeedDuration),
        };
        Sound.PlayIfIdle(CurrentVelocity == Velocity.Fast ? SFX.sd_swish_small : SFX.sd_swing_squeak, Transform);
        Rider?.CanLookAround = false;
        return Wait.For(swingTransform.RotateLocalTo(new Vector3(side * maxAngle, 0, 0), seconds).WithEase(Ease.InOutSine));
    }

    /// <summary>
    /// Stops an empty swing so that a figure can get on. Waits until the swing is at rest or another figure has taken the seat.
    /// </summary>
    public Wait ComeToRest()
    {
        if (attachPoint.IsAvailable) swingTime = 0;
        return Wait.Until(() => !attachPoint.IsAvailable || CurrentVelocity == Velocity.None);
    }

    /// <summary>Spins both flowers on the swing's frame. Called when the player taps either of them.</summary>
    public void OnTouchFlower()
    {
        if (isFlowerSpinning) return;
        isFlowerSpinning = true;
        Yard.ResetTimeout();
        Sound.Restart(SFX.default_harp_gliss_short, Transform);
        topFlower.SpinBy(new(0, 0, 720), seconds: 1);
        bottomFlower.SpinBy(new(0, 0, 360), seconds: 1).WhenEnded(() => isFlowerSpinning = false);
    }

    protected override void HandleTap() => Push();

    protected override void OnUpdate()
    {
        if (swingTime <= 0) return;
        swingTime -= Time.Delta;
        if (swingTime <= SlowTime) CurrentVelocity = Velocity.Slow;
        else if (swingTime < MediumTime && CurrentVelocity == Velocity.Fast) CurrentVelocity = Velocity.Medium;
    }

    void HandleAttached(IAttachable item, AttachPoint point)
    {
        if (item is not Tottle_BELL figure) return;
        figure.ResetNeck();
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.Swing;
        Push();
    }

    /// <summary>Slows the swing down when the rider gets off.</summary>
    void HandleDetached(IAttachable item, AttachPoint point)
    {
        if (item is not Tottle_BELL figure) return;
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.None;
        if (swingTime <= 0) return;
        swingTime = cooldownWithoutRider;
        CurrentVelocity = Velocity.Slow;
    }
}
