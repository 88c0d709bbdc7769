namespace Mobbi.SpaceExplorers.Tests;

public sealed class PlanetTests
{
    public PlanetTests() => SpaceExplorersSet.Register();

    static PlanetMissionController Game => PlanetMissionController.Instance;

    static PlanetRover Rover => Game.rover;

    [Fact]
    public void Three_flags_can_be_planted_by_taps_alone_and_the_first_one_even_with_an_empty_tank()
    {
        const int FlagCount = 3;
        var play = LandCrew(seed: 5);
        UseUpFuel(play);

        for (int flag = 1; flag <= FlagCount; flag++)
        {
            PlantFlagByTaps(play);
            Assert.True(Game.IsCollectingNewFlag, $"Flag {flag} should be planted.");
            play.WaitUntil(static () => !Game.IsCollectingNewFlag, timeout: 40);
        }
    }

    static void UseUpFuel(PlaySession play)
    {
        const int MaxTaps = 60;
        for (int taps = 0; taps < MaxTaps && Rover.HasFuel; taps++) play.Tap(PixelOf(Rover, above: 1)).Wait(.2f);
        Assert.False(Rover.HasFuel);
    }

    static void PlantFlagByTaps(PlaySession play)
    {
        const int MaxTaps = 200;
        for (int taps = 0; taps < MaxTaps && !Game.IsCollectingNewFlag; taps++) TapFlagOrRover(play);
    }

    [Fact]
    public void A_flag_dropped_with_the_finger_below_its_hole_is_planted()
    {
        var play = LandCrew(seed: 5);
        var hole = DriveToHole(play, isCorrect: true);
        var belowHole = PixelOf(hole) - new Vector2(0, .04f * Screen.Height);

        play.Touch(PixelOf(Game.ActiveFlag, above: 1, sideOffset: -.4f)).MoveTo(belowHole).Lift();

        Assert.True(Game.ActiveFlag.IsPlanted);
    }

    [Fact]
    public void A_flag_in_a_wrong_hole_returns_to_the_rover_even_if_the_hole_has_left_the_screen()
    {
        var play = LandCrew(seed: 5);
        var hole = DriveToHole(play, isCorrect: false);
        play.Touch(PixelOf(Game.ActiveFlag, above: 1, sideOffset: -.4f)).MoveTo(PixelOf(hole)).Lift();
        Assert.Equal(hole, Game.ActiveFlag.SnapHole.AttachedPeg);

        hole.Object.GetInParents<PlanetSurface>()!.Object.IsActive = false;
        play.Wait(2);

        Assert.True(Game.ActiveFlag.IsOnRover);
    }

    [Fact]
    public void An_idle_player_is_not_prompted_to_use_a_hole_of_another_colour()
    {
        var play = LandCrew(seed: 5);
        var hole = DriveToHole(play, isCorrect: false);
        var scale = hole.Transform.LocalScale;

        Game.ActiveFlag.Timeout();
        play.Wait(.1f);

        Assert.Equal(scale, hole.Transform.LocalScale);
    }

    /// <summary>Drives the rover to a flag hole, and waits until the camera is still.</summary>
    /// <param name="isCorrect">Whether to look for the hole of the flag's colour, rather than for another one.</param>
    static FlagHoleSnapPeg DriveToHole(PlaySession play, bool isCorrect)
    {
        const int MaxTaps = 60;
        for (int taps = 0; taps < MaxTaps; taps++)
        {
            var hole = Game.FlagHoles.FirstOrDefault(hole => hole.IsCorrectFlagSnapPeg == isCorrect && IsWellInView(hole));
            if (hole is not null)
            {
                play.Wait(4);
                return hole;
            }
            play.Tap(PixelOf(Rover, above: .8f)).Wait(.9f);
        }
        throw new PlayException("The rover should pass every hole.");
    }

    [Fact]
    public void A_flag_planted_while_the_rover_is_still_on_its_way_counts_too()
    {
        var play = LandCrew(seed: 5);

        Game.CallCelebration();
        play.Wait(.5f);
        Game.CallCelebration();

        play.WaitUntil(static () => !Game.IsCollectingNewFlag, timeout: 60);
        play.WaitUntil(static () => Game.IsCollectingNewFlag, timeout: 1);
        play.WaitUntil(static () => !Game.IsCollectingNewFlag, timeout: 60);
    }

    [Fact]
    public void A_rover_that_is_about_to_enter_the_screen_stays_where_it_is()
    {
        PlaySession.Open("SpaceExplorers/Planet").Wait(1);
        Rover.PlaceOffscreen(side: -1, distance: 2.5f);
        float x = Rover.Transform.Position.X;

        Rover.SpawnRoverAtScreenEdge();

        Assert.Equal(x, Rover.Transform.Position.X);
    }

    [Fact]
    public void A_rover_far_away_is_moved_closer_to_the_edge_of_the_screen()
    {
        PlaySession.Open("SpaceExplorers/Planet").Wait(1);
        Rover.PlaceOffscreen(side: -1, distance: 2.5f);
        float nearX = Rover.Transform.Position.X;
        Rover.PlaceOffscreen(side: -1, distance: 9);

        Rover.SpawnRoverAtScreenEdge();

        Assert.True(Rover.Transform.Position.X > nearX);
    }

    [Fact]
    public void The_fuel_gauge_hides_even_if_it_is_told_to_in_every_frame()
    {
        var play = OpenWithFuelGauge();
        var panel = play.Find<UiRect>("Gauge").Object;

        HideFuelGaugeInEveryFrame(play);

        Assert.False(panel.IsActive);
    }

    [Fact]
    public void A_fuel_gauge_that_was_refilled_while_hidden_comes_back_full()
    {
        var play = OpenWithFuelGauge();
        HideFuelGaugeInEveryFrame(play);

        Rover.fuelGauge.RefillFuelGauge();
        Rover.fuelGauge.SetFuelAmount(.9f);
        play.Wait(1);

        Assert.True(Rover.fuelGauge.IsShown);
        Assert.Equal(1, Rover.fuelGauge.Amount);
    }

    /// <summary>Opens the planet scene, and shows the fuel gauge at a low level.</summary>
    static PlaySession OpenWithFuelGauge()
    {
        var play = PlaySession.Open("SpaceExplorers/Planet").Wait(1);
        // The first call only makes the gauge appear.
        Rover.fuelGauge.SetFuelAmount(.6f);
        Rover.fuelGauge.SetFuelAmount(.4f);
        return play.Wait(1);
    }

    static void HideFuelGaugeInEveryFrame(PlaySession play)
    {
        const int FrameCount = 60;
        for (int frame = 0; frame < FrameCount; frame++)
        {
            Rover.fuelGauge.CallHideFuelGauge();
            play.Wait(Time.FrameSeconds);
        }
    }

    [Fact]
    public void An_explorer_can_be_dropped_on_a_geyser_at_the_very_edge_of_the_screen()
    {
        var play = LandCrew(seed: 5);
        var explorer = Game.Astronaut;
        var edge = Camera.Main!.GetRightEdge(explorer.Transform.Position, distance: -.5f).Add(y: 1);
        var geyser = Game.Object.Scene.Add("Geyser", edge).Add<BaseSnapPeg>();

        var finger = play.Touch(PixelOf(explorer, above: .8f)).MoveTo(PixelOf(explorer, above: 3), seconds: .3f);
        explorer.draggableItem.AddSnapPeg(geyser);
        finger.MoveTo(PixelOf(geyser, above: .8f), seconds: .5f).Wait(.2f);

        Assert.Same(geyser, explorer.SnapHole.AttachedPeg);
        finger.Lift();
    }

    [Fact]
    public void A_rover_without_fuel_is_also_refuelled_on_a_geyser()
    {
        var play = LandCrew(seed: 5);
        UseUpFuel(play);

        Game.Object.Scene.Add("Geyser", Rover.Transform.Position).Add<BaseSnapPeg>().Attach(Rover);

        play.WaitUntil(static () => Rover.HasFuel, timeout: 10);
    }

    [Fact]
    public void A_rover_that_fell_on_its_back_lies_there_until_its_friend_turns_it_over()
    {
        var play = LandCrew(seed: 3);

        for (int falls = 0; falls < 20 && !Rover.IsUpsideDown; falls++) DropRover(play);
        Assert.True(Rover.IsUpsideDown);

        play.WaitUntil(static () => !Rover.IsUpsideDown, timeout: 15);
    }

    /// <summary>Opens the planet scene, and lets the astronaut and the rover out of the shuttle.</summary>
    static PlaySession LandCrew(int seed)
    {
        var play = PlaySession.Open("SpaceExplorers/Planet", seed: seed);
        play.WaitUntil(static () => Game.planetMissionShuttle.IsWaiting).Tap(PixelOf(Game.shuttle));
        return play.WaitUntil(static () => Game.ExplorersReady, timeout: 12).Wait(1);
    }

    /// <summary>Taps the flag if the matching hole is in view. Otherwise, taps the rover, which then drives on.</summary>
    static void TapFlagOrRover(PlaySession play)
    {
        bool isHoleInView = Game.FlagHoles.Any(static hole => hole.IsCorrectFlagSnapPeg && IsWellInView(hole));
        if (isHoleInView && Game.ActiveFlag.IsOnRover) play.Tap(PixelOf(Game.ActiveFlag, above: 1, sideOffset: -.4f));
        else play.Tap(PixelOf(Rover, above: .8f));
        play.Wait(.9f);
    }

    static bool IsWellInView(Component component) =>
        Camera.Main!.ToViewport(component.Transform.Position) is { X: > .1f and < .9f };

    static void DropRover(PlaySession play)
    {
        var finger = play.Touch(PixelOf(Rover, above: .8f)).MoveTo(PixelOf(Rover, above: 3), seconds: .3f)
            .MoveTo(new Vector2(.6f, .9f) * Screen.Size, seconds: .3f);
        finger.Lift().Wait(2);
    }

    static Vector2 PixelOf(Component component, float above = 0, float sideOffset = 0) =>
        Camera.Main!.ToScreen(component.Transform.Position + new Vector3(sideOffset, above, 0)).AsVector2();
}
