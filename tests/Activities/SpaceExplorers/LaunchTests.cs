namespace Mobbi.SpaceExplorers.Tests;

public sealed class LaunchTests
{
    readonly PlaySession play;
    readonly BO_SceneController game;

    public LaunchTests()
    {
        SpaceExplorersSet.Register();
        play = PlaySession.Open("SpaceExplorers/Launch");
        game = BO_SceneController.Instance;
    }

    [Fact]
    public void Two_astronauts_carried_on_board_too_early_do_not_take_off_lying_down()
    {
        play.Wait(1);
        for (int i = 0; i < 2; i++) CarryOnBoard();
        Assert.True(game.IsAstronautsLoaded);

        play.Wait(15);
        Assert.False(game.IsShuttleStanding, "Only the child stands it up.");

        StandUp();
        play.WaitUntil(() => game.cart.IsUnloading, timeout: 20);
        Assert.True(game.IsShuttleStanding);
        Assert.True(game.spaceShuttle.Transform.Right.Y > .99f, "Its nose should point up.");
    }

    [Fact]
    public void An_astronaut_brought_before_the_shuttle_can_stand_up_waits_there_until_it_has_opened()
    {
        play.Wait(1).WaitUntil(() => !game.CanStandUp);
        AssertAstronautWaitsUntilShuttleHasOpened();
    }

    [Fact]
    public void An_astronaut_brought_before_the_shuttle_stands_waits_there_until_it_has_opened()
    {
        play.Wait(1).WaitUntil(() => game.CanStandUp);
        AssertAstronautWaitsUntilShuttleHasOpened();
    }

    void AssertAstronautWaitsUntilShuttleHasOpened()
    {
        var astronaut = GetWaitingAstronaut(0);
        CarryOnBoard();

        StandUp();

        Assert.True(astronaut.Object.IsActive);
        Assert.True(Camera.Main!.SharesWorldWith(astronaut.Object));
        play.WaitUntil(() => !astronaut.Object.IsActive, timeout: 3);
    }

    [Fact]
    public void Cargo_tapped_again_on_its_way_is_counted_once()
    {
        play.Wait(1);
        BoardCrew();
        play.Wait(1);
        var item = play.Find("Cart").GetAllInChildren<BO_Cargo>().First(static cargo => cargo.IsWaiting);

        for (int taps = 0; taps < game.maxProps; taps++) play.Tap(item.Transform.Position).Wait(.05f);

        Assert.True(item.HasBoarded);
        Assert.False(game.IsPropsLoaded);
    }

    [Theory]
    [InlineData(.2f)]
    [InlineData(1)]
    [InlineData(1.9f)]
    public void An_astronaut_dropped_in_front_of_the_doors_boards_wherever_the_finger_holds_him(float gripHeight)
    {
        StandUp();
        play.Wait(2);
        var gripPosition = GetWaitingAstronaut(1).Transform.Position + new Vector3(0, gripHeight, 0);

        play.Touch(gripPosition).MoveTo(game.ShuttlePeg.Transform.Position).Wait(.3f).Lift().Wait(.6f);

        Assert.Equal(1, game.LoadedAstronauts);
    }

    [Fact]
    public void The_astronauts_whom_the_player_has_put_on_board_fly_even_if_another_scene_has_picked_a_crew()
    {
        play.Wait(1);
        var astronauts = Scenes.FindAll<BO_Astronaut>();
        SharedShuttleCargo.Instance.GetPilots();

        BoardCrew();

        var astronautLeftBehind = astronauts.Single(static astronaut => astronaut.Object.IsActive);
        Assert.DoesNotContain(astronautLeftBehind.pilotType, SharedShuttleCargo.Instance.GetPilots());
    }

    [Fact]
    public void The_astronaut_who_stays_behind_makes_room_for_the_cart()
    {
        play.Wait(1);
        // The cargo cart needs the space where the last waiting astronaut stands.
        var lastAstronaut = GetWaitingAstronaut(^1);

        BoardCrew(except: lastAstronaut);

        Assert.Equal(game.PlatformPegs[0], lastAstronaut.SnapPeg);
    }

    [Fact]
    public void The_previous_crew_does_not_sit_at_the_windows_when_the_player_returns()
    {
        play.Wait(1);
        CarryOnBoard();
        StandUp();
        play.WaitUntil(() => Pilots.Any(static pilot => pilot.Object.IsActive), timeout: 10);

        game.HandleTransitionAway();
        game.HandleTransitionIn();

        Assert.DoesNotContain(Pilots, static pilot => pilot.Object.IsActive);
    }

    [Fact]
    public void The_astronauts_stay_until_their_scene_has_left_the_screen()
    {
        play.Wait(1);
        var astronauts = Scenes.FindAll<BO_Astronaut>();

        game.HandleTransitionAway();
        play.Wait(.2f);

        Assert.All(astronauts, static astronaut => Assert.True(astronaut.IsAlive()));
    }

    ShuttlePilot[] Pilots => [game.spaceShuttle.malePilot, game.spaceShuttle.femalePilot, game.spaceShuttle.pugPilot];

    static Vector2 PixelOf(Component component) => Camera.Main!.ToScreen(component.Transform.Position).AsVector2();

    void StandUp() => play.WaitUntil(() => game.CanStandUp, timeout: 20).Tap(game.spaceShuttle.Transform.Position)
        .WaitUntil(() => game.spaceShuttle.IsOpen);

    BO_Astronaut GetWaitingAstronaut(Index pegIndex) => (BO_Astronaut)game.PlatformPegs[pegIndex].AttachedItem!;

    /// <summary>Boards two astronauts, raises the space shuttle upright, and waits until the cargo cart has arrived.</summary>
    /// <param name="except">Astronaut who must stay behind, or null.</param>
    void BoardCrew(BO_Astronaut? except = null)
    {
        for (int i = 0; i < 2; i++) CarryOnBoard(except);
        StandUp();
        play.WaitUntil(() => game.cart.IsUnloading, timeout: 20);
    }

    void CarryOnBoard(BO_Astronaut? except = null)
    {
        var waitingAstronauts = game.PlatformPegs.Select(static peg => peg.AttachedItem).OfType<BO_Astronaut>();
        var astronaut = waitingAstronauts.First(candidate => candidate != except);
        Vector2 gripOffset = new(0, .1f * Screen.Height);
        play.Touch(PixelOf(astronaut) + gripOffset).MoveTo(PixelOf(game.ShuttlePeg) + gripOffset).Wait(.3f).Lift().Wait(.6f);
    }
}
