namespace Toybox.Toys.Household;

/// <summary>Changes the colour of the lighting during a disco dance, and turns on optional spotlights.</summary>
public class DiscoLight : Component
{
    public LightingZone lightingZone = null!;
    public Projector? spotProjector;

    /// <summary>Lighting preset while there is no disco dance.</summary>
    public LightingPreset defaultColor = null!;

    public LightingPreset[] colors = [];

    int colorIndex;

    /// <summary>
    /// Fades the disco lighting to the next colour. Use this method as a handler of <see cref="MirrorBall.OnColorChange"/>.
    /// </summary>
    public void FlashColor()
    {
        var color = colors[colorIndex % colors.Length];
        colorIndex++;
        lightingZone.FadeTo(color, seconds: .1f);
        spotProjector?.Intensity = 1.4f;
    }

    public void ResetColor()
    {
        colorIndex = 0;
        lightingZone.FadeTo(defaultColor, seconds: .2f);
        spotProjector?.Intensity = 0;
    }
}
