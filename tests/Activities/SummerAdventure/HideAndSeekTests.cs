using Mobbi.Paths;
using Mobbi.Tottle.States;

namespace Mobbi.SummerAdventure.Tests;

public sealed class HideAndSeekTests
{
    readonly PlaySession play;

    public HideAndSeekTests()
    {
        SummerAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SummerAdventure/HideAndSeek")).Wait(3);
    }

    static WO_SceneController Game => WO_SceneController.Instance;

    [Fact]
    public void A_hider_who_waves_from_behind_a_bush_can_still_be_found()
    {
        var hider = Game.Station.hiders[0];
        Assert.True(hider.WaveAtCamera());
        play.Wait(.5f);
        Assert.True(hider.IsHidden);

        play.Tap(hider.Name!).Wait(2);
        Assert.False(hider.IsHidden);
        Assert.True(hider.IsIdle);
    }

    [Fact]
    public void A_hider_who_waves_from_behind_a_bush_cannot_be_dragged_out()
    {
        var hider = Game.Station.hiders[0];
        hider.WaveAtCamera();
        play.Wait(.3f);

        play.Drag(hider.Name!, hider.Transform.Position.Add(x: 1, y: 2)).Wait(1);

        Assert.True(hider.IsHidden && hider.IsAttached);
    }

    [Fact]
    public void The_friend_in_the_clearing_reacts_to_a_tap_without_leading_on()
    {
        var friend = Game.Station.loiterers[0];

        play.Tap(friend.Object.Name).Wait(.2f);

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
    public void The_bees_are_back_in_their_hive_before_they_disappear()
    {
        var hive = Game.Object.Scene.FindAll<WO_BeeHive>()[0];

        play.Tap(hive.Name!).Wait(8.85f);

        Assert.True(hive.bees.IsPlaying);
        Assert.Equal(0, hive.bees.Require<ParticleSystem>().Count);
    }

    [Fact]
    public void The_bees_fall_silent_when_the_player_walks_to_the_next_clearing()
    {
        play.Tap(Game.Object.Scene.FindAll<WO_BeeHive>()[0].Name!).Wait(.5f);
        Assert.True(Sound.IsPlaying("vo_sa_bees_long"));

        play.Tap(Game.Station.signPost.Name!).Wait(3);

        Assert.False(Sound.IsPlaying("vo_sa_bees_long"));
    }

    [Fact]
    public void All_hiders_are_hidden_again_when_the_player_returns()
    {
        play.Tap(Game.Station.hiders[0].Name!).Wait(1);

        ReturnThreeTimes();

        Assert.All(Game.Station.hiders, static hider => Assert.True(hider.IsHidden));
    }

    [Fact]
    public void A_hider_still_reacts_only_once_after_the_player_has_returned()
    {
        var hider = Game.Station.hiders[0];
        play.Tap(hider.Name!).Wait(1);
        ReturnThreeTimes();

        int revealCount = 0;
        hider.OnReveal += _ => revealCount++;
        play.Tap(hider.Name!).Wait(.2f);

        // The event must have one listener only. A second listener would start the celebration in the middle of the leap.
        Assert.Equal(1, revealCount);
        Assert.False(hider.CurrentState is CelebratingState);
    }

    void ReturnThreeTimes()
    {
        for (int visit = 0; visit < 3; visit++)
        {
            Game.HandleTransitionAway();
            Game.HandleTransitionIn();
            Game.HandleTransitionInComplete();
        }
        play.Wait(1);
    }

    [Fact]
    public void A_found_animal_does_not_cover_the_hiding_spot_behind_it()
    {
        float minDistance = .04f * Screen.Width;
        foreach (var station in Game.stations)
        {
            List<float> spots =
                [.. station.hiders[0].hidePoints.Select(static spot => Camera.Main!.ToScreen(spot.Transform.Position).X).Order()];

            Assert.All(spots.Zip(spots.Skip(1)), neighbours => Assert.True(neighbours.Second - neighbours.First > minDistance));
        }
    }
}
