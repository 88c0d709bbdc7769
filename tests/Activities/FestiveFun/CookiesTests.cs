using Toybox.Toys.Stickers;

namespace Mobbi.FestiveFun.Tests;

public sealed class CookiesTests
{
    [Fact]
    public void Pressing_just_beside_a_sticker_drags_the_sticker_and_does_not_change_the_scene()
    {
        FestiveFunSet.Register();
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("FestiveFun/Cookies")).Wait(2);
        var game = SceneController_CKCD.Instance.stickerGame;
        game.scrollView.content.Object.GetAllInChildren<StickerUIElement>()[0].HandleButtonClick();
        play.Wait(1.5f);
        var sticker = game.PlacedStickers[0];
        var startPosition = sticker.Transform.LocalPosition;
        var rect = sticker.Require<UiRect>();
        var rightEdge = rect.Root!.Camera!.ToScreen(sticker.Transform.PointToWorld(new(rect.Area.Max.X, 0, 0))).AsVector2();

        var finger = play.Touch(rightEdge + new Vector2(.6f * Pointers.FingertipPixels, 0)).Wait(.1f)
            .MoveTo(rightEdge + new Vector2(0, -120)).Wait(.1f);
        Assert.True(sticker.IsDragging);
        finger.Lift().Wait(1);

        Assert.NotEqual(startPosition, sticker.Transform.LocalPosition);
        Assert.True(SceneController_CKCD.Instance.IsActiveScene);
    }
}
