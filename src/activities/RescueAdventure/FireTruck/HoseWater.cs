namespace Mobbi.RescueAdventure;

/// <summary>Water effect of a hose on the fire engine. The jets weaken gradually after the hose has been closed.</summary>
/// <param name="jets">Particle systems of the water jets.</param>
/// <param name="rushingSound">Looping sound of the water.</param>
/// <param name="emission">Emission rate per particle system, in drops per second.</param>
/// <param name="emissionFade">Decrease of the emission rate after closing the hose, in drops per second squared.</param>
sealed class HoseWater(ParticleSystem[] jets, SoundSource rushingSound, float emission, float emissionFade)
{
    /// <summary>Fade-out duration of the water sound, in seconds.</summary>
    const float FadeTime = .5f;

    float emissionAmount;
    Coroutine? fading;

    /// <summary>Whether the hose is open.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Whether water is coming out of the hose. Remains true for a moment after the hose has been closed.</summary>
    public bool IsFlowing => emissionAmount > 0;

    public void Open()
    {
        IsOpen = true;
        SetRate(emission);
        fading?.Stop();
        rushingSound.Volume = 1;
        rushingSound.Play();
    }

    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        rushingSound.Over(ref fading, FadeTime, progress => rushingSound.Volume = 1 - progress, rushingSound.Stop);
    }

    /// <summary>Gradually weakens the jets of a closed hose. Must be called once per frame.</summary>
    public void Weaken() => SetRate(MathF.Max(emissionAmount - emissionFade * Time.Delta, 0));

    void SetRate(float value)
    {
        emissionAmount = value;
        foreach (var jet in jets)
        {
            if (emissionAmount > 0 && !jet.IsEmitting) jet.Play();
            jet.Rate = emissionAmount;
        }
    }
}
