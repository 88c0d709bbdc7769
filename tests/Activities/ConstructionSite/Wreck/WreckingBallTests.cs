namespace Mobbi.ConstructionSite.Tests;

public sealed class WreckingBallTests
{
    [Fact]
    public void The_ball_hangs_upright_after_it_has_been_pulled_to_the_ground()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        PullTo(.68f, .1f);
        PullTo(.8f, .2f);

        Assert.True(controller.wreckingCrane.wreckingBall.Transform.Up.Y > .9f);

        void PullTo(float x, float y) =>
            play.Touch("Wrecking ball").MoveTo(Screen.Size * new Vector2(x, y)).Wait(.8f).Lift().Wait(16);
    }
}
