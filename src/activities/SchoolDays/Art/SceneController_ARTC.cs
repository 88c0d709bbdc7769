using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Controller of the art class sub-scene, where the player decorates drawings with stickers.</summary>
public sealed class SceneController_ARTC : AbstractStickerController<SceneController_ARTC>
{
    public override void HandleTimeOut()
    {
        Sound.PlayIfIdle(SFX.default_prompt_01, Transform);
        stickerGame.TryPrompt();
    }

    protected override void HandleHooverStickers(StickerGame game)
    {
        base.HandleHooverStickers(game);
        Sound.PlayIfIdle(SFX.sd_hoover_oneshot_short);
    }
}
