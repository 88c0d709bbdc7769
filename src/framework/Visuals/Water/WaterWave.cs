namespace Mobbi;

/// <summary>
/// Animates waves on a mesh: the visible part of its texture moves from a start to an end position, over and over. The mesh is copied, so
/// that one wave begins while another ends.
/// </summary>
public class WaterWave : Component
{
    /// <summary>Size of the visible part at the start of a wave, as a fraction of the texture.</summary>
    public Vector2 startTilingValue;

    /// <summary>Size of the visible part at the end of a wave, as a fraction of the texture.</summary>
    public Vector2 endTilingValue;

    /// <summary>Lower left corner of the visible part at the start of a wave, as a fraction of the texture.</summary>
    public Vector2 startOffsetValue;

    /// <summary>Lower left corner of the visible part at the end of a wave, as a fraction of the texture.</summary>
    public Vector2 endOffsetValue;

    /// <summary>Colour and opacity during a wave. If null, they do not change.</summary>
    public Gradient? waveGradient;

    /// <summary>Duration of a wave, in seconds.</summary>
    public float waveDuration = 1;

    /// <summary>Number of simultaneous waves.</summary>
    public int waveDensity = 2;

    /// <summary>Whether all waves are visible from the start.</summary>
    public bool prewarm = true;

    /// <summary>Whether the waves start automatically.</summary>
    public bool startOnAwake = true;

    MeshRenderer[] waveRenderers = [];

    // Animation of each renderer.
    Coroutine?[] waves = [];
    Coroutine? delayedStop;

    public bool DoingWaves { get; set; }

    public void StartWaves()
    {
        DoingWaves = true;
        delayedStop?.Stop();
        for (int i = 0; i < waveRenderers.Length; i++)
        {
            waveRenderers[i].IsEnabled = prewarm || i == 0;
            Restart(ref waves[i], AnimateWaveRenderer(i, i / (float)waveRenderers.Length));
        }
    }

    /// <summary>Stops the animation. Current waves continue to their end.</summary>
    public void StopWaves() => DoingWaves = false;

    /// <summary>Stops the animation after a delay in seconds.</summary>
    public void StopWaves(float delay) => Restart(ref delayedStop, DelayedStopWawesCoroutine(delay));

    protected override void OnStarted()
    {
        var first = this.Require<MeshRenderer>();
        waveRenderers = new MeshRenderer[waveDensity];
        waveRenderers[0] = first;
        for (int i = 1; i < waveDensity; i++)
        {
            var copy = new SceneObject($"Addit_Wave_{i}", Transform) { Layer = Object.Layer }.Add<MeshRenderer>();
            waveRenderers[i] = copy;
            copy.Mesh = first.Mesh;
            copy.Texture = first.Texture;
            copy.Colour = first.Colour;
            copy.SharedMaterial = first.SharedMaterial;
            copy.SortingLayer = first.SortingLayer;
            copy.SortingOrder = first.SortingOrder;
        }
        waves = new Coroutine?[waveDensity];
        foreach (var wave in waveRenderers) wave.IsEnabled = false;
        if (startOnAwake) StartWaves();
    }

    /// <summary>Coroutine that animates one renderer.</summary>
    /// <param name="startProgress">Initial progress of its first wave, from 0 to 1.</param>
    IEnumerator<Wait> AnimateWaveRenderer(int index, float startProgress)
    {
        var wave = waveRenderers[index];
        yield return Over((1 - startProgress) * waveDuration, progress => Show(wave, startProgress + (1 - startProgress) * progress));
        wave.IsEnabled = true;
        while (DoingWaves) yield return Over(waveDuration, progress => Show(wave, progress));
    }

    IEnumerator<Wait> DelayedStopWawesCoroutine(float delay)
    {
        yield return Wait.Seconds(delay);
        StopWaves();
    }

    void Show(MeshRenderer wave, float progress)
    {
        wave.Properties.Set(Surface.DecalOffset, Blend.Lerp(startOffsetValue, endOffsetValue, progress));
        wave.Properties.Set(Surface.DecalScale, Blend.Lerp(startTilingValue, endTilingValue, progress));
        if (waveGradient is null) return;
        var colour = (RgbaColour)waveGradient.Evaluate(progress);
        wave.Properties.Set(Surface.Colour, colour.WithAlpha(waveGradient.OpacityAt(progress)));
    }
}
