using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure.Tests;

/// <summary>
/// Automated playthrough of the sticker album: adds the photo and two animals to a page, changes the landscape, and clears the page with
/// the vacuum cleaner.
/// </summary>
sealed class StickersRound() : Round("SummerAdventure/Stickers")
{
    AnimalStickerGame game = null!;

    protected override void Play()
    {
        game = Require<AnimalStickerGame>();
        WaitUntil("the tray is there", () => game.uiPanel.AnchoredPosition.Y < 1);
        Clear();
        WaitUntil("the photo comes first", () => Tray[0].stickerTemplate is PhotoSticker);
        // The tray may have been scrolled.
        Until("the photo is in sight", () => CanTouch(Tray[0]), () =>
        {
            Flick(AnyOf(Tray.FindAll(button => CanTouch(button))), .2f, seconds: .3f);
            Wait(1);
        });
        Tap(Tray[0]);
        Wait(1);
        Show("The photo first");
        int count = game.PlacedStickers.Count;
        Until("somebody sits on the left", () => game.PlacedStickers.Count > count, () => Drag(Tray[1], Target.OnScreen(.32f, .42f)));
        Until("and on the right", () => game.PlacedStickers.Count > count + 1, () => Drag(Tray[2], Target.OnScreen(.7f, .45f)));
        Wait(1.2f);
        Show("Who lives here?");
        var page = game.BackgroundIndex;
        Until("another landscape", () => game.BackgroundIndex != page, () => Tap(game.swapBGButton));
        Wait(1);
        Show("Somewhere else");
        var vacuumed = ListenFor("vacuum");
        Until("the page is empty", () => game.PlacedStickers.Count == 0, () =>
        {
            Tap(game.hooverButton);
            Wait(.8f);
            Show("Up and away");
            Wait(2);
        });
        Reward("the vacuum has cleared the stickers", vacuumed);
    }

    List<StickerUIElement> Tray => game.scrollView.content.Object.GetAllInChildren<StickerUIElement>();

    void Clear() => Until("nothing lies on the page", () => game.PlacedStickers.Count == 0, () =>
    {
        if (game.hooverButton.IsInteractable) Tap(game.hooverButton);
        Wait(2);
    });
}
