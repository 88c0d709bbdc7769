namespace Mobbi.SpaceExplorers.Tests;

public sealed class PlanetTests
{
    [Fact]
    public void Three_flags_can_be_planted_by_taps_alone_and_the_first_one_even_with_an_empty_tank()
    {
        SpaceExplorersSet.Register();
        var play = PlaySession.Open("SpaceExplorers/Planet", seed: 5);
        var game = PlanetMissionController.Instance;
        play.WaitUntil(() => game.planetMissionShuttle.IsWaiting).Tap(PixelOf(game.shuttle))
            .WaitUntil(() => game.ExplorersReady, atMost: 12).Wait(1);
        for (int taps = 0; taps < 60 && game.rover.HasFuel; taps++) play.Tap(PixelOf(game.rover, above: 1)).Wait(.2f);
        Assert.False(game.rover.HasFuel);

        for (int flag = 0; flag < 3; flag++)
        {
            for (int taps = 0; taps < 200 && !game.IsCollectingNewFlag; taps++)
            {
                bool isHoleInView = game.FlagHoles.Any(static hole => hole.IsCorrectFlagSnapPeg
                    && Camera.Main!.ToViewport(hole.Transform.Position) is { X: > .1f and < .9f });
                if (isHoleInView && game.ActiveFlag.IsOnRover) play.Tap(PixelOf(game.ActiveFlag, above: 1, sideOffset: -.4f));
                else play.Tap(PixelOf(game.rover, above: .8f));
                play.Wait(.9f);
            }
            Assert.True(game.IsCollectingNewFlag, $"Flag {flag + 1} should be planted.");
            play.WaitUntil(() => !game.IsCollectingNewFlag, atMost: 40);
        }
    }

    [Fact]
    public void A_flag_planted_while_the_rover_is_still_on_its_way_counts_too()
    {
        SpaceExplorersSet.Register();
        var play = PlaySession.Open("SpaceExplorers/Planet", seed: 5);
        var game = PlanetMissionController.Instance;
        play.WaitUntil(() => game.planetMissionShuttle.IsWaiting).Tap(PixelOf(game.shuttle))
            .WaitUntil(() => game.ExplorersReady, atMost: 12).Wait(1);
        game.CallCelebration();
        play.Wait(.5f);
        game.CallCelebration();
        play.WaitUntil(() => !game.IsCollectingNewFlag, atMost: 60).WaitUntil(() => game.IsCollectingNewFlag, atMost: 1);
        play.WaitUntil(() => !game.IsCollectingNewFlag, atMost: 60);
    }

    [Fact]
    public void A_rover_that_is_about_to_enter_the_screen_is_not_moved_farther_away()
    {
        SpaceExplorersSet.Register();
        var play = PlaySession.Open("SpaceExplorers/Planet").Wait(1);
        var rover = PlanetMissionController.Instance.rover;
        rover.PlaceOffscreen(-1, 2.5f);
        float initialX = rover.Transform.Position.X;
        rover.SpawnRoverAtScreenEdge();
        Assert.Equal(initialX, rover.Transform.Position.X);
        rover.PlaceOffscreen(-1, 9);
        rover.SpawnRoverAtScreenEdge();
        Assert.True(rover.Transform.Position.X > initialX);
    }

    [Fact]
    public void The_fuel_gauge_hides_even_if_it_is_told_to_in_every_frame_and_comes_back_full()
    {
        SpaceExplorersSet.Register();
        var play = PlaySession.Open("SpaceExplorers/Planet").Wait(1);
        var gauge = PlanetMissionController.Instance.rover.fuelGauge;
        gauge.SetFuelAmount(.6f);
        gauge.SetFuelAmount(.4f);
        play.Wait(1);
        var panel = play.Find<UiRect>("Gauge").Object;
        for (int frame = 0; frame < 60; frame++)
        {
            gauge.CallHideFuelGauge();
            play.Wait(Time.FrameSeconds);
        }
        Assert.False(panel.IsActive);
        gauge.RefillFuelGauge();
        gauge.SetFuelAmount(.9f);
        play.Wait(1);
        Assert.True(gauge is { IsShown: true, Amount: 1 });
    }

    [Fact]
    public void An_explorer_can_be_dropped_on_a_geyser_at_the_very_edge_of_the_screen()
    {
        SpaceExplorersSet.Register();
        var play = PlaySession.Open("SpaceExplorers/Planet", seed: 5);
        var game = PlanetMissionController.Instance;
        play.WaitUntil(() => game.planetMissionShuttle.IsWaiting).Tap(PixelOf(game.shuttle))
            .WaitUntil(() => game.ExplorersReady, atMost: 12).Wait(1);
        var explorer = game.Astronaut;
        var edge = Camera.Main!.GetRightEdge(explorer.Transform.Position, beyond: -.5f).Add(y: 1);
        var geyser = game.Object.Scene.Add("Geyser", edge).Add<BaseSnapPeg>();

        int pointerId = play.Press(PixelOf(explorer, above: .8f));
        play.Move(pointerId, PixelOf(explorer, above: 3), seconds: .3f);
        explorer.draggableItem.AddSnapPeg(geyser);
        play.Move(pointerId, PixelOf(geyser, above: .8f), seconds: .5f).Wait(.2f);
        Assert.Same(geyser, explorer.Seat);
        play.Release(pointerId);
    }

    [Fact]
    public void A_rover_that_fell_on_its_back_lies_there_until_its_friend_turns_it_over()
    {
        SpaceExplorersSet.Register();
        var play = PlaySession.Open("SpaceExplorers/Planet", seed: 3);
        var game = PlanetMissionController.Instance;
        play.WaitUntil(() => game.planetMissionShuttle.IsWaiting).Tap(PixelOf(game.shuttle))
            .WaitUntil(() => game.ExplorersReady, atMost: 12).Wait(1);
        for (int falls = 0; falls < 20 && !game.rover.IsUpsideDown; falls++)
        {
            int pointerId = play.Press(PixelOf(game.rover, above: .8f));
            play.Move(pointerId, PixelOf(game.rover, above: 3), seconds: .3f)
                .Move(pointerId, new Vector2(.6f, .9f) * Screen.Size, seconds: .3f).Release(pointerId).Wait(2);
        }
        Assert.True(game.rover.IsUpsideDown);

        play.WaitUntil(() => !game.rover.IsUpsideDown, atMost: 15);
    }

    static Vector2 PixelOf(Component component, float above = 0, float sideOffset = 0) =>
        Camera.Main!.ToScreen(component.Transform.Position + new Vector3(sideOffset, above, 0)).AsVector2();
}
