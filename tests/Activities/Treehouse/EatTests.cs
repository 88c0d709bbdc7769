namespace Mobbi.Treehouse.Tests;

public sealed class EatTests
{
    readonly Play play;
    readonly SceneController_EATH camp;

    public EatTests()
    {
        TreehouseSet.Register();
        play = Play.Open(PlaySet.WayTo("Treehouse/Eat")).Run(4);
        camp = SceneController_EATH.Instance;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Quick_fingers_leave_the_radio_as_it_was(bool isGuitarPlayed)
    {
        var radio = camp.music.radio;
        var (turn, size) = (radio.Transform.LocalRotation, radio.Transform.LocalScale);
        if (isGuitarPlayed) camp.music.guitar.AttachToPoint(camp.figs[1].GuitarHoldPoint);
        for (int i = 0; i < 6; i++) play.Tap(radio.Name).Run(.05f);
        play.Run(2);
        Assert.False(camp.music.IsRadioMusicOn);
        Assert.Equal((turn, size), (radio.Transform.LocalRotation, radio.Transform.LocalScale));
    }

    [Fact]
    public void Whoever_sways_laughs_at_a_tap_and_sways_no_more_once_the_music_is_over()
    {
        var listener = camp.figs[1];
        play.Tap(camp.music.radio.Name).RunUntil(() => listener.CurrentState is SwayingState);
        play.Tap(listener.Name).RunUntil(() => listener.CurrentState is LaughingState, 1);
        play.Tap(camp.music.radio.Name).Run(6);
        Assert.DoesNotContain(camp.figs, static figure => figure.CurrentState is SwayingState);
    }

    [Fact]
    public void Whoever_sways_takes_a_mug_from_a_finger_and_drinks()
    {
        var listener = camp.figs[1];
        play.Tap(camp.music.radio.Name).RunUntil(() => listener.CurrentState is SwayingState);
        play.Drag("Mug", listener.MugHoldPoint.Transform.Position, holdFor: .5f);
        var mug = Assert.IsType<BaseProp>(Assert.Single(listener.HeldProps));
        play.RunUntil(() => !mug.IsAlive(), 15);
    }
}
