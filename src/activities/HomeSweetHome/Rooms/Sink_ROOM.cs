namespace Mobbi.HomeSweetHome;

/// <summary>Component for a washbasin that emits soap bubbles when tapped.</summary>
public sealed class Sink_ROOM : AbstractTappable
{
    public GameObjectParticleBurstEmitter emmiter = null!;
    public ParticleSystem usingSinkVFX = null!;

    /// <summary>Time that a figure takes to wash its hands at the washbasin, in seconds.</summary>
    public float sinkUsageTime = 5;

    public void AnimateSinkBubbles() => EmitBubbles(GameRandom.Range(4, 12));

    /// <summary>Coroutine in which a figure washes its hands.</summary>
    public IEnumerator<Wait> WashHands()
    {
        try
        {
            EmitBubbles(GameRandom.Range(10, 15));
            usingSinkVFX.Play();
            Sound.PlayIfIdle(SFX.hh_sink_tap_on, Transform);
            yield return Wait.Seconds(sinkUsageTime);
        }
        finally
        {
            usingSinkVFX.Stop();
            Sound.PlayIfIdle(SFX.hh_sink_tap_off, Transform);
        }
    }

    protected override void HandleTap() => AnimateSinkBubbles();

    void EmitBubbles(int amount)
    {
        Sound.PlayIfIdle(SFX.default_bubbles_short, Transform);
        emmiter.BurstEmit(amount);
    }
}
