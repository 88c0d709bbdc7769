namespace Mobbi.HomeSweetHome;

/// <summary>Washbasin that emits soap bubbles when tapped.</summary>
public sealed class Sink_ROOM : AbstractTappable
{
    public GameObjectParticleBurstEmitter emmiter = null!;
    public ParticleSystem usingSinkVFX = null!;

    /// <summary>Duration of washing hands, in seconds.</summary>
    public float sinkUsageTime = 5;

    public void AnimateSinkBubbles() => EmitBubbles(GameRandom.Range(4, 12));

    /// <summary>Coroutine that plays the washbasin's effects while figures wash their hands: running water and soap bubbles.</summary>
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
