namespace Toybox.Toys.Household;

/// <summary>Colours the light of a place in turn while there is a disco. Its spots, if it has any, go round meanwhile.</summary>
public class DiscoLight : Component
{
    public LightingZone stage = null!;
    public Projector? spots;

    /// <summary>The light when nobody dances.</summary>
    public LightingPreset defaultColor = null!;

    public LightingPreset[] colors = [];

    int colorIndex;

    /// <summary>The next colour. A ball calls for it by its <see cref="MirrorBall.OnColorChange"/>.</summary>
    public void FlashColor()
    {
        stage.FadeTo(colors[colorIndex++ % colors.Length], .1f);
        spots?.Intensity = 1.4f;
    }

    public void ResetColor()
    {
        colorIndex = 0;
        stage.FadeTo(defaultColor, .2f);
        spots?.Intensity = 0;
    }
}
