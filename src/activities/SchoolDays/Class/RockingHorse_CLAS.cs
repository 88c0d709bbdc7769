namespace Mobbi.SchoolDays;

/// <summary>Rocking horse that rocks with its rider when tapped.</summary>
public sealed class RockingHorse_CLAS : AbstractTappable
{
    /// <summary>Maximum tilt of the rocking horse, in degrees.</summary>
    const float MaxRotation = 15;

    /// <summary>Duration of the rocking animation after a tap, in seconds.</summary>
    const float RockingTime = 3;

    public AttachPoint attachPoint = null!;

    /// <summary>Tilt of the rocking horse, as a fraction of the maximum tilt, over normalised time (0 to 1).</summary>
    public KeyframeCurve rockingCurve = new((0, 0), (.1f, 1), (.3f, -.75f), (.5f, .5f), (.7f, -.3f), (.87f, .12f), (1, 0));

    Coroutine? rocking;
    int tapCount;

    /// <summary>Raised just before the horse starts to rock, so that a waiting rider can get on.</summary>
    public event Action? OnRock;

    protected override void HandleTap()
    {
        if (rocking is { IsRunning: true }) return;
        OnRock?.Invoke();
        Sound.PlayIfIdle(SFX.sd_rockinghorse_left, Transform);
        bool isForward = tapCount % 2 == 0;
        tapCount++;
        float maxRotation = isForward ? -MaxRotation : MaxRotation;
        Over(ref rocking, RockingTime, progress => Transform.LocalEulerAngles = new(0, 0, maxRotation * rockingCurve.Evaluate(progress)));
        (attachPoint.Attached as Tottle_CLAS)?.TrySetState(new RockingState(isForward));
    }
}
