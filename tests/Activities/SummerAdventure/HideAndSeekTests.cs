using Mobbi.Paths;
using Mobbi.Tottle.States;

namespace Mobbi.SummerAdventure.Tests;

public sealed class HideAndSeekTests
{
    readonly PlaySession play;

    public HideAndSeekTests()
    {
        SummerAdventureSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("SummerAdventure/HideAndSeek")).Run(3);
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
    public void No_finger_drags_out_who_waves_from_behind_his_bush()
    {
        var hider = Game.Station.hiders[0];
        hider.WaveAt(null);
        play.Run(.3f).Drag(hider.Name!, hider.Transform.Position.Add(x: 1, y: 2)).Run(1);
        Assert.True(hider.IsHidden && hider.IsAttached);
    }

    [Fact]
    public void The_friend_in_the_clearing_answers_a_tap_and_does_not_lead_on()
    {
        var friend = Game.Station.loiterers[0];
        play.Tap(friend.Object.Name).Run(.2f);
        Assert.False(friend.IsIdle);
        Assert.False(Game.IsTransitioning);
    }

    [Fact]
    public void The_bees_fly_across_the_clearing()
    {
        var bees = Game.Object.Scene.FindAll<WO_BeeHive>()[0].bees.Require<WayPath>();
        Assert.InRange(Camera.Main!.ToViewport(bees.GetPoint(.5f)).X, .1f, .9f);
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
