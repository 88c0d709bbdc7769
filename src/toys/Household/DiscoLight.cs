namespace Toybox.Toys.Household;

/// <summary>Colours the light of a place in turn while there is a disco. Its spots, if it has any, go round meanwhile.</summary>
public class DiscoLight : Component
{
    public Stage stage = null!;
    public Projector? spots;

    /// <summary>The light when nobody dances.</summary>
    public Mood defaultColor = null!;

    public Mood[] colors = [];

    int colorIndex;

    /// <summary>The next colour. A ball calls for it by its <see cref="MirrorBall.OnColorChange"/>.</summary>
    public void FlashColor()
    {
        stage.MeltTo(colors[colorIndex++ % colors.Length], .1f);
        spots?.Brightness = 1.4f;
    }

    public void ResetColor()
    {
        colorIndex = 0;
        stage.MeltTo(defaultColor, .2f);
        spots?.Brightness = 0;
    }
}
