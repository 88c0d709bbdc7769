using static Mobbi.FestiveFun.Audio_FestiveFun;

namespace Mobbi.FestiveFun.Tests;

public sealed class CarolTests
{
    readonly PlaySession play;

    public CarolTests()
    {
        FestiveFunSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("FestiveFun/Carol")).Wait(2);
    }

    static SceneController_SING Scene => SceneController_SING.Instance;

    static List<Tottle_SING> Singers => Scene.figs;

    static bool IsMusicOn => Sound.IsPlaying(Global.PlaylistController_ChristmasCarol_guitar);

    [Fact]
    public void Santa_silences_the_choir_until_all_start_to_sing_together()
    {
        Tap(Singers[0]);
        Assert.True(IsMusicOn);
        AssertPlayingSingers(1);

        Tap(Scene.santa);
        AssertPlayingSingers(0);
        Tap(Singers[1]);
        Assert.False(Singers[1].IsPlaying);

        play.WaitUntil(static () => Scene.IsOneShotActive, timeout: 4);
        AssertPlayingSingers(Singers.Count);
    }

    [Fact]
    public void A_tapped_singer_stops_during_the_conducted_carol_and_Santa_stops_the_others()
    {
        StartConductedCarol();

        Tap(Singers[2]);
        AssertPlayingSingers(Singers.Count - 1);

        Tap(Scene.santa);
        AssertPlayingSingers(0);
    }

    [Fact]
    public void A_single_singer_can_start_again_after_Santa_has_conducted()
    {
        StartConductedCarol();
        Tap(Scene.santa);

        Tap(Singers[3]);

        Assert.True(IsMusicOn);
        AssertPlayingSingers(1);
    }

    [Fact]
    public void A_singer_started_right_after_the_player_returns_keeps_singing()
    {
        Tap(Singers[0]);
        Scene.HandleTransitionAway();
        play.Wait(1);
        Scene.HandleTransitionIn();
        Scene.HandleTransitionInComplete();
        AssertPlayingSingers(0);
        play.Wait(.5f);

        Tap(Singers[1]);
        play.Wait(3);

        Assert.True(IsMusicOn);
        AssertPlayingSingers(1);
    }

    void StartConductedCarol()
    {
        Tap(Scene.santa);
        play.WaitUntil(static () => Scene.IsOneShotActive, timeout: 4);
    }

    static void AssertPlayingSingers(int count)
    {
        Assert.Equal(count, Singers.Count(static singer => singer.IsPlaying));
        foreach (var singer in Singers)
            Assert.All(singer.stems, stem => Assert.Equal(singer.IsPlaying, !Sound.GetGroup(stem).IsMuted));
    }

    void Tap(Component component) => play.Touch(play.GetTouchPoint(component.Object.Name)).Wait(.1f).Lift().Wait(.1f);
}
