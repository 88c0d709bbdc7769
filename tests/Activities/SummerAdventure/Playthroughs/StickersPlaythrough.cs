using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure.Tests;

/// <summary>
/// Automated playthrough of the sticker album: adds the photo and two animals to a page, changes the landscape, and clears the page with
/// the vacuum cleaner.
/// </summary>
sealed class StickersPlaythrough() : Playthrough("SummerAdventure/Stickers")
{
    AnimalStickerGame game = null!;

    protected override void Play()
    {
        game = Require<AnimalStickerGame>();
        WaitUntil("the tray is there", () => game.uiPanel.AnchoredPosition.Y < 1);
        Clear();
        AddPhoto();
        AddTwoAnimals();
        ChangeLandscape();
        VacuumPage();
    }

    void AddPhoto()
    {
        WaitUntil("the photo comes first", () => Tray[0].stickerTemplate is PhotoSticker);
        // The photo may have been scrolled out of the tray.
        RepeatUntil("the photo is in sight", () => CanTouch(Tray[0]), () =>
        {
            Flick(PickRandom(Tray.FindAll(button => CanTouch(button))), .2f, seconds: .3f);
            Wait(1);
        });
        Tap(Tray[0]);
        Wait(1);
        TakeScreenshot("The photo first");
    }

    void AddTwoAnimals()
    {
        AddAnimal("somebody sits on the left", trayIndex: 1, Target.OnScreen(.32f, .42f));
        AddAnimal("and on the right", trayIndex: 2, Target.OnScreen(.7f, .45f));
        Wait(1.2f);
        TakeScreenshot("Who lives here?");
    }

    void AddAnimal(string outcome, int trayIndex, Target target)
    {
        int oldCount = game.PlacedStickers.Count;
        RepeatUntil(outcome, () => game.PlacedStickers.Count > oldCount, () => Drag(Tray[trayIndex], target));
    }

    void ChangeLandscape()
    {
        int oldBackground = game.BackgroundIndex;
        RepeatUntil("another landscape", () => game.BackgroundIndex != oldBackground, () => Tap(game.swapBGButton));
        Wait(1);
        TakeScreenshot("Somewhere else");
    }

    void VacuumPage()
    {
        var vacuumed = ListenFor("vacuum");
        RepeatUntil("the page is empty", () => game.PlacedStickers.Count == 0, () =>
        {
            Tap(game.hooverButton);
            Wait(.8f);
            TakeScreenshot("Up and away");
            Wait(2);
        });
        WaitForReward("the vacuum has cleared the stickers", vacuumed);
    }

    List<StickerUIElement> Tray => game.scrollView.content.Object.GetAllInChildren<StickerUIElement>();

    void Clear() => RepeatUntil("nothing lies on the page", () => game.PlacedStickers.Count == 0, () =>
    {
        if (game.hooverButton.IsInteractable) Tap(game.hooverButton);
        Wait(2);
    });
}
