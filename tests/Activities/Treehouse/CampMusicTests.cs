namespace Mobbi.Treehouse.Tests;

public sealed class CampMusicTests : CampfireVisit
{
    [Fact]
    public void Repeated_quick_taps_do_not_change_the_size_or_rotation_of_the_radio() => AssertRadioKeepsItsPoseWhenTapped();

    [Fact]
    public void Taps_on_the_radio_during_guitar_music_do_not_change_its_size_or_rotation()
    {
        camp.music.guitar.AttachToPoint(Kid.GuitarHoldPoint);
        AssertRadioKeepsItsPoseWhenTapped();
    }

    void AssertRadioKeepsItsPoseWhenTapped()
    {
        var radio = camp.music.radio;
        var rotation = radio.Transform.LocalRotation;
        var size = radio.Transform.LocalScale;

        for (int i = 0; i < 6; i++) play.Tap(radio.Name).Wait(.05f);
        play.Wait(2);

        Assert.False(camp.music.IsRadioMusicOn);
        Assert.Equal((rotation, size), (radio.Transform.LocalRotation, radio.Transform.LocalScale));
    }

    [Fact]
    public void A_swaying_figure_laughs_at_a_tap_and_stops_swaying_when_the_music_ends()
    {
        var listener = TurnOnRadio();

        play.Tap(listener.Name).WaitUntil(() => listener.CurrentState is LaughingState, timeout: 1);
        play.Tap(camp.music.radio.Name).Wait(6);

        Assert.DoesNotContain(camp.figs, static figure => figure.CurrentState is SwayingState);
    }

    [Fact]
    public void A_swaying_figure_takes_a_mug_and_drinks()
    {
        var listener = TurnOnRadio();

        play.Drag("Mug", listener.MugHoldPoint.Transform.Position, holdSeconds: .5f);

        var mug = Assert.IsType<BaseProp>(Assert.Single(listener.HeldProps));
        play.WaitUntil(() => !mug.IsAlive(), timeout: MealTime);
    }

    [Fact]
    public void A_guitar_player_outside_a_narrower_window_puts_the_guitar_down_and_returns()
    {
        Screen.Resize(width: 1680, height: 720);
        Kid.Transform.Position = new(-6.7f, 0, -.4f);
        camp.music.guitar.AttachToPoint(Kid.GuitarHoldPoint);
        play.Wait(1);

        Screen.Resize(width: 960, height: 720);
        play.Wait(8);

        Assert.False(camp.music.IsGuitarInUse);
        Assert.InRange(PixelOf(Kid.Transform.Position).X, 0, Screen.Width);
    }

    /// <summary>Turns on the radio, waits until a kid sways to the music, and returns the kid.</summary>
    Tottle_TH TurnOnRadio()
    {
        var listener = Kid;
        play.Tap(camp.music.radio.Name).WaitUntil(() => listener.CurrentState is SwayingState);
        return listener;
    }
}
