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
        var play = Play.Open("AirplaneAdventures/Luggage");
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
}
