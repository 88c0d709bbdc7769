namespace Mobbi.HomeSweetHome;

/// <summary>Bubbles at every tap, and runs while hands are washed.</summary>
public sealed class Sink_ROOM : AbstractTappable
{
    public GameObjectParticleBurstEmitter emmiter = null!;
    public ParticleSystem usingSinkVFX = null!;
    public float sinkUsageTime = 5;

    public void AnimateSinkBubbles() => Bubble(Chance.Range(4, 12));

    /// <summary>For a routine to wait for.</summary>
    public IEnumerator<Wait> WashHands()
    {
        try
        {
            Bubble(Chance.Range(10, 15));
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

    void Bubble(int amount)
    {
        Sound.PlayIfIdle(SFX.default_bubbles_short, Transform);
        emmiter.BurstEmit(amount);
    }
}
