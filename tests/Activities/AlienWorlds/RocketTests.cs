using Mobbi.AlienWorlds;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class RocketTests
{
    readonly PlaySession play;

    public RocketTests()
    {
        AlienWorldsSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AlienWorlds/Rocket")).Wait(1).WaitUntil(static () => Rocket.IsBuilding);
    }

    static SceneController_RCKT Game => SceneController_RCKT.Instance;

    static RocketLauncher_RCKT Rocket => Game.launcher;

    static KiroBrick_RCKT SeatBrick => Rocket.rktBricks.First(static brick => brick.RocketAttachPoints.Count > 0);

    [Fact]
    public void The_vacuum_resets_all_bricks_and_keeps_the_seated_astronaut()
    {
        SeatAstronaut();
        play.WaitUntil(static () => Game.rocketPanel.IsOpen);

        Rocket.building.Reset();
        play.Wait(.5f);
        Assert.False(Rocket.astronautFigMale.IsAttached);
        Assert.False(Game.rocketPanel.IsOpen);

        play.Wait(6);
        Assert.All(Rocket.rktBricks,
            static brick => Assert.True(brick.IsAlive() && brick.Object.IsActive && brick.Transform.Position.Y < 7));
        Assert.Equal(Rocket.rktBricks.Count, Rocket.building.LooseBricks.Count);
    }

    [Fact]
    public void A_rocket_that_is_taking_off_when_the_player_leaves_waits_above_the_screen_with_its_crew()
    {
        SeatAstronaut();
        play.WaitUntil(static () => Game.rocketPanel.IsReady);
        Rocket.LaunchRocket();
        play.Wait(1);

        Game.HandleTransitionAway();
        Game.HandleOutOfSight();
        play.Wait(1);

        Assert.False(Camera.Main!.IsInView(Rocket.astronautFigMale.Transform.Position));
        Assert.All(Rocket.building.BuiltBricks, static brick => Assert.False(Camera.Main!.IsInView(brick.Transform.Position)));
    }

    [Fact]
    public void Leaving_during_a_flight_finishes_it_and_the_rocket_lands_on_the_next_planet()
    {
        SeatAstronaut();
        play.WaitUntil(static () => Game.rocketPanel.IsReady);
        var planetTransition = Rocket.planetTransitionController;
        var planets = planetTransition.backgroundManager;
        var nextPlanetLighting = planets.lightingPresets[1];

        Rocket.LaunchRocket();
        play.WaitUntil(() => planetTransition.IsInHyperSpace).Wait(1);

        Game.HandleTransitionAway();
        Assert.True(planetTransition.IsInHyperSpace);
        Game.HandleOutOfSight();
        Assert.False(planetTransition.IsInHyperSpace);
        Assert.Equal(nextPlanetLighting, planets.stage.Lighting);

        play.Wait(1);
        Game.HandleTransitionIn();
        Game.HandleTransitionInComplete();
        play.WaitUntil(static () => Rocket.rocketState == RocketState.Landed, timeout: 8).WaitUntil(static () => Rocket.IsBuilding);
        Assert.Equal(Rocket.rktBricks.Count, Rocket.building.LooseBricks.Count);
    }

    [Fact]
    public void Loose_bricks_are_not_in_the_way_when_the_crew_jumps_off_the_landed_rocket()
    {
        SeatAstronaut();
        play.WaitUntil(static () => Game.rocketPanel.IsReady);
        Rocket.LaunchRocket();
        play.WaitUntil(static () => Rocket.rocketState == RocketState.Landed);

        play.Wait(2);
        Assert.Equal([SeatBrick], Rocket.rktBricks.Where(static brick => brick.Object.IsActive));

        play.WaitUntil(static () => Rocket.IsBuilding);
        Assert.All(Rocket.rktBricks, static brick => Assert.True(brick.Object.IsActive && brick.Interactable));
    }

    [Fact]
    public void A_ball_thrown_off_the_screen_rolls_back_in()
    {
        play.Touch("Ball").MoveTo(Screen.Size * new Vector2(.98f, .1f), seconds: .3f).Lift().WaitUntil(() => ViewportX() < .1f, timeout: 2)
            .WaitUntil(() => ViewportX() > .5f, timeout: 2);

        float ViewportX() => Camera.Main!.ToViewport(play.Find("Ball").Transform.Position).X;
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.95f)]
    public void A_ball_thrown_during_the_launch_stays_on_the_planet(float height)
    {
        var finger = play.Touch("Ball");
        SeatAstronaut();
        play.WaitUntil(static () => Game.rocketPanel.IsReady);
        Rocket.LaunchRocket();
        finger.MoveTo(Screen.Size * new Vector2(.9f, height), seconds: .12f).Lift()
            .WaitUntil(static () => Rocket.planetTransitionController.IsInHyperSpace);
        var position = play.Find("Ball").Transform.Position;
        Assert.InRange(position.X, -10, 10);
        Assert.InRange(position.Y, 0, 1);
    }

    [Fact]
    public void Loose_bricks_float_side_by_side_without_touching()
    {
        play.Wait(12);
        Assert.All(Rocket.rktBricks, static brick => Assert.Equal(0, Vector3.Distance(brick.floatPosition, brick.Transform.Position), .5f));
    }

    [Fact]
    public void The_launch_panel_covers_no_loose_brick()
    {
        play.Wait(12);
        SeatAstronaut(Rocket.rktBricks.Last(static brick => brick.RocketAttachPoints.Count > 0));
        play.WaitUntil(static () => Game.rocketPanel.IsReady);
        Assert.All(Rocket.building.LooseBricks, static brick => Assert.Equal(brick.Object, FindTopObjectAtCentreOf(brick)));
    }

    static SceneObject FindTopObjectAtCentreOf(KiroBrick brick)
    {
        var centre = Camera.Main!.ToScreen(brick.Require<BoxCollider>().Bounds.Centre).AsVector2();
        return Pointers.FindHits(centre)[0].Object;
    }

    void SeatAstronaut() => SeatAstronaut(SeatBrick);

    void SeatAstronaut(KiroBrick_RCKT brick)
    {
        brick.Transform.SetPose(Grid.GetPosition(0, 1, 0), Quaternion.Identity);
        brick.Rigidbody!.IsDynamic = false;
        brick.SnapBrick();
        play.Wait(.1f);
        Rocket.astronautFigMale.AttachToPoint(brick.RocketAttachPoints[0]);
    }
}
