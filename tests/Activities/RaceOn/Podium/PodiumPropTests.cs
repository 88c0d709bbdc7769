namespace Mobbi.RacingCars.Tests;

public sealed class PodiumPropTests : PodiumFixture
{
    static List<Balloon_TRPY> Balloons => Scenes.FindAll<Balloon_TRPY>();

    // The taps alternately stop the music and make the radio jump.
    [Theory, InlineData("Radio"), InlineData("Photo camera")]
    public void An_object_that_was_tapped_repeatedly_comes_to_rest_in_its_place(string name)
    {
        play.Wait(3);
        var target = play.Find(name).Transform;
        var initialPosition = target.Position;

        for (int i = 0; i < 5; i++) play.Tap(name).Wait(.05f);
        play.Wait(6);

        Assert.Equal(initialPosition, target.Position);
    }

    [Theory, InlineData("Radio"), InlineData("Photo camera")]
    public void An_object_that_was_dragged_away_returns_to_its_place(string name)
    {
        play.Wait(3);
        var target = play.Find(name).Transform;
        var initialPosition = target.Position;

        var finger = play.Touch(name).MoveTo("Place 1");
        Assert.NotEqual(initialPosition, target.Position);

        finger.Lift().Wait(1);
        Assert.Equal(initialPosition, target.Position);
    }

    [Fact]
    public void The_disco_ends_when_the_player_leaves()
    {
        play.Wait(3).Tap("Radio").Wait(1);
        Assert.True(Sound.IsPlaying(Audio_RacingCars.SFX.rcrs_boombox_disco));

        play.GoTo("Left arrow", "Race");

        Assert.False(Sound.IsPlaying(Audio_RacingCars.SFX.rcrs_boombox_disco));
    }

    [Fact]
    public void A_balloon_taken_from_the_bunch_is_replaced_and_flies_away()
    {
        const int BunchSize = 4;
        play.Wait(3);
        Assert.Equal(BunchSize, Balloons.Count);

        var takenBalloon = Balloons[0];
        takenBalloon.Prop.Detach();
        play.Wait(1);
        Assert.False(takenBalloon.IsTied);
        Assert.Equal(BunchSize + 1, Balloons.Count);

        play.Wait(15);
        Assert.Equal(BunchSize, Balloons.Count);
        Assert.All(Balloons, static balloon => Assert.True(balloon.IsTied));
    }

    [Fact]
    public void A_tap_with_a_sliding_finger_squeezes_a_balloon_and_does_not_untie_it()
    {
        play.Wait(3);
        var position = Camera.Main!.ToScreen(Balloons[0].Transform.Position.Add(y: .5f)).AsVector2();

        play.Touch(position).MoveTo(position.Add(x: .02f * Screen.Height), seconds: .1f).Lift();

        Assert.True(Sound.IsPlaying(Audio_RacingCars.SFX.rcrs_balloon_on_tap));
        Assert.All(Balloons, static balloon => Assert.True(balloon.IsTied));
    }
}
