using Toybox.Toys.Stickers;

namespace Mobbi.FestiveFun.Tests;

/// <summary>
/// Gives the gingerbread a face, taps a sweet, turns one round, flings one away, turns to the next picture and vacuums all up.
/// </summary>
sealed class CookiesRound() : Round("FestiveFun/Cookies")
{
    StickerGame game = null!;

    protected override void Play()
    {
        game = Require<StickerGame>();
        WaitUntil("the tray is there", () => game.uiPanel.AnchoredPosition.Length() < 1 && game.swapBGButton.IsInteractable);
        MakeFace();
        PullOut(Target.InPicture(.5f, .3f));
        if (game.PlacedStickers.Count < 3) foreach (float x in new[] { .42f, .58f }) PullOut(Target.InPicture(x, .5f));
        Show("Sweets on the picture");

        var tapped = AnyOf(LooseStickers);
        Until("it wiggles", () => !tapped.IsTouchable, () => Tap(tapped));
        var turned = Until("one that can turn round", () => LooseStickers.Find(static sticker => sticker.mirrorable),
            () => PullOut(Target.InPicture(.5f, .5f)));
        float facing = turned.Transform.LocalScale.X;
        Until("it has turned round", () => turned.Transform.LocalScale.X * facing < 0, () => Hold(turned, .6f));
        Show("It looks the other way");

        int count = game.PlacedStickers.Count;
        Until("the flung one has gone", () => game.PlacedStickers.Count < count, () =>
        {
            var flung = AnyOf(LooseStickers);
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

    /// <summary>With whatever of it lies in the tray.</summary>
    void MakeFace()
    {
        foreach (var (part, instead, x, y) in new[]
            { ("hair", "puff", .5f, .62f), ("smartie_L", "smartie_R", .46f, .57f), ("smartie_R", "smartie_L", .54f, .57f),
                ("mouth", "moustache", .5f, .46f) })
        {
            var offered = All<StickerUIElement>();
            var button = Of(part) ?? Of(instead);
            if (button is null) continue;
            Drag(button, Target.InPicture(x, y));
            Wait(1.1f);

            StickerUIElement? Of(string name) =>
                offered.Find(element => element.stickerTemplate.audio.Contains(name, StringComparison.Ordinal) && CanTouch(element));
        }
    }

    void PullOut(Target onto)
    {
        int count = game.PlacedStickers.Count;
        Until("a new sticker lies there", () => game.PlacedStickers.Count > count, () =>
        {
            // Those that have scrolled out of the tray are behind its rim. Sweets before numbers and wigs.
            var offered = All<StickerUIElement>().FindAll(button => CanTouch(button));
            var sweets = offered.FindAll(static button => button.stickerTemplate.mirrorable
                && !button.stickerTemplate.audio.Contains("hair", StringComparison.Ordinal));
            Drag(AnyOf(sweets.Count > 0 ? sweets : offered), onto);
        });
        Wait(1.1f);
    }
}
