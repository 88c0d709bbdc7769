namespace Toybox.Toys.Household;

/// <summary>Changes the colour of the lighting during a disco, and turns on optional light spots.</summary>
public class DiscoLight : Component
{
    public LightingZone stage = null!;
    public Projector? spots;

    /// <summary>Lighting when there is no disco.</summary>
    public LightingPreset defaultColor = null!;

    public LightingPreset[] colors = [];

    int colorIndex;

    /// <summary>Fades to the next colour. Intended as a handler of <see cref="MirrorBall.OnColorChange"/>.</summary>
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
