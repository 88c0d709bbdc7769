using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The signal of the wash: a tap turns it from red to green and back. The train stays until a finger sends it on; at green it toots,
/// and the arrow for that shows itself.
/// </summary>
public class Light_TWSH : AbstractTappable
{
    public Texture? lightsOnTexture;
    public Texture? lightsOffTexture;

    public SpriteRenderer spriteRenderer = null!;

    /// <summary>On is red.</summary>
    public bool isOn = true;

    protected override void HandleTap()
    {
        isOn = !isOn;
        Sound.Restart(isOn ? SFX.tsg_traffic_light_red : SFX.tsg_traffic_light_green, Transform);
        spriteRenderer.Texture = isOn ? lightsOnTexture : lightsOffTexture;
        if (isOn) return;
        TrainController_TSG.Instance.RequireBelow<EngineEffects>().Toot();
        SceneController_TSG.Instance.navigationButtons[1].Rect.Wobble();
    }
}
