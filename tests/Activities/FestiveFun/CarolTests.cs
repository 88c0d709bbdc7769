using static Mobbi.FestiveFun.Audio_FestiveFun;

namespace Mobbi.FestiveFun.Tests;

public sealed class CarolTests
{
    readonly PlaySession play;

    public CarolTests()
    {
        FestiveFunSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("FestiveFun/Carol")).Wait(2);
    }

    static SceneController_SING Scene => SceneController_SING.Instance;

    static bool IsMusicOn => Sound.IsPlaying(Global.PlaylistController_ChristmasCarol_guitar);

    [Fact]
    public void Only_moving_singers_are_heard_also_after_Santa_has_conducted()
    {
        Tap(Scene.figs[0]);
        Assert.True(IsMusicOn);
        AssertPlayingSingers(1);
        Tap(Scene.santa);
        AssertPlayingSingers(0);
        Tap(Scene.figs[1]);
        Assert.False(Scene.figs[1].IsPlaying);
        play.WaitUntil(static () => Scene.IsOneShotActive, atMost: 4);
        AssertPlayingSingers(Scene.figs.Count);
        Tap(Scene.figs[2]);
        AssertPlayingSingers(Scene.figs.Count - 1);
        Tap(Scene.santa);
        AssertPlayingSingers(0);
        Tap(Scene.figs[3]);
        Assert.True(IsMusicOn);
        AssertPlayingSingers(1);
    }

    [Fact]
    public void A_singer_started_right_after_the_player_returns_keeps_singing()
    {
        Tap(Scene.figs[0]);
        Scene.HandleTransitionAway();
        play.Wait(1);
        Scene.HandleTransitionIn();
        Scene.HandleTransitionInComplete();
        AssertPlayingSingers(0);
        play.Wait(.5f);
        Tap(Scene.figs[1]);
        play.Wait(3);
        Assert.True(IsMusicOn);
        AssertPlayingSingers(1);
    }

    static void AssertPlayingSingers(int count)
    {
        Assert.Equal(count, Scene.figs.Count(static singer => singer.IsPlaying));
        foreach (var singer in Scene.figs) Assert.All(singer.stems, stem => Assert.Equal(singer.IsPlaying, !Sound.GetGroup(stem).IsMuted));
    }

    void Tap(Component component)
    {
        int pointerId = play.Press(play.GetTouchPoint(component.Object.Name));
        play.Wait(.1f).Release(pointerId).Wait(.1f);
    }
}
