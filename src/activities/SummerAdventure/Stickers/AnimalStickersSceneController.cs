using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Runs the animal album.</summary>
sealed class AnimalStickersSceneController : AbstractStickerController<AnimalStickersSceneController>
{
    protected override int NumBackgrounds => 4;

    public override void HandleTimeOut()
    {
        if (stickerGame.Prompt()) PlayAudio("default_prompt");
    }

    protected override void HandleHooverStickers(StickerGame game)
    {
        base.HandleHooverStickers(game);
        PlayAudio("sticker_vacuum");
    }
}
