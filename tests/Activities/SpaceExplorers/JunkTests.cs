namespace Mobbi.SpaceExplorers.Tests;

public sealed class JunkTests
{
    readonly PlaySession play;
    readonly SJ_Controller game;

    public JunkTests()
    {
        SpaceExplorersSet.Register();
        play = PlaySession.Open("SpaceExplorers/Junk").Wait(.5f);
        game = SJ_Controller.Instance;
    }

    static List<Cargo> LostCargo => Scenes.FindAll<Cargo>();

    static SJ_Astronaut Astronaut => Scenes.FindAll<SJ_Astronaut>().Single();

    [Fact]
    public void A_pug_stays_at_the_window_and_the_other_pilot_goes_outside()
    {
        var crew = SharedShuttleCargo.Instance;
        crew.ClearPilots();
        crew.AddPilotType(PilotType.Female);
        crew.AddPilotType(PilotType.Pug);
        game.HandleTransitionAway();
        game.HandleTransitionIn();
        Assert.True(game.shuttle.pugPilot.Object.IsActive);
        Assert.True(game.femaleAstronaut.Object.IsActive);
        Assert.False(game.maleAstronaut.Object.IsActive);
    }

    [Fact]
    public void Leaving_while_the_last_cargo_item_slides_in_starts_a_new_hunt()
    {
        WaitUntilAstronautIsOutside();
        while (LostCargo.Count > 1)
        {
            BringBack(LostCargo[0]);
            play.Wait(.5f);
        }
        BringBack(LostCargo.Single());
        Assert.True(game.IsCollecting);

        game.HandleTransitionAway();
        play.Wait(1);
        game.HandleTransitionIn();
        game.HandleTransitionInComplete();

        play.WaitUntil(static () => LostCargo.Count == 5, timeout: 10);
    }

    [Fact]
    public void Lost_cargo_never_comes_to_rest()
    {
        play.WaitUntil(() => game.IsCollecting, timeout: 10).Wait(30);
        Assert.All(LostCargo, static cargo => Assert.True(cargo.Velocity.Length() > .1f));
    }

    [Fact]
    public void Lost_cargo_also_drifts_when_the_player_returns()
    {
        WaitUntilAstronautIsOutside();
        game.HandleTransitionAway();
        game.HandleTransitionIn();
        game.HandleTransitionInComplete();
        play.Wait(10);
        Assert.All(LostCargo, static cargo => Assert.True(cargo.Velocity.Length() > .1f));
    }

    [Fact]
    public void Lost_cargo_does_not_return_by_itself()
    {
        play.WaitUntil(() => game.IsCollecting, timeout: 10).Wait(90);
        Assert.Equal(5, LostCargo.Count);
    }

    [Fact]
    public void Cargo_that_drifts_towards_the_astronaut_passes_him()
    {
        WaitUntilAstronautIsOutside();
        var astronaut = Astronaut;
        var cargo = LostCargo[0];

        cargo.Transform.Position = astronaut.attachHold.Position;
        play.Wait(3);

        float distance = Vector3.Distance(cargo.Transform.Position, astronaut.Transform.Position);
        Assert.True(distance > 1.5f, "It looks as if he held it.");
    }

    [Fact]
    public void Two_fingers_cannot_put_two_cargo_items_into_the_same_hands()
    {
        WaitUntilAstronautIsOutside();
        var hands = Astronaut.attachHold;
        var allCargo = LostCargo;

        var firstFinger = play.Touch(PixelOf(allCargo[0]));
        var secondFinger = play.Touch(PixelOf(allCargo[1]));
        firstFinger.MoveTo(PixelOf(hands)).Wait(.2f);
        secondFinger.MoveTo(PixelOf(hands)).Wait(.2f);
        firstFinger.Lift().Wait(.2f);
        secondFinger.Lift().Wait(.2f);

        Assert.Single(allCargo, static cargo => cargo.IsGrabbed);
    }

    [Fact]
    public void Quick_taps_do_not_delay_the_throw()
    {
        WaitUntilAstronautIsOutside();
        Astronaut.AssignItem(LostCargo[0]);

        for (int taps = 0; taps < 6; taps++) play.Tap(PixelOf(Astronaut)).Wait(.1f);

        Assert.Null(Astronaut.Held);
    }

    [Fact]
    public void Taps_with_a_slipping_finger_do_not_keep_the_astronaut_from_fetching_cargo()
    {
        WaitUntilAstronautIsOutside();

        for (int taps = 0; taps < 4 && Astronaut.Held is null; taps++)
        {
            var position = PixelOf(Astronaut);
            play.Touch(position).MoveTo(position + new Vector2(14, 0), seconds: .08f).Lift().Wait(1.5f);
        }

        Assert.NotNull(Astronaut.Held);
    }

    void WaitUntilAstronautIsOutside() => play.WaitUntil(() => game.IsCollecting, timeout: 10).Wait(7);

    void BringBack(Cargo cargo)
    {
        // At this position, the astronaut does not cover the cargo.
        cargo.Transform.Position = game.hidingPlaces[0];
        play.Touch(PixelOf(cargo)).MoveTo(PixelOf(game.shuttle.pegCargoDock)).Wait(.3f).Lift().Wait(.05f);
    }

    static Vector2 PixelOf(Component component) => PixelOf(component.Transform);

    static Vector2 PixelOf(Transform target) => Camera.Main!.ToScreen(target.Position).AsVector2();
}
