namespace Mobbi.AmusementPark.Tests;

public sealed class SlideTests
{
    readonly Play play;

    public SlideTests()
    {
        AmusementParkSet.Register();
        play = Play.Open(PlaySet.WayTo("AmusementPark/Slide")).Run(3);
        play.RunUntil(static () => Game.building.InvitationToPlayComplete).Run(3);
    }

    static BYOSlideSceneController Game => BYOSlideSceneController.Instance;

    [Fact]
    public void The_kid_beside_the_seller_gets_a_balloon()
    {
        var seller = Game.seller;
        seller.EnterScene(seller.EntrancePoint, doRun: true);
        play.RunUntil(() => seller.IsTouchable && seller.IsIdle && !seller.IsBusy).Run(2);

        play.Tap(PixelOf(seller.Transform.Position.Add(y: .5f)));

        play.RunUntil(static () => Game.kids.Exists(static kid => kid.HeldProps.Count > 0), 5);
    }

    [Fact]
    public void A_flag_waves_at_a_tap_on_its_cloth()
    {
        int finger = play.Press(PixelOf(Game.Menu.Buttons[^1].Transform.Position));
        play.Move(finger, PixelOf(new(2.6f, .6f, 0)), .6f).Run(.5f).Release(finger).Run(1);
        var flag = Scenes.First<BYOSFlag>()!;
        Assert.True(flag.flagBrick.IsClicked);

        play.Tap(PixelOf(flag.cloth.PointToWorld(new(.6f, 1.55f, 0)))).Run(.5f);

        Assert.True(MathF.Abs(Angle.Difference(0, flag.cloth.LocalAngles.Y)) > 5);
    }

    static Vector2 PixelOf(Vector3 place) => Camera.Main!.ToScreen(place).AsVector2();
}
