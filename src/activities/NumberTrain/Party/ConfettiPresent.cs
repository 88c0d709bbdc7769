namespace Mobbi.NumberTrain;

/// <summary>Sprays confetti.</summary>
public sealed class ConfettiPresent : Present
{
    public ParticleSystem[] confettiEmiters = [];

    /// <summary>Bits a second, of each.</summary>
    public float rate = 40;

    protected override void SetPlaying(bool on)
    {
        foreach (var emitter in confettiEmiters) emitter.Rate = on ? rate : 0;
        loop.target = on ? 1 : 0;
    }
}
