using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Animal sticker album sub-scene controller.</summary>
sealed class AnimalStickersSceneController : AbstractStickerController<AnimalStickersSceneController>
{
    protected override int NumBackgrounds => 4;

    public override void HandleTimeOut()
    {
        if (stickerGame.TryPrompt()) PlayAudio("default_prompt");
    }

    // The idle prompt is disabled while the player drags the sticker tray.
    protected override void OnCreated()
    {
        base.OnCreated();
        var tray = stickerGame.scrollView.scrollRect;
        tray.onBeginDrag += _ => CancelTimeout();
        tray.onEndDrag += _ => ResetTimeout();
    }

    protected override void HandleAddSticker(Sticker sticker)
    {
        base.HandleAddSticker(sticker);
        sticker.OnTouchBegin += (_, _) => ResetTimeout();
        sticker.OnLongPressBegin += _ => ResetTimeout();
    }

    protected override void HandleHooverStickers(StickerGame game)
    {
        base.HandleHooverStickers(game);
        PlayAudio("sticker_vacuum");
    }
}
