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

    [Fact]
    public void Bricks_of_a_fallen_tower_do_not_land_inside_the_warehouse()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        var warehouse = play.Find("Warehouses").Require<Renderer>().Bounds;
        play.WaitUntil(() => controller.wreckTower.IsStanding).Wait(3);

        play.Touch("Wrecking ball").MoveTo(Screen.Size * new Vector2(.8f, .45f)).Wait(.8f).Lift().Wait(4);

        Assert.NotEmpty(controller.WreckedBricksList);
        Assert.DoesNotContain(controller.WreckedBricksList, brick => warehouse.DistanceTo(brick.modelRenderer.Bounds.Centre) == 0);
    }
}
