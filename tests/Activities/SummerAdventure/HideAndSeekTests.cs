using Mobbi.Tottle.States;

namespace Mobbi.SummerAdventure.Tests;

public sealed class HideAndSeekTests
{
    readonly Play play;

    public HideAndSeekTests()
    {
        SummerAdventureSet.Register();
        play = Play.Open(PlaySet.WayTo("SummerAdventure/HideAndSeek")).Run(3);
    }

    static WO_SceneController Game => WO_SceneController.Instance;

    [Fact]
    public void Who_waves_from_behind_his_bush_is_still_to_be_found()
    {
        var hider = Game.Station.hiders[0];
        Assert.True(hider.WaveAt(null));
        play.Run(.5f);
        Assert.True(hider.IsHidden);
        play.Tap(hider.Name!).Run(2);
        Assert.False(hider.IsHidden);
        Assert.True(hider.IsIdle);
    }

    [Fact]
    public void Whoever_comes_back_finds_everybody_hidden_anew_and_each_answers_once()
    {
        play.Tap(Game.Station.hiders[0].Name!).Run(1);
        for (int i = 0; i < 3; i++)
        {
            Game.HandleTransitionAway();
            Game.HandleTransitionIn();
            Game.HandleTransitionInComplete();
        }
        play.Run(1);
        Assert.All(Game.Station.hiders, static hider => Assert.True(hider.IsHidden));

        int found = 0;
        Game.Station.hiders[0].OnReveal += _ => found++;
        play.Tap(Game.Station.hiders[0].Name!).Run(.2f);
        // A second listener would have it cheer in the middle of its leap.
        Assert.Equal(1, found);
        Assert.False(Game.Station.hiders[0].CurrentState is CelebratingState);
    }
}
