namespace Mobbi;

/// <summary>
/// Endless waves on a mesh, animated by texture tiling and offset. Copies of the mesh show further waves at the same time.
/// </summary>
public class WaterWave : Component
{
    /// <summary>Texture tiling at the start of a wave: the fraction of the texture's width and height that is visible.</summary>
    public Vector2 startTilingValue;

    /// <summary>Texture tiling at the end of a wave: the fraction of the texture's width and height that is visible.</summary>
    public Vector2 endTilingValue;

    /// <summary>Texture offset at the start of a wave: the lower left corner of the visible part, as a fraction of the texture.</summary>
    public Vector2 startOffsetValue;

    /// <summary>Texture offset at the end of a wave: the lower left corner of the visible part, as a fraction of the texture.</summary>
    public Vector2 endOffsetValue;

    /// <summary>Colour and opacity of a wave over normalised time (0 to 1). If null, both are constant.</summary>
    public Gradient? waveGradient;

    /// <summary>Duration of a wave, in seconds.</summary>
    public float waveDuration = 1;

    /// <summary>Number of simultaneous waves.</summary>
    public int waveDensity = 2;

    /// <summary>Whether to prewarm the effect, so that all waves are visible from the start.</summary>
    public bool prewarm = true;

    /// <summary>Whether the waves start automatically.</summary>
    public bool startOnAwake = true;

    MeshRenderer[] waveRenderers = [];

    // Coroutine that animates the waves of each renderer, by index.
    Coroutine?[] waveAnimations = [];
    Coroutine? delayedStop;

    public bool DoingWaves { get; set; }

    protected override void OnStarted()
    {
        var first = this.Require<MeshRenderer>();
        waveRenderers = new MeshRenderer[waveDensity];
        waveRenderers[0] = first;
        for (int i = 1; i < waveDensity; i++) waveRenderers[i] = AddWaveRenderer(first, i);
        waveAnimations = new Coroutine?[waveDensity];
        foreach (var waveRenderer in waveRenderers) waveRenderer.IsEnabled = false;
        if (startOnAwake) StartWaves();
    }

    MeshRenderer AddWaveRenderer(MeshRenderer original, int index)
    {
        var copy = new SceneObject($"Addit_Wave_{index}", Transform) { Layer = Object.Layer }.Add<MeshRenderer>();
        copy.Mesh = original.Mesh;
        copy.Texture = original.Texture;
        copy.Colour = original.Colour;
        copy.SharedMaterial = original.SharedMaterial;
        copy.SortingLayer = original.SortingLayer;
        copy.SortingOrder = original.SortingOrder;
        return copy;
    }

    public void StartWaves()
    {
        DoingWaves = true;
        delayedStop?.Stop();
        for (int i = 0; i < waveRenderers.Length; i++)
        {
            waveRenderers[i].IsEnabled = prewarm || i == 0;
            float startProgress = i / (float)waveRenderers.Length;
            Restart(ref waveAnimations[i], AnimateWaveRenderer(waveRenderers[i], startProgress));
        }
    }

    /// <summary>Coroutine that plays one wave after another on a renderer.</summary>
    /// <param name="startProgress">Initial progress of the first wave, from 0 to 1.</param>
    IEnumerator<Wait> AnimateWaveRenderer(MeshRenderer waveRenderer, float startProgress)
    {
        yield return AnimateWave(waveRenderer, startProgress);
        waveRenderer.IsEnabled = true;
        while (DoingWaves) yield return AnimateWave(waveRenderer, startProgress: 0);
    }

    // Animates one wave from an initial progress to its end.
    Coroutine AnimateWave(MeshRenderer waveRenderer, float startProgress)
    {
        float remainingProgress = 1 - startProgress;
        return Over(remainingProgress * waveDuration,
            progress => ShowProgress(waveRenderer, startProgress + remainingProgress * progress));
    }

    void ShowProgress(MeshRenderer waveRenderer, float progress)
    {
        waveRenderer.Properties.Set(Surface.DecalOffset, Blend.Lerp(startOffsetValue, endOffsetValue, progress));
        waveRenderer.Properties.Set(Surface.DecalScale, Blend.Lerp(startTilingValue, endTilingValue, progress));
        if (waveGradient is null) return;
        var colour = (RgbaColour)waveGradient.Evaluate(progress);
        waveRenderer.Properties.Set(Surface.Colour, colour.WithAlpha(waveGradient.OpacityAt(progress)));
    }

    /// <summary>Stops the waves. Those in progress play to their end.</summary>
    public void StopWaves() => DoingWaves = false;

    /// <summary>Stops the waves after a delay. Those in progress then play to their end.</summary>
    /// <param name="delay">Delay in seconds.</param>
    public void StopWaves(float delay) => Restart(ref delayedStop, DelayedStopWawesCoroutine(delay));

    IEnumerator<Wait> DelayedStopWawesCoroutine(float delay)
    {
        yield return Wait.Seconds(delay);
        StopWaves();
    }
}
