namespace Mobbi.SpringToLife;

/// <summary>
/// Component that controls the change of the garden from winter to spring: the snow on the landscape disappears, the heaps of snow shrink,
/// and the light becomes warmer.
/// </summary>
public sealed class MeltingSnow : Component
{
    /// <summary>Value of <see cref="DissolveAmount"/> in winter, before the snow melts.</summary>
    public const float FullSnowDissolve = .85f;

    /// <summary>Value of <see cref="DissolveAmount"/> when all snow has melted.</summary>
    public const float NoSnowDissolve = 2;

    // Opacity of the snow in winter, from 0 to 1. The landscape below is slightly visible.
    const float MaxCover = .94f;

    static readonly Colour white = new(0xF1F6FF);

    /// <summary>Lighting zone of the garden, whose light becomes warmer as the snow melts.</summary>
    public LightingZone lightingZone = null!;

    public LightingPreset winter = LightingPresets.Snow;
    public LightingPreset spring = LightingPresets.Morning;

    /// <summary>Renderers of the landscape that the snow covers.</summary>
    public List<Renderer> snowCoveredRenderers = [];

    public List<Transform> snowHeaps = [];

    /// <summary>
    /// Melting progress, from <see cref="FullSnowDissolve"/> in winter to <see cref="NoSnowDissolve"/> when all snow has melted.
    /// </summary>
    public float DissolveAmount
    {
        get;
        set
        {
            field = value;
            float progress = Math.Clamp((value - FullSnowDissolve) / (NoSnowDissolve - FullSnowDissolve), 0, 1);
            lightingZone.Lighting = winter.Mix(spring, progress);
            foreach (var renderer in snowCoveredRenderers) renderer.Properties.Set(Surface.BlendAmount, MaxCover * (1 - progress));
            foreach (var heap in snowHeaps)
            {
                heap.Object.IsActive = progress < 1;
                heap.LocalScale = new(1 - .5f * progress, 1 - progress, 1 - .5f * progress);
            }
        }
    }

    protected override void OnCreated()
    {
        foreach (var renderer in snowCoveredRenderers) renderer.Properties.Set(Surface.BlendColour, (RgbaColour)white);
        DissolveAmount = FullSnowDissolve;
    }
}
