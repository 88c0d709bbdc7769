namespace Mobbi.HomeDecorating;

/// <summary>Photo wall controller. Each tap on a photo restarts its sound.</summary>
public sealed class SceneController_PHOT : AbstractStickerController<SceneController_PHOT>
{
    public override void HandleTimeOut()
    {
        Sound.PlayIfIdle(SFX.hd_mobbi_prompt_01, Transform);
        stickerGame.TryPrompt();
    }

    protected override void HandleHooverStickers(StickerGame game)
    {
        base.HandleHooverStickers(game);
        Sound.PlayIfIdle(SFX.hd_hoover_oneshot);
    }

    protected override void PlaySticker(Sticker sticker) => Sound.Restart(sticker.audio, sticker.Transform);
}
