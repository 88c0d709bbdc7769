namespace Mobbi.OnTheRoad.Tests;

public sealed class MapTests
{
    [Fact]
    public void A_map_has_its_ambience_even_if_the_road_trip_plays_the_same_one_out_of_view()
    {
        OnTheRoadSet.Register();
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("OnTheRoad/Camp")).Wait(2);
        var game = Scenes.FindAll<MapStickerGame>(includeInactive: true).Single();
        var trip = Scenes.FindAll<RoadtripSceneController>().Single();
        foreach (string loop in game.backgroundLoops) Sound.Play(loop, trip.Transform);

        play.Tap("Left arrow").WaitUntil(() => game.Object.IsActive).Wait(1);

        Assert.True(Sound.IsPlaying(game.backgroundLoops[game.BackgroundIndex], game.uiPanel.Transform));
    }
}
