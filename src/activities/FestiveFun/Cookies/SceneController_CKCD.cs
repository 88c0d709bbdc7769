namespace Mobbi.FestiveFun;

/// <summary>Controller of the sticker scene, where the player decorates gingerbread, a cake and a greeting card.</summary>
public sealed class SceneController_CKCD : AbstractStickerController<SceneController_CKCD>
{
    public override void HandleTimeOut()
    {
        Sound.PlayIfIdle(SFX.fe_mobbi_prompt, Transform);
        stickerGame.TryPrompt();
    }

    protected override void HandleHooverStickers(StickerGame game)
    {
        base.HandleHooverStickers(game);
        Sound.PlayIfIdle(SFX.fe_hoover_oneshot);
    }
}
