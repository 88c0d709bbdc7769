namespace Toybox.Engine.Tests;

public sealed class OnlyCopyTests
{
    [Fact]
    public async Task A_second_copy_hands_its_link_to_the_first_and_does_not_play()
    {
        var heard = new List<string>();
        using (var first = OnlyCopy.Claim("")!)
        {
            first.Called += heard.Add;
            var second = Task.Run(() => OnlyCopy.Claim("toybox://open"));
            while (!first.Listen()) await Task.Delay(10);
            Assert.Null(await second);
            Assert.Equal(["toybox://open"], heard);
        }
        using var next = OnlyCopy.Claim("");
        Assert.NotNull(next);
    }

    [Fact]
    public void A_copy_that_is_stuck_keeps_nobody_from_playing()
    {
        using var stuck = OnlyCopy.Claim("");
        using var second = OnlyCopy.Claim("", patience: 50);
        Assert.NotNull(second);
        // It does not hear its own call.
        Assert.False(second.Listen());
    }
}
