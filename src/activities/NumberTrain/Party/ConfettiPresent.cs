namespace Mobbi.NumberTrain;

/// <summary>Present that sprays confetti.</summary>
public sealed class ConfettiPresent : Present
{
    public ParticleSystem[] confettiEmiters = [];

    /// <summary>Emission rate of each confetti emitter, in particles per second.</summary>
    public float rate = 40;

    protected override void SetPlaying(bool on)
    {
        foreach (var emitter in confettiEmiters) emitter.Rate = on ? rate : 0;
        loop.target = on ? 1 : 0;
    }
}
