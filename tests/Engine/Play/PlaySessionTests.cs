namespace Toybox.Engine.Tests;

public sealed class PlaySessionTests
{
    [Fact]
    public void Touches_reach_only_visible_objects()
    {
        var play = PlaySession.Open<Yard>();
        play.Tap("Ball").Tap("Ball");
        Assert.Equal(2, play.Find<Ball>("Ball").clicks);

        play.Drag("Ball", onto: "Hole");
        Assert.Equal(play.Find("Hole").Transform.Position.X, play.Find("Ball").Transform.Position.X, .01f);

        Assert.Contains("\"Wall\"", Assert.Throws<PlayException>(() => play.Tap("Hidden")).Message);
        Assert.Throws<PlayException>(() => play.Tap("Ghost"));
        Assert.Throws<PlayException>(() => play.Tap("Nobody"));
    }

    [Fact]
    public void Logged_error_fails_the_session()
    {
        var play = PlaySession.Open(new Yard { clicked = _ => throw new InvalidOperationException("Burst") });
        Assert.Contains("Burst", Assert.Throws<PlayException>(() => play.Tap("Ball")).Message);

        // An error that has been reported does not fail the next step again.
        Assert.Null(Record.Exception(() => play.Wait(1)));
    }
}
