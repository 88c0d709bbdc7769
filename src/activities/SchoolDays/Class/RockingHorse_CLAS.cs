namespace Mobbi.SchoolDays;

/// <summary>The rocking horse. Each tap rocks it and its rider, forward and back in turn.</summary>
public sealed class RockingHorse_CLAS : AbstractTappable
{
    const float MaxRotation = 15;
    const float Seconds = 3;

    public AttachPoint attachPoint = null!;

    /// <summary>How far it is tilted over the time of one rock.</summary>
    public KeyCurve rockingCurve = new((0, 0), (.1f, 1), (.3f, -.75f), (.5f, .5f), (.7f, -.3f), (.87f, .12f), (1, 0));

    Coroutine? rocking;
    int tapCount;

    /// <summary>It is about to rock: whoever waits beside it may climb on.</summary>
    public event Action? OnRock;

    protected override void HandleTap()
    {
        if (rocking is { IsRunning: true }) return;
        OnRock?.Invoke();
        Sound.PlayIfIdle(SFX.sd_rockinghorse_left, Transform);
        bool isForward = tapCount++ % 2 == 0;
        Over(ref rocking, Seconds, progress =>
            Transform.LocalAngles = new(0, 0, (isForward ? -MaxRotation : MaxRotation) * rockingCurve.Evaluate(progress)));
        (attachPoint.Attached as Tottle_CLAS)?.TrySetState(new RockingState(isForward));
    }
}
