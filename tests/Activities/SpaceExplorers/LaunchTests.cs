namespace Mobbi.SpaceExplorers.Tests;

public sealed class LaunchTests
{
    readonly Play play;
    readonly BO_SceneController game;

    public LaunchTests()
    {
        SpaceExplorersSet.Register();
        play = Play.Open("SpaceExplorers/Launch");
        game = BO_SceneController.Instance;
    }

    [Fact]
    public void Two_who_were_carried_on_board_too_early_do_not_fly_lying_down()
    {
        play.Run(1);
        for (int i = 0; i < 2; i++) CarryOnBoard();
        Assert.True(game.IsAstronautsLoaded);
        play.RunUntil(() => game.cart.IsUnloading, 20);
        Assert.True(game.HasStandupShuttle);
        Assert.True(game.spaceShuttle.Transform.Right.Y > .99f, "Its nose should point up.");
    }

    [Fact]
    public void A_thing_that_is_tapped_again_on_its_way_counts_once()
    {
        play.Run(1);
        for (int i = 0; i < 2; i++) CarryOnBoard();
        play.RunUntil(() => game.cart.IsUnloading, 20).Run(1);
        var item = play.Find("Cart").GetAllBelow<BO_Cargo>().First(static one => one.IsWaiting);
        for (int taps = 0; taps < game.maxProps; taps++) play.Tap(PixelOf(item)).Run(.05f);
        Assert.True(item.HasBoarded);
        Assert.False(game.IsPropsLoaded);
    }

    static Vector2 PixelOf(Component thing) => Camera.Main!.ToScreen(thing.Transform.Position).AsVector2();

    void CarryOnBoard()
    {
        var next = Scenes.FindAll<BO_Astronaut>().First(static one => one.Object.IsActive && !one.IsInAir);
        int finger = play.Press(PixelOf(next) + new Vector2(0, .1f * Screen.Height));
        play.Move(finger, PixelOf(game.ShuttlePeg) + new Vector2(0, .1f * Screen.Height)).Run(.3f).Release(finger).Run(.6f);
    }
}
