using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Signal of the train wash. A tap switches it between red and green. At green, the engine whistles and the arrow button wobbles, but the
/// train leaves only when the player drives it.
/// </summary>
public class Light_TWSH : AbstractTappable
{
    public Texture? lightsOnTexture;
    public Texture? lightsOffTexture;

    public SpriteRenderer spriteRenderer = null!;

    /// <summary>Whether the signal is red.</summary>
    public bool isOn = true;

    protected override void HandleTap()
    {
        isOn = !isOn;
        Sound.Restart(isOn ? SFX.tsg_traffic_light_red : SFX.tsg_traffic_light_green, Transform);
        spriteRenderer.Texture = isOn ? lightsOnTexture : lightsOffTexture;
        if (isOn) return;
        TrainController_TSG.Instance.RequireInChildren<EngineEffects>().PlayToot();
        SceneController_TSG.Instance.navigationButtons[1].Rect.Wobble();
    }
}
