namespace Toybox.Engine.Tests;

public sealed class PlaySessionTests
{
    [Fact]
    public void Each_tap_is_a_click()
    {
        var play = PlaySession.Open<Yard>();

        play.Tap("Ball").Tap("Ball");

        Assert.Equal(2, play.Find<Ball>("Ball").clicks);
    }

    [Fact]
    public void Object_can_be_dragged_onto_another_one()
    {
        var play = PlaySession.Open<Yard>();

        play.Drag("Ball", onto: "Hole");

        Assert.Equal(play.Find("Hole").Transform.Position.X, play.Find("Ball").Transform.Position.X, .01f);
    }

    [Theory]
    [InlineData("Hidden")]
    [InlineData("Ghost")]
    [InlineData("Nobody")]
    public void Invisible_or_missing_object_cannot_be_tapped(string name) =>
        Assert.Throws<PlayException>(() => PlaySession.Open<Yard>().Tap(name));

    [Fact]
    public void Error_names_the_object_that_covers_another_one()
    {
        var error = Assert.Throws<PlayException>(static () => PlaySession.Open<Yard>().Tap("Hidden"));

        Assert.Contains("\"Wall\"", error.Message);
    }

    [Fact]
    public void Logged_error_fails_the_session_once()
    {
        var play = PlaySession.Open(new Yard { clicked = static _ => throw new InvalidOperationException("Burst") });
        Assert.Contains("Burst", Assert.Throws<PlayException>(() => play.Tap("Ball")).Message);

        Assert.Null(Record.Exception(() => play.Wait(1)));
    }
}
