using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Sticker game of the animal album. The stickers in the tray are shuffled, except for the photo, which always comes first.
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
