namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Plays the default sounds of a dispenser menu.</summary>
public class BrickBuildingSoundPlayer : Component, IBrickBuildingAudioPlayer
{
    const string timeoutClip = "sfx_rem_mobbi_prompt_01";
    const string openedClip = "sfx_rem_dispenser_open";
    const string closedClip = "sfx_rem_brick_dispenser_click";

    public void HandleUIOpened() => Sound.Play(openedClip);

    public void HandleUIClosed() => Sound.Play(closedClip);

    public void HandleTimeout() => Sound.Play(timeoutClip);
}
