namespace Mobbi.DoctorDoctor;

/// <summary>Dims the room for the disco, and colours its light in turn.</summary>
sealed class WR_DiscoLightFx : Component
{
    public Stage stage = null!;
    public Projector spots = null!;
    public Mood defaultColor = null!;
    public Mood[] colors = [];

    int colorIndex;

    public void FlashColor()
    {
        stage.MeltTo(colors[colorIndex++ % colors.Length], .1f);
        spots.Brightness = 1.4f;
    }

    public void ResetColor()
    {
        colorIndex = 0;
        stage.MeltTo(defaultColor, .2f);
        spots.Brightness = 0;
    }
}
