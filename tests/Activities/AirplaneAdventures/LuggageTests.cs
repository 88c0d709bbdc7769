namespace Mobbi.AirplaneAdventures.Tests;

public sealed class LuggageTests
{
    // Level in which more luggage arrives than the conveyor belt can hold.
    const int LevelWithFullBelt = 9;

    public LuggageTests() => AirplaneAdventuresSet.Register();

    [Fact]
    public void All_carts_differ_in_colour_and_red_never_appears_together_with_coral()
    {
        for (int draw = 0; draw < 200; draw++)
        {
            var colours = CartColours.Choose(4, []);
            Assert.Equal(4, colours.Distinct().Count());
            Assert.False(colours.Contains(LoadsOfLuggageController.ColorChoice.Red)
                && colours.Contains(LoadsOfLuggageController.ColorChoice.Coral));
        }
    }

    [Fact]
    public void A_driver_outside_his_truck_returns_when_the_level_is_complete_and_starts_exactly_one_new_level()
    {
        var (play, game) = OpenLuggage();
        play.Wait(6);
        play.Drag(game.cartDriver.Object.Name, new Vector3(4, 2, -3));
        Assert.False(game.cartDriver.IsInTruck);

        for (int piece = 0; piece < game.levelLuggageAmount[0]; piece++) game.CollectLuggage();
        Assert.True(game.IsLevelComplete);
        play.Wait(25);

        Assert.True(game.cartDriver.IsInTruck);
        Assert.False(game.IsLevelComplete);
        Assert.Equal(1, game.LevelCount);
    }

    [Fact]
    public void Luggage_on_the_floor_returns_to_a_full_conveyor_belt_without_jumping()
    {
        var (play, game) = OpenLuggage();
        while (game.LevelCount < LevelWithFullBelt) game.InitializeLevel();
        var piece = play.Wait(12).Find<Luggage>("Luggage 1");
        piece.DropOnFloor();
        play.Wait(1.5f);
        piece.rigidBody.Velocity = new(-2, 6, 0);

        AssertMovesSmoothlyUntilRiding(play, piece);
    }

    [Fact]
    public void Luggage_is_collected_by_a_tap_that_slips()
    {
        var play = PlaySession.Open("AirplaneAdventures/Luggage").Wait(8);
        var position = play.GetTouchPoint("Luggage 1");

        play.Touch(position).MoveTo(position + new Vector2(20, -20), seconds: .1f).Lift();

        Assert.True(play.Find<Luggage>("Luggage 1").IsCollected);
    }

    [Fact]
    public void Luggage_is_collected_by_a_drop_at_the_edge_of_its_cart()
    {
        var play = PlaySession.Open("AirplaneAdventures/Luggage").Wait(8);
        var edgeOfCart = play.Find<LuggageCart>("Cart 1").Transform.Position.Add(x: .6f, y: .4f);

        play.Drag("Luggage 2", edgeOfCart);

        Assert.True(play.Find<Luggage>("Luggage 2").IsCollected);
    }

    [Fact]
    public void Luggage_that_rolled_on_during_a_long_press_can_still_be_dragged_to_its_cart()
    {
        var play = PlaySession.Open("AirplaneAdventures/Luggage").Wait(8);
        play.Touch("Luggage 1").Wait(2).MoveTo("Cart 1").Lift();

        Assert.True(play.Find<Luggage>("Luggage 1").IsCollected);
    }

    [Fact]
    public void A_drag_beside_luggage_on_the_belt_does_not_change_the_scene()
    {
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("AirplaneAdventures/Luggage")).Wait(8);
        var beside = play.GetTouchPoint("Luggage 1") + new Vector2(2.5f * Pointers.FingertipPixels, 0);
        float initialValue = TransitionSystem.Instance!.floatTransitionValue;

        play.Touch(beside).MoveTo(beside - new Vector2(400, 0), seconds: .3f);

        Assert.Equal(initialValue, TransitionSystem.Instance.floatTransitionValue);
    }

    static (PlaySession Play, LoadsOfLuggageController Game) OpenLuggage()
    {
        var play = PlaySession.Open("AirplaneAdventures/Luggage");
        return (play, play.Find<LoadsOfLuggageController>(nameof(LoadsOfLuggageController)));
    }

    static void AssertMovesSmoothlyUntilRiding(PlaySession play, Luggage piece)
    {
        var previous = piece.Transform.Position;
        play.WaitUntil(() =>
        {
            var position = piece.Transform.Position;
            float distance = Vector3.Distance(previous, position);
            previous = position;
            Assert.True(distance < .5f, $"The luggage jumped {distance:F1} units in one frame.");
            return piece.movement.IsRiding;
        });
    }
}
