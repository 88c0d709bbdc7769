namespace Mobbi;

/// <summary>
/// Waves that run through a picture on a shape: the part of the picture that shows goes from a beginning to an end, over and over. Copies
/// of the shape follow each other, so that one wave comes while another goes.
/// </summary>
public class WaterWave : Component
{
    /// <summary>The size of the part of the picture, as shares, when a wave begins and when it ends.⧉2</summary>
    public Vector2 startTilingValue;
    public Vector2 endTilingValue;

    /// <summary>Its lower left corner, likewise.⧉2</summary>
    public Vector2 startOffsetValue;
    public Vector2 endOffsetValue;

    public Gradient? waveGradient;

    /// <summary>Seconds.</summary>
    public float waveDuration = 1;

    /// <summary>How many waves run at the same time.</summary>
    public int waveDensity = 2;

    /// <summary>Begins with all of them on their way.</summary>
    public bool prewarm = true;

    public bool startOnAwake = true;

    MeshRenderer[] waveRenderers = [];

    // One for each renderer.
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

    /// <summary>Waves that are on their way run out.</summary>
    public void StopWaves() => DoingWaves = false;

    public void StopWaves(float delay) => Restart(ref delayedStop, DelayedStopWawesCoroutine(delay));

    protected override void OnStarted()
    {
        var first = this.Require<MeshRenderer>();
        waveRenderers = new MeshRenderer[waveDensity];
        waveRenderers[0] = first;
        for (int i = 1; i < waveDensity; i++)
        {
            var copy = waveRenderers[i] = new SceneObject($"Addit_Wave_{i}", Transform) { Layer = Object.Layer }.Add<MeshRenderer>();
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

    /// <param name="startProgress">How far its first wave is already, 0 to 1.</param>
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
        if (waveGradient is { } colours) wave.Properties.Set(Surface.Colour,
            ((Tint)colours.Evaluate(progress)).WithAlpha(colours.OpacityAt(progress)));
    }
}
