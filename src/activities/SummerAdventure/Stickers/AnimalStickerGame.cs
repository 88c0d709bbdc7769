using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>The album. Its tray is in another order each time, but begins with the photo.</summary>
sealed class AnimalStickerGame : StickerGame
{
    protected override void FillTray()
    {
        base.FillTray();
        scrollView.content.Object.GetAllBelow<StickerUIElement>().First(static element => element.stickerTemplate is PhotoSticker)
            .Transform.SiblingIndex = 0;
    }
}
