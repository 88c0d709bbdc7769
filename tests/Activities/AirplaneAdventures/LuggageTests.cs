namespace Mobbi.AirplaneAdventures.Tests;

public sealed class LuggageTests
{
    public LuggageTests() => AirplaneAdventuresSet.Register();

    [Fact]
    public void Carts_never_share_a_colour_nor_have_red_beside_coral()
    {
        for (int draw = 0; draw < 200; draw++)
        {
            var colours = LoadsOfLuggageController.ChooseCartColours(4, []);
            Assert.Equal(4, colours.Distinct().Count());
            Assert.False(colours.Contains(LoadsOfLuggageController.ColorChoice.Red)
                && colours.Contains(LoadsOfLuggageController.ColorChoice.Coral));
        }
    }

    [Fact]
    public void A_driver_who_is_out_when_all_is_loaded_runs_back_and_begins_one_new_level()
    {
        var play = PlaySession.Open("AirplaneAdventures/Luggage");
        var game = play.Find<LoadsOfLuggageController>(nameof(LoadsOfLuggageController));
        play.Run(6);
        play.Drag(game.cartDriver.Object.Name, new Vector3(4, 2, -3));
        Assert.False(game.cartDriver.InTruck);

        for (int piece = 0; piece < game.levelLuggageAmount[0]; piece++) game.CollectLuggage();
        Assert.True(game.IsLevelComplete);
        play.Run(25);

        Assert.True(game.cartDriver.InTruck);
        Assert.False(game.IsLevelComplete);
        Assert.Equal(1, game.LevelCount);
    }

    [Fact]
    public void What_lies_on_the_floor_is_followed_and_gets_back_onto_a_full_belt()
    {
        var play = PlaySession.Open("AirplaneAdventures/Luggage");
        var game = play.Find<LoadsOfLuggageController>(nameof(LoadsOfLuggageController));
        while (game.LevelCount < 9) game.InitializeLevel();
        var piece = play.Run(12).Find<Luggage>("Luggage 1");
        piece.DropOnFloor();
        play.Run(1.5f);
        piece.rigidBody.Velocity = new(-2, 6, 0);

        var position = piece.Transform.Position;
        play.RunUntil(() =>
        {
            float way = Vector3.Distance(position, position = piece.Transform.Position);
            Assert.True(way < .5f, $"It has jumped {way:F1} units.");
            return piece.journey.IsRiding;
        });
    }

    [Fact]
    public void Cases_get_into_their_cart_by_a_tap_that_slips_and_right_after_it_from_any_place_on_the_cart()
    {
        var play = PlaySession.Open("AirplaneAdventures/Luggage").Run(8);
        var position = play.TouchPointOf("Luggage 1");
        int pointerId = play.Press(position);
        play.Move(pointerId, position + new Vector2(20, -20), .1f).Release(pointerId);
        play.Drag("Luggage 2", play.Find<LuggageCart>("Cart 1").Transform.Position.Add(x: .6f, y: .4f));

        Assert.True(play.Find<Luggage>("Luggage 1").IsCollected);
        Assert.True(play.Find<Luggage>("Luggage 2").IsCollected);
    }

    [Fact]
    public void A_case_that_has_rolled_on_from_a_resting_finger_comes_back_to_it()
    {
        var play = PlaySession.Open("AirplaneAdventures/Luggage").Run(8);
        int pointerId = play.Press("Luggage 1");
        play.Run(2).Move(pointerId, "Cart 1").Release(pointerId);

        Assert.True(play.Find<Luggage>("Luggage 1").IsCollected);
    }

    [Fact]
    public void A_finger_that_misses_a_case_on_the_belt_does_not_turn_the_page()
    {
        var play = PlaySession.Open(PlaySet.EntrySceneFor("AirplaneAdventures/Luggage")).Run(8);
        var beside = play.TouchPointOf("Luggage 1") + new Vector2(2.5f * Pointers.Fingertip, 0);
        float here = TransitionSystem.Instance!.floatTransitionValue;

        int pointerId = play.Press(beside);
        play.Move(pointerId, beside - new Vector2(400, 0), .3f);

        Assert.Equal(here, TransitionSystem.Instance.floatTransitionValue);
    }
}
