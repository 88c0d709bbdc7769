namespace Mobbi.HomeDecorating;

/// <summary>The player's brick building on the kitchen counter. Pauses idle prompts while a brick is being dragged.</summary>
public sealed class BrickBuilding_DECO : BrickBuilding
{
    static SceneController_DECO Controller => SceneController_DECO.Instance;

    public override void OnBrickDragBegin(KiroBrick brick) => Controller.CancelTimeout();

    public override void OnBrickPointerUp(KiroBrick brick) => Controller.ResetTimeout();

    public override void PlayClickedAudio(Transform? target = null) => Sound.PlayIfIdle(SFX.default_brick_click_01, target);

    public override void PlayUnclickedAudio(Transform? target = null) => Sound.PlayIfIdle(SFX.default_brick_un_click, target);

    public override void ClickedOnHoover()
    {
        Controller.ResetTimeout();
        Sound.PlayIfIdle(SFX.hd_hoover_oneshot);
        base.ClickedOnHoover();
    }
}
