namespace Mobbi.NumberTrain;

/// <summary>Sprays confetti.</summary>
public sealed class ConfettiPresent : Present
{
    public ParticleSystem[] confettiEmiters = [];

    /// <summary>Bits a second, of each.</summary>
    public float rate = 40;

    Routine? emitting;

    protected override void Work(float seconds) => Restart(ref emitting, Emit(seconds));

    IEnumerator<Wait> Emit(float seconds)
    {
        Switch(on: true);
        try
        {
            if (float.IsPositiveInfinity(seconds)) yield return Wait.Until(static () => false);
            yield return Wait.Seconds(seconds);
        }
        finally
        {
            Switch(on: false);
        }
    }

    void Switch(bool on)
    {
        foreach (var emitter in confettiEmiters) emitter.Rate = on ? rate : 0;
        loop.target = on ? 1 : 0;
    }
}
