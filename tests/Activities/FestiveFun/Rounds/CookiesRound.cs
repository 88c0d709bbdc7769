using Toybox.Toys.Stickers;

namespace Mobbi.FestiveFun.Tests;

/// <summary>Gives the gingerbread a face, taps a sweet, turns one round, flings one away, turns to the next picture and vacuums all up.</summary>
sealed class CookiesRound() : Round("FestiveFun/Cookies")
{
    StickerGame game = null!;

    protected override void Play()
    {
        game = The<StickerGame>();
        WaitUntil("the tray is there", () => game.uiPanel.AnchoredPosition.Length() < 1 && game.swapBGButton.IsInteractable);
        foreach (var (x, y) in new[] { (.44f, .3f), (.56f, .3f), (.5f, .42f), (.5f, .6f) }) PullOut(Target.InPicture(x, y));
        Show("Sweets on the picture");

        var tapped = AnyOf(Lying);
        Until("it wiggles", () => !tapped.IsTouchable, () => Tap(tapped));
        var turned = Until("one that can turn round", () => Lying.Find(static sticker => sticker.mirrorable), () => PullOut(Target.InPicture(.5f, .5f)));
        float facing = turned.Transform.LocalScale.X;
        Until("it has turned round", () => turned.Transform.LocalScale.X * facing < 0, () => Hold(turned, .6f));
        Show("It looks the other way");

        int count = game.PlacedStickers.Count;
        Until("the flung one has gone", () => game.PlacedStickers.Count < count, () =>
        {
            var flung = AnyOf(Lying);
            Flick(flung, ((Target)flung).Pixel?.X > Screen.Width / 2 ? -.55f : .55f, seconds: .08f);
            Wait(1);
        });

        int sheet = game.BackgroundIndex;
        Until("another picture", () => game.BackgroundIndex != sheet, () => Tap(game.swapBGButton));
        Wait(1);
        PullOut(Target.InPicture(.4f, .55f));
        PullOut(Target.InPicture(.6f, .5f));
        Show("The next picture");
        Until("the vacuum runs", () => !game.hooverButton.IsInteractable, () => Tap(game.hooverButton));
        Wait(.9f);
        Show("Up and away");
        Reward("all is clean again", () => game.PlacedStickers.Count == 0);
    }

    List<Sticker> Lying
    {
        get
        {
            List<Sticker> free = [];
            WaitUntil("a sticker can be touched", () => (free = [.. game.PlacedStickers.Where(sticker => sticker.IsTouchable && CanTouch(sticker))]).Count > 0);
            return free;
        }
    }

    void PullOut(Target onto)
    {
        int count = game.PlacedStickers.Count;
        Until("a new sticker lies there", () => game.PlacedStickers.Count > count, () =>
        {
            // Those that have scrolled out of the tray are behind its rim. Sweets before numbers.
            var offered = All<StickerUIElement>().FindAll(button => CanTouch(button));
            var sweets = offered.FindAll(static button => button.stickerTemplate.mirrorable);
            Drag(AnyOf(sweets.Count > 0 ? sweets : offered), onto);
        });
        Wait(1.1f);
    }
}
