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

    [Fact]
    public void Lock_is_released_even_if_an_old_message_cannot_be_deleted()
    {
        string undeletableMessage = Path.Combine(Files.DataFolder, ".call");
        Directory.CreateDirectory(undeletableMessage);
        try { SingleInstance.TryAcquire("")!.Dispose(); }
        finally { Directory.Delete(undeletableMessage); }

        string lockPath = Path.Combine(Files.DataFolder, ".playing");
        using var otherLock = File.OpenHandle(lockPath, FileMode.Open, FileAccess.Read, FileShare.None);

        Assert.False(otherLock.IsInvalid);
    }
}
