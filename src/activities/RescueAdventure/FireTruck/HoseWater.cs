namespace Mobbi.RescueAdventure;

/// <summary>Water effect of a hose on the fire engine. After the hose is closed, its jets weaken gradually.</summary>
/// <param name="jets">Particle systems of the water.</param>
/// <param name="rushingSound">Looping sound of the water.</param>
/// <param name="emission">Emission rate of each particle system, in drops per second.</param>
/// <param name="emissionFade">Decrease of the emission rate after the hose is closed, in drops per second squared.</param>
sealed class HoseWater(ParticleSystem[] jets, SoundSource rushingSound, float emission, float emissionFade)
{
    /// <summary>Time over which the sound of the water fades out, in seconds.</summary>
    const float FadeTime = .5f;

    float emissionAmount;
    Coroutine? fading;

    /// <summary>Whether the hose is open.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Whether water comes out of the hose. Also true while the jets weaken.</summary>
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

    /// <summary>Weakens the jets of a closed hose a little more. To be called once per frame.</summary>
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
