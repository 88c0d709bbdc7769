namespace Mobbi.Effects;

/// <summary>Circular ripples that spread around a swimmer, one after another, while the object is active.</summary>
public sealed class WaterCircleRipple : Component
{
    /// <summary>Lifetime of a ripple, in seconds.</summary>
    const float Duration = 3.5f;

    /// <summary>Initial scale of a ripple.</summary>
    const float StartScale = .4f;

    /// <summary>Increase in the scale of a ripple over its lifetime.</summary>
    const float Growth = .6f;

    public SpriteRenderer[] ripples = [];

    float time;

    protected override void OnEnabled()
    {
        time = 0;
        UpdateRipples();
    }

    protected override void OnUpdate()
    {
        time += Time.Delta;
        UpdateRipples();
    }

    void UpdateRipples()
    {
        for (int i = 0; i < ripples.Length; i++)
        {
            float progress = MathF.Max(time / Duration - i / (float)ripples.Length, 0) % 1;
            ripples[i].Colour = RgbaColour.White.WithAlpha(MathF.Sin(MathF.PI * progress));
            ripples[i].Transform.LocalScale = new(StartScale + Growth * progress);
        }
    }
}
