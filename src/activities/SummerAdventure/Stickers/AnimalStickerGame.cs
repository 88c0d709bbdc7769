using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Component for the sticker game of the animal album. Stickers in the tray are in random order, but the photo always comes first.
/// </summary>
sealed class AnimalStickerGame : StickerGame
{
    protected override void FillTray()
    {
        base.FillTray();
        var elements = scrollView.content.Object.GetAllInChildren<StickerUIElement>();
        var photo = elements.First(static element => element.stickerTemplate is PhotoSticker);
        photo.Transform.SiblingIndex = 0;
    }
}
