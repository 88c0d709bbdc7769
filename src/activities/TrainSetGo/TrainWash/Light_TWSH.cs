using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The signal of the wash: a tap turns it from red to green and back. The train stays until a finger sends it on; at green it toots,
/// and the arrow for that shows itself.
/// </summary>
public class Light_TWSH : AbstractTappable
{
    public Picture? lightsOnTexture, lightsOffTexture;

    public SpriteRenderer spriteRenderer = null!;

    /// <summary>On is red.</summary>
    public bool isOn = true;

    protected override void HandleTap()
    {
        isOn = !isOn;
        Sound.PlayAgain(isOn ? SFX.tsg_traffic_light_red : SFX.tsg_traffic_light_green, Transform);
        spriteRenderer.Picture = isOn ? lightsOnTexture : lightsOffTexture;
        if (isOn) return;
        TrainController_TSG.Instance.TheBelow<LivelyEngine>().Toot();
        SceneController_TSG.Instance.navigationButtons[1].Rect.Wobble();
    }
}
