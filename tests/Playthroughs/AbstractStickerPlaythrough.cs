using Toybox.Toys.Stickers;

namespace Toybox.Playthroughs;

/// <summary>
/// Base class for automated playthroughs of sticker games. Places stickers, mirrors one, flicks one off the sheet, changes the background,
/// and removes the rest with the vacuum cleaner.
/// </summary>
public abstract class AbstractStickerPlaythrough(string scene) : Playthrough(scene)
{
    // Number of stickers above which the playthrough clears the sheet first.
    const int MaxStickers = 10;

    StickerGame game = null!;

    /// <summary>Stickers in the visible part of the tray that can be touched.</summary>
    protected List<StickerUIElement> TrayStickers => FindAll<StickerUIElement>().FindAll(button => CanTouch(button));

    protected override void Play()
    {
        game = Require<StickerGame>();
        WaitUntil("the tray is there", () => game.uiPanel.AnchoredPosition.Length() < 1 && game.swapBGButton.IsInteractable);
        if (game.PlacedStickers.Count > MaxStickers) ClearSheet();
        for (int i = 0; i < 3; i++) PullOut(Target.OnScreen(.36f + .14f * i, .35f + .12f * (i % 2)));
        TakeScreenshot("Three stickers on the sheet");
        MirrorSticker();
        Wait(1);
        TryExtras();
        FlickStickerOffSheet();
        ChangeSheet();
        PullOut(Target.OnScreen(.5f, .4f));
        RemoveStickersWithVacuum();
    }

    void ClearSheet() => RepeatUntil("the sheet is cleared", () => game.PlacedStickers.Count == 0, () =>
    {
        if (game.hooverButton.IsInteractable) Tap(game.hooverButton);
        Wait(2);
    });

    void MirrorSticker()
    {
        var sticker = PickRandom(WaitForTouchableStickers());
        if (!sticker.mirrorable) return;
        float initialScaleX = sticker.Transform.LocalScale.X;
        RepeatUntil("it has turned round", () => sticker.Transform.LocalScale.X * initialScaleX < 0, () => Hold(sticker, seconds: .6f));
        TakeScreenshot("It looks the other way");
    }

    void FlickStickerOffSheet()
    {
        int count = game.PlacedStickers.Count;
        RepeatUntil("the flung one has gone", () => game.PlacedStickers.Count < count, () =>
        {
            var sticker = PickRandom(WaitForTouchableStickers());
            bool isOnTheRight = ((Target)sticker).Pixel?.X > Screen.Width / 2;
            Flick(sticker, isOnTheRight ? -.55f : .55f, seconds: .08f);
            Wait(1);
        });
    }

    void RemoveStickersWithVacuum()
    {
        RepeatUntil("the vacuum runs", () => !game.hooverButton.IsInteractable, () => Tap(game.hooverButton));
        Wait(.9f);
        TakeScreenshot("Up and away");
        WaitForReward("the sheet is empty", () => game.PlacedStickers.Count == 0);
    }

    /// <summary>
    /// Tests the special features of a sticker game, such as stickers that play a sound. Called while stickers are on the sheet. Does
    /// nothing by default.
    /// </summary>
    protected virtual void TryExtras() { }

    protected virtual void ChangeSheet()
    {
        int sheet = game.BackgroundIndex;
        RepeatUntil("the sheet has changed", () => game.BackgroundIndex != sheet, () => Tap(game.swapBGButton));
        Wait(1);
        TakeScreenshot("Another sheet");
    }

    List<Sticker> WaitForTouchableStickers()
    {
        List<Sticker> touchable = [];
        WaitUntil("a sticker can be touched", () =>
        {
            touchable = [.. game.PlacedStickers.Where(sticker => sticker.IsTouchable && CanTouch(sticker))];
            return touchable.Count > 0;
        });
        return touchable;
    }

    void PullOut(Target onto)
    {
        int count = game.PlacedStickers.Count;
        RepeatUntil("a new sticker lies there", () => game.PlacedStickers.Count > count, () => Drag(PickRandom(TrayStickers), onto));
        Wait(1.1f);
    }
}
