namespace Toybox.Toys.Household;

/// <summary>Disco lighting that changes the colour of the room during a disco dance, with optional spotlights.</summary>
public class DiscoLight : Component
{
    public LightingZone lightingZone = null!;
    public Projector? spotProjector;

    /// <summary>Lighting preset to restore after the disco dance.</summary>
    public LightingPreset defaultColor = null!;

    public LightingPreset[] colors = [];

    int colorIndex;

    /// <summary>
    /// Fades the room lighting to the next disco colour. Subscribe this method to <see cref="MirrorBall.OnColorChange"/>.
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
