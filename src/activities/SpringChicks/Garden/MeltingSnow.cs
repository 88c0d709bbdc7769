namespace Mobbi.SpringToLife;

/// <summary>Winter that gives way: white land turns green, heaps of snow shrink, and the light gets warm.</summary>
public sealed class MeltingSnow : Component
{
    /// <summary>How far the snow has dissolved, before play begins and when the last of it is gone.⧉2</summary>
    public const float MinSnowAmount = .85f;
    public const float MaxSnowAmount = 2;

    static readonly Colour white = new(0xF1F6FF);

    public LightingZone stage = null!;

    public LightingPreset winter = LightingPresets.Snow;
    public LightingPreset spring = LightingPresets.Morning;

    /// <summary>All that lies under snow.</summary>
    public List<Renderer> covered = [];

    public List<Transform> heaps = [];

    /// <summary>It covers nothing completely, even at first: one sees what is below.</summary>
    public float maxCover = .94f;

    public float DissolveAmount
    {
        get;
        set
        {
            field = value;
            float gone = Math.Clamp((value - MinSnowAmount) / (MaxSnowAmount - MinSnowAmount), 0, 1);
            stage.Lighting = winter.Mix(spring, gone);
            foreach (var renderer in covered) renderer.Properties.Set(Surface.BlendAmount, maxCover * (1 - gone));
            foreach (var heap in heaps)
            {
                heap.Object.IsActive = gone < 1;
                heap.LocalScale = new(1 - .5f * gone, 1 - gone, 1 - .5f * gone);
            }
        }
    }

    protected override void OnCreated()
    {
        foreach (var renderer in covered) renderer.Properties.Set(Surface.BlendColour, (Tint)white);
        DissolveAmount = MinSnowAmount;
    }
}
