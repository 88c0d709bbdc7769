using Toybox.Toys.Stickers;

namespace Mobbi.FestiveFun.Tests;

/// <summary>
/// Automated playthrough of the cookie decorating: gives the gingerbread man a face, taps, mirrors and throws away a sticker, switches to
/// another picture, and clears it with the vacuum cleaner.
/// </summary>
sealed class CookiesPlaythrough() : Playthrough("FestiveFun/Cookies")
{
    StickerGame game = null!;

    protected override void Play()
    {
        game = Require<StickerGame>();
        WaitUntil("the tray is there", () => game.uiPanel.AnchoredPosition.Length() < 1 && game.swapBGButton.IsInteractable);
        MakeFace();
        FillSheet();
        TapSticker();
        MirrorSticker();
        FlingSticker();
        ChangeSheet();
        RepeatUntil("the vacuum runs", () => !game.hooverButton.IsInteractable, () => Tap(game.hooverButton));
        Wait(.9f);
        TakeScreenshot("Up and away");
        WaitForReward("all is clean again", () => game.PlacedStickers.Count == 0);
    }

    // Adds stickers in the middle of the picture, until there are at least three.
    void FillSheet()
    {
        PullOut(Target.OnScreen(.5f, .3f));
        if (game.PlacedStickers.Count < 3)
        {
            PullOut(Target.OnScreen(.42f, .5f));
            PullOut(Target.OnScreen(.58f, .5f));
        }
        TakeScreenshot("Sweets on the picture");
    }

    void TapSticker()
    {
        var sticker = PickRandom(WaitForStickers());
        RepeatUntil("it wiggles", () => !sticker.IsTouchable, () => Tap(sticker));
    }

    void MirrorSticker()
    {
        var sticker = RepeatUntil("there is a sticker that can be mirrored",
            () => WaitForStickers().Find(static sticker => sticker.mirrorable),
            () => PullOut(Target.OnScreen(.5f, .5f)));
        float startScale = sticker.Transform.LocalScale.X;
        RepeatUntil("it has turned round", () => sticker.Transform.LocalScale.X * startScale < 0, () => Hold(sticker, seconds: .6f));
        TakeScreenshot("It looks the other way");
    }

    // Throws a sticker off the nearer side of the picture.
    void FlingSticker()
    {
        int count = game.PlacedStickers.Count;
        RepeatUntil("the flung sticker has gone", () => game.PlacedStickers.Count < count, () =>
        {
            var sticker = PickRandom(WaitForStickers());
            bool isOnRightSide = ((Target)sticker).Pixel?.X > Screen.Width / 2;
            Flick(sticker, isOnRightSide ? -.55f : .55f, seconds: .08f);
            Wait(1);
        });
    }

    void ChangeSheet()
    {
        int sheet = game.BackgroundIndex;
        RepeatUntil("another picture", () => game.BackgroundIndex != sheet, () => Tap(game.swapBGButton));
        Wait(1);
        PullOut(Target.OnScreen(.4f, .55f));
        PullOut(Target.OnScreen(.6f, .5f));
        TakeScreenshot("The next picture");
    }

    List<Sticker> WaitForStickers()
    {
        List<Sticker> stickers = [];
        WaitUntil("a sticker can be touched", () =>
        {
            stickers = [.. game.PlacedStickers.Where(sticker => sticker.IsTouchable && CanTouch(sticker))];
            return stickers.Count > 0;
        });
        return stickers;
    }

    /// <summary>Gives the gingerbread man hair, eyes and a mouth, or similar stickers if the tray does not offer these.</summary>
    void MakeFace()
    {
        (string Part, string Alternative, float X, float Y)[] face =
        [
            ("hair", "puff", .5f, .62f),
            ("smartie_L", "smartie_R", .46f, .57f),
            ("smartie_R", "smartie_L", .54f, .57f),
            ("mouth", "moustache", .5f, .46f),
        ];
        foreach (var (part, alternative, x, y) in face)
        {
            var offered = FindAll<StickerUIElement>();
            var button = FindButton(part) ?? FindButton(alternative);
            if (button is null) continue;
            Drag(button, Target.OnScreen(x, y));
            Wait(1.1f);

            StickerUIElement? FindButton(string name) =>
                offered.Find(element => element.stickerTemplate.audio.Contains(name, StringComparison.Ordinal) && CanTouch(element));
        }
    }

    void PullOut(Target onto)
    {
        int count = game.PlacedStickers.Count;
        RepeatUntil("a new sticker lies there", () => game.PlacedStickers.Count > count, () =>
        {
            // Stickers that have scrolled out of the tray cannot be touched. Sweets are preferred to numbers and wigs.
            var offered = FindAll<StickerUIElement>().FindAll(button => CanTouch(button));
            var sweets = offered.FindAll(static button => button.stickerTemplate.mirrorable
                && !button.stickerTemplate.audio.Contains("hair", StringComparison.Ordinal));
            Drag(PickRandom(sweets.Count > 0 ? sweets : offered), onto);
        });
        Wait(1.1f);
    }
}
