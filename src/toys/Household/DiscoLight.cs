namespace Toybox.Toys.Household;

/// <summary>Changes the colour of the lighting during a disco dance, and turns on optional spotlights.</summary>
public class DiscoLight : Component
{
    public LightingZone stage = null!;
    public Projector? spots;

    /// <summary>Lighting outside a disco dance.</summary>
    public LightingPreset defaultColor = null!;

    public LightingPreset[] colors = [];

    int colorIndex;

    /// <summary>Fades the lighting to the next colour. Use this method as a handler of <see cref="MirrorBall.OnColorChange"/>.</summary>
    public void FlashColor()
    {
        var color = colors[colorIndex % colors.Length];
        colorIndex++;
        stage.FadeTo(color, .1f);
        spots?.Intensity = 1.4f;
    }

    public void ResetColor()
    {
        colorIndex = 0;
        stage.FadeTo(defaultColor, .2f);
        spots?.Intensity = 0;
    }
}
