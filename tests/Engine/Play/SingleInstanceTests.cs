namespace Toybox.Engine.Tests;

public sealed class SingleInstanceTests
{
    [Fact]
    public async Task A_second_copy_hands_its_link_to_the_first_and_does_not_play()
    {
        var heard = new List<string>();
        using (var first = SingleInstance.TryAcquire("")!)
        {
            first.LaunchedAgain += heard.Add;
            var second = Task.Run(() => SingleInstance.TryAcquire("toybox://open"));
            while (!first.PollLaunches()) await Task.Delay(10);
            Assert.Null(await second);
            Assert.Equal(["toybox://open"], heard);
        }
        using var next = SingleInstance.TryAcquire("");
        Assert.NotNull(next);
    }

    [Fact]
    public void A_copy_that_is_stuck_keeps_nobody_from_playing()
    {
        using var stuck = SingleInstance.TryAcquire("");
        using var second = SingleInstance.TryAcquire("", timeoutMilliseconds: 50);
        Assert.NotNull(second);
        // It does not hear its own call.
        Assert.False(second.PollLaunches());
    }
}
