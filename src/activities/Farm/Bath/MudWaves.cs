namespace Mobbi.Farm;

/// <summary>Ring-shaped waves that spread over the mud puddle after a splash.</summary>
sealed class MudWaves(MudPuddle puddle)
{
    const float RiseTime = .1f;
    const float SettleTime = 2;

    Coroutine? splash;
    float amplitude;

    /// <summary>Starts the waves, or changes their amplitude if they are already spreading.</summary>
    /// <param name="maxAmplitude">Peak amplitude of the waves.</param>
    public void Start(float maxAmplitude)
    {
        float start = amplitude;
        puddle.Over(ref splash, RiseTime + SettleTime, t =>
        {
            float time = t * (RiseTime + SettleTime);
            if (time < RiseTime) amplitude = float.Lerp(start, maxAmplitude, Easing.Quadratic.In(time / RiseTime));
            else amplitude = maxAmplitude * (1 - Easing.Quadratic.Out((time - RiseTime) / SettleTime));
            Show(waveTime: 5 * time);
        });
    }

    /// <summary>Updates the waves, or hides them if the mud is calm.</summary>
    /// <param name="waveTime">Phase of the waves. Each wave spreads from the centre to the edge over a phase of 2π.</param>
    public void Show(float waveTime)
    {
        const float MinVisibleAmplitude = .02f;
        var waves = puddle.waves;
        for (int i = 0; i < waves.Length; i++)
        {
            // The waves start one after the other, and become flat at the edge.
            float spread = (waveTime / MathF.Tau + i / (float)waves.Length) % 1;
            waves[i].Object.IsActive = amplitude > MinVisibleAmplitude;
            waves[i].LocalScale = new(spread, MathF.Sqrt(amplitude) * (1 - spread) * 2, spread);
        }
    }
}
