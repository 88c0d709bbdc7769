namespace Toybox.Engine.Tests;

public sealed class SingleInstanceTests
{
    [Fact]
    public async Task Second_instance_passes_its_link_to_the_first_and_ends()
    {
        var receivedLinks = new List<string>();
        using (var first = SingleInstance.TryAcquire("")!)
        {
            first.LaunchedAgain += receivedLinks.Add;
            var second = Task.Run(() => SingleInstance.TryAcquire("toybox://open"));
            while (!first.PollLaunches()) await Task.Delay(10);
            Assert.Null(await second);
            Assert.Equal(["toybox://open"], receivedLinks);
        }
        using var next = SingleInstance.TryAcquire("");

        Assert.NotNull(next);
    }

    [Fact]
    public void Second_instance_starts_if_the_first_does_not_respond()
    {
        using var unresponsive = SingleInstance.TryAcquire("");

        using var second = SingleInstance.TryAcquire("", timeoutMilliseconds: 50);

        Assert.NotNull(second);
        // The second instance does not receive its own message.
        Assert.False(second.PollLaunches());
    }
}
