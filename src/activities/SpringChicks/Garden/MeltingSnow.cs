namespace Mobbi.SpringToLife;

/// <summary>Transition of the garden from winter to spring: dissolves the snow cover, shrinks the snow heaps and warms the light.</summary>
public sealed class MeltingSnow : Component
{
    /// <summary>Value of <see cref="dissolveAmount"/> for full snow cover, in winter.</summary>
    const float FullSnowDissolve = .85f;

    /// <summary>Value of <see cref="dissolveAmount"/> for no snow, in spring.</summary>
    const float NoSnowDissolve = 2;

    // Opacity of the snow in winter, from 0 to 1. The landscape below is slightly visible.
    const float MaxCover = .94f;

    static readonly Colour white = new(0xF1F6FF);

    /// <summary>Lighting zone of the garden. Its light becomes warmer as the snow melts.</summary>
    public LightingZone lightingZone = null!;

    public LightingPreset winter = LightingPresets.Snow;
    public LightingPreset spring = LightingPresets.Morning;

    /// <summary>Renderers of the snow-covered landscape.</summary>
    public List<Renderer> snowCoveredRenderers = [];

    public List<Transform> snowHeaps = [];

    /// <summary>Current snow dissolve amount, from <see cref="FullSnowDissolve"/> to <see cref="NoSnowDissolve"/>.</summary>
    float dissolveAmount;

    Tweener? melting;

    protected override void OnCreated()
    {
        foreach (var renderer in snowCoveredRenderers) renderer.Properties.Set(Surface.BlendColour, (RgbaColour)white);
        Dissolve(FullSnowDissolve);
    }

    /// <summary>Animates the melting of the snow to the given progress from winter (0) to spring (1).</summary>
    /// <param name="seconds">Duration of the animation.</param>
    public void MeltTo(float progress, float seconds)
    {
        melting?.Kill();
        float targetAmount = float.Lerp(FullSnowDissolve, NoSnowDissolve, progress);
        melting = Tweening.To(this, () => dissolveAmount, targetAmount, seconds, Dissolve);
    }

    void Dissolve(float amount)
    {
        dissolveAmount = amount;
        ShowProgress(Math.Clamp((amount - FullSnowDissolve) / (NoSnowDissolve - FullSnowDissolve), 0, 1));
    }

    /// <summary>Applies the progress of the thaw to the light, the snow cover and the snow heaps.</summary>
    /// <param name="progress">Progress from winter (0) to spring (1).</param>
    void ShowProgress(float progress)
    {
        lightingZone.Lighting = winter.Mix(spring, progress);
        foreach (var renderer in snowCoveredRenderers) renderer.Properties.Set(Surface.BlendAmount, MaxCover * (1 - progress));
        foreach (var heap in snowHeaps)
        {
            heap.Object.IsActive = progress < 1;
            heap.LocalScale = new(1 - .5f * progress, 1 - progress, 1 - .5f * progress);
        }
    }
}
