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

    static List<Cargo> Lost => Scenes.FindAll<Cargo>();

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
    public void Leaving_while_the_last_piece_slides_in_starts_a_new_hunt()
    {
        play.WaitUntil(() => game.IsHunting, atMost: 10).Wait(7);
        while (Lost.Count > 0)
        {
            var remaining = Lost;
            // At this position, the astronaut does not cover the piece.
            remaining[0].Transform.Position = game.spots[0];
            Carry(remaining[0], game.shuttle.pegCargoDock);
            if (remaining.Count == 1) break;
            play.Wait(.5f);
        }
        Assert.True(game.IsHunting);
        game.HandleTransitionAway();
        play.Wait(1);
        game.HandleTransitionIn();
        game.HandleTransitionInComplete();
        play.WaitUntil(() => Lost.Count == 5, atMost: 10);
    }

    [Fact]
    public void Lost_cargo_never_comes_to_rest()
    {
        play.WaitUntil(() => game.IsHunting, atMost: 10).Wait(30);
        Assert.All(Lost, static junk => Assert.True(junk.Velocity.Length() > .1f));
    }

    [Fact]
    public void Lost_cargo_does_not_return_by_itself()
    {
        play.WaitUntil(() => game.IsHunting, atMost: 10).Wait(90);
        Assert.Equal(5, Lost.Count);
    }

    [Fact]
    public void Cargo_that_drifts_towards_the_astronaut_passes_him()
    {
        play.WaitUntil(() => game.IsHunting, atMost: 10).Wait(7);
        var astronaut = Scenes.FindAll<SJ_Astronaut>().Single();
        var junk = Lost[0];
        junk.Transform.Position = astronaut.attachHold.Position;
        play.Wait(3);
        Assert.True(Vector3.Distance(junk.Transform.Position, astronaut.Transform.Position) > 1.5f, "It looks as if he held it.");
    }

    [Fact]
    public void Two_fingers_cannot_put_two_pieces_into_the_same_hands()
    {
        play.WaitUntil(() => game.IsHunting, atMost: 10).Wait(7);
        var hands = Scenes.FindAll<SJ_Astronaut>().Single().attachHold;
        var lost = Lost;
        int first = play.Press(PixelOf(lost[0]));
        int second = play.Press(PixelOf(lost[1]));
        play.Move(first, PixelOf(hands)).Wait(.2f).Move(second, PixelOf(hands)).Wait(.2f).Release(first).Wait(.2f)
            .Release(second).Wait(.2f);
        Assert.Single(lost, static junk => junk.IsGrabbed);
    }

    void Carry(Component component, Component onto)
    {
        int pointerId = play.Press(PixelOf(component));
        play.Move(pointerId, PixelOf(onto)).Wait(.3f).Release(pointerId).Wait(.05f);
    }

    static Vector2 PixelOf(Component component) => PixelOf(component.Transform);

    static Vector2 PixelOf(Transform target) => Camera.Main!.ToScreen(target.Position).AsVector2();
}
