using Toybox.Toys.Stickers;

namespace Mobbi.HomeDecorating.Tests;

/// <summary>Hangs photos on the wall, taps one, turns one round, flings one away, goes to the next wall and vacuums all up.</summary>
sealed class PhotosRound() : Round("HomeDecorating/Photos")
{
    StickerGame game = null!;

    protected override void Play()
    {
        game = The<StickerGame>();
        WaitUntil("the tray is there", () => game.uiPanel.AnchoredPosition.Length() < 1 && game.swapBGButton.IsInteractable);
        foreach (var (x, y) in new[] { (.25f, .38f), (.41f, .55f), (.57f, .4f), (.74f, .54f) }) PullOut(Target.InPicture(x, y));
        Show("Photos on the wall");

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
        Until("another wall", () => game.BackgroundIndex != sheet, () => Tap(game.swapBGButton));
        Wait(1);
        PullOut(Target.InPicture(.4f, .55f));
        PullOut(Target.InPicture(.6f, .5f));
        Show("The next wall");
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
            // Those that have scrolled out of the tray are behind its rim. Photos before numbers.
            var offered = All<StickerUIElement>().FindAll(button => CanTouch(button));
            var photos = offered.FindAll(static button => button.stickerTemplate.mirrorable);
            Drag(AnyOf(photos.Count > 0 ? photos : offered), onto);
        });
        Wait(1.1f);
    }
}
