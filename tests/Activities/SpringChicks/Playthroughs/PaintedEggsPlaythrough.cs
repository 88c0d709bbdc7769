namespace Mobbi.SpringToLife.Tests;

/// <summary>
/// Automated playthrough of the egg painting: chooses an egg, paints it, adds stickers, and checks that the small egg shows the same
/// picture.
/// </summary>
sealed class PaintedEggsPlaythrough() : AbstractStickerPlaythrough("SpringChicks/PaintedEggs")
{
    EggStickerGame decorating = null!;

    protected override void Play()
    {
        var table = Require<SceneController_EGGS>();
        decorating = table.stickerGame;
        TakeScreenshot("Which egg?");
        Open(PickRandom(table.eggs));
        base.Play();
    }

    protected override void TryExtras()
    {
        var egg = decorating.CurrentEgg!;
        var top = egg.TopSprite;
        var bottom = egg.BottomSprite;
        RepeatUntil("the upper half has another colour", () => egg.TopSprite != top, () => Tap("Upper egg half"));
        RepeatUntil("the lower half has another colour", () => egg.BottomSprite != bottom, () => Tap("Lower egg half"));
        TakeScreenshot("Other colours");
    }

    protected override void ChangeSheet()
    {
        var egg = decorating.CurrentEgg!;
        int count = decorating.PlacedStickers.Count(static sticker => sticker.IsOnSheet);
        RepeatUntil("all eggs are there again", () => !decorating.IsDecorateMode, () =>
        {
            if (decorating.CurrentEgg is not null) Tap(decorating.backButton);
        });
        WaitForReward("the stickers are on the small egg", () => egg.GetStickers().Count == count);
        Wait(.5f);
        TakeScreenshot("It is all on the small egg");
        Open(egg);
        WaitForReward("and on the large one again", () => decorating.PlacedStickers.Count == count);
    }

    void Open(EggController_EGGS egg)
    {
        RepeatUntil("an egg is open", () => decorating is { IsDecorateMode: true, CurrentEgg: not null }, () =>
        {
            if (!decorating.IsDecorateMode) Tap(egg);
        });
        RepeatUntil("the tray is there", () => decorating.IsUiVisible && decorating.uiPanel.AnchoredPosition.Length() < 1, () =>
        {
            if (!decorating.IsUiVisible) Tap(decorating.toggleArrow);
            Wait(.8f);
        });
    }
}
