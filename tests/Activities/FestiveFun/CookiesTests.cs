using Toybox.Toys.Stickers;

namespace Mobbi.FestiveFun.Tests;

public sealed class CookiesTests
{
    [Fact]
    public void Pressing_just_beside_a_sticker_drags_the_sticker_and_does_not_change_the_scene()
    {
        FestiveFunSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("FestiveFun/Cookies")).Run(2);
        var game = SceneController_CKCD.Instance.stickerGame;
        game.scrollView.content.Object.GetAllBelow<StickerUIElement>()[0].HandleButtonClick();
        play.Run(1.5f);
        var sticker = game.PlacedStickers[0];
        var previous = sticker.Transform.LocalPosition;
        var area = sticker.Require<UiRect>();
        var corner = area.Root!.Camera!.ToScreen(sticker.Transform.PointToWorld(new(area.Area.Max.X, 0, 0))).AsVector2();
        int pointerId = play.Press(corner + new Vector2(.6f * Pointers.Fingertip, 0));
        play.Run(.1f).Move(pointerId, corner + new Vector2(0, -120)).Run(.1f);
        Assert.True(sticker.IsDragging);
        play.Release(pointerId).Run(1);
        Assert.NotEqual(previous, sticker.Transform.LocalPosition);
        Assert.True(SceneController_CKCD.Instance.IsActiveScene);
    }
}
