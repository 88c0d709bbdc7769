using Toybox.Toys.Stickers;

namespace Toybox.Rounds;

/// <summary>The round of a sticker game: pulls some out of the tray, turns one round, flings one away, changes the sheet and vacuums them
/// all up.</summary>
public abstract class AbstractStickerRound(string place) : Round(place)
{
    const int MaxStickers = 10;

    StickerGame game = null!;

    /// <summary>Those in the tray; what has scrolled out of it is behind its rim.</summary>
    protected List<StickerUIElement> TrayStickers => All<StickerUIElement>().FindAll(button => CanTouch(button));

    protected override void Play()
    {
        game = Require<StickerGame>();
        WaitUntil("the tray is there", () => game.uiPanel.AnchoredPosition.Length() < 1 && game.swapBGButton.IsInteractable);
        // Under so many a child finds nothing any more.
        if (game.PlacedStickers.Count > MaxStickers)
            Until("the sheet is cleared", () => game.PlacedStickers.Count == 0, () =>
            {
                if (game.hooverButton.IsInteractable) Tap(game.hooverButton);
                Wait(2);
            });
        for (int i = 0; i < 3; i++) PullOut(Target.InPicture(.36f + .14f * i, .35f + .12f * (i % 2)));
        Show("Three stickers on the sheet");

        var sticker = AnyOf(LooseStickers);
        float facing = sticker.Transform.LocalScale.X;
        if (sticker.mirrorable)
        {
            Until("it has turned round", () => sticker.Transform.LocalScale.X * facing < 0, () => Hold(sticker, .6f));
            Show("It looks the other way");
        }
        Wait(1);
        TryExtras();

        int count = game.PlacedStickers.Count;
        Until("the flung one has gone", () => game.PlacedStickers.Count < count, () =>
        {
            var flung = AnyOf(LooseStickers);
            Flick(flung, ((Target)flung).Pixel?.X > Screen.Width / 2 ? -.55f : .55f, seconds: .08f);
            Wait(1);
        });

        ChangeSheet();

        PullOut(Target.InPicture(.5f, .4f));
        Until("the vacuum runs", () => !game.hooverButton.IsInteractable, () => Tap(game.hooverButton));
        Wait(.9f);
        Show("Up and away");
        Reward("the sheet is empty", () => game.PlacedStickers.Count == 0);
    }

    /// <summary>What only this game has, while some stickers lie there.</summary>
    protected virtual void TryExtras() { }

    protected virtual void ChangeSheet()
    {
        int sheet = game.BackgroundIndex;
        Until("the sheet has changed", () => game.BackgroundIndex != sheet, () => Tap(game.swapBGButton));
        Wait(1);
        Show("Another sheet");
    }

    List<Sticker> LooseStickers
    {
        get
        {
            List<Sticker> free = [];
            WaitUntil("a sticker can be touched", () => (free = [.. game.PlacedStickers.Where(sticker => sticker.IsTouchable
                && CanTouch(sticker))]).Count > 0);
            return free;
        }
    }

    void PullOut(Target onto)
    {
        int count = game.PlacedStickers.Count;
        Until("a new sticker lies there", () => game.PlacedStickers.Count > count, () => Drag(AnyOf(TrayStickers), onto));
        Wait(1.1f);
    }
}
