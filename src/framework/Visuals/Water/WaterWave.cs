namespace Mobbi;

/// <summary>
/// Waves that run through a picture on a shape: the part of the picture that shows goes from a beginning to an end, over and over. Copies
/// of the shape follow each other, so that one wave comes while another goes.
/// </summary>
public class WaterWave : Component
{
    readonly RunToken delayedStops = new();
    MeshRenderer[] waveRenderers = [];
    RunToken[] anims = [];

    /// <summary>The size of the part of the picture, and its lower left corner, when a wave begins and when it ends.</summary>
    public Vector2 startTilingValue, startOffsetValue, endTilingValue, endOffsetValue;

    public ColourRamp? waveGradient;

    /// <summary>Seconds.</summary>
    public float waveDuration = 1;

    /// <summary>How many waves run at the same time.</summary>
    public int waveDensity = 2;

    /// <summary>Begins with all of them on their way.</summary>
    public bool prewarm = true;

    public bool startOnAwake = true;

    public bool DoingWaves { get; set; }

    public void StartWaves()
    {
        DoingWaves = true;
        delayedStops.Cancel();
        for (int i = 0; i < waveRenderers.Length; i++)
        {
            waveRenderers[i].IsEnabled = prewarm || i == 0;
            Run(AnimateWaveRenderer(i, i / (float)waveRenderers.Length));
        }
    }

    /// <summary>Waves that are on their way run out.</summary>
    public void StopWaves() => DoingWaves = false;

    public void StopWaves(float delay) => Run(DelayedStopWawesCoroutine(delay));

    /// <param name="startProgress">How far its first wave is already, 0 to 1.</param>
    public IEnumerator<Wait> AnimateWaveRenderer(int index, float startProgress)
    {
        var (run, wave) = (anims[index].Next(), waveRenderers[index]);
        for (float time = startProgress * waveDuration; DoingWaves; time = 0)
        {
            for (; time < waveDuration; time += Time.Delta)
            {
                Show(wave, time / waveDuration);
                yield return Wait.Frame;
                if (!run.IsNewest) yield break;
            }
            wave.IsEnabled = true;
            if (!DoingWaves) Show(wave, 1);
        }
    }

    public IEnumerator<Wait> DelayedStopWawesCoroutine(float delay)
    {
        var run = delayedStops.Next();
        yield return Wait.Seconds(delay);
        if (run.IsNewest) StopWaves();
    }

    protected override void OnStarted()
    {
        var first = this.Get<MeshRenderer>()!;
        waveRenderers = new MeshRenderer[waveDensity];
        waveRenderers[0] = first;
        for (int i = 1; i < waveDensity; i++)
        {
            var copy = waveRenderers[i] = new SceneObject($"Addit_Wave_{i}", Transform) { Layer = Object.Layer }.With<MeshRenderer>();
            (copy.Mesh, copy.Picture, copy.Colour, copy.SharedMaterial) = (first.Mesh, first.Picture, first.Colour, first.SharedMaterial);
            (copy.SortingLayer, copy.SortingOrder) = (first.SortingLayer, first.SortingOrder);
        }
        anims = [.. waveRenderers.Select(static _ => new RunToken())];
        foreach (var wave in waveRenderers) wave.IsEnabled = false;
        if (startOnAwake) StartWaves();
    }

    void Show(MeshRenderer wave, float share)
    {
        wave.Values.Set(Surface.DecalOffset, Blend.Between(startOffsetValue, endOffsetValue, share));
        wave.Values.Set(Surface.DecalScale, Blend.Between(startTilingValue, endTilingValue, share));
        if (waveGradient is { } colours) wave.Values.Set(Surface.Colour, ((Tint)colours.At(share)).Faded(colours.OpacityAt(share)));
    }
}
