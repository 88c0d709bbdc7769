using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class ExternalLinkTests
{
    [Theory]
    [InlineData("no-such-browser")]
    [InlineData("dotnet")]
    public void Browser_that_cannot_be_started_is_reported(string program)
    {
        World.Start();
        string? failedUrl = null;
        ExternalLinks.Failed += url => failedUrl = url;
        ExternalLinks.StartProgram("https://example.org/",
            new(program, "exec") { RedirectStandardError = true, RedirectStandardOutput = true });
        // The program fails in real time.
        var deadline = DateTime.UtcNow.AddSeconds(14);
        while (failedUrl is null && DateTime.UtcNow < deadline)
        {
            Thread.Sleep(50);
            World.Step();
        }

        Assert.Equal("https://example.org/", failedUrl);
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("mailto:a@example.org", false)]
    [InlineData("example.org", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("", false)]
    public void Only_web_pages_can_be_opened(string url, bool opens)
    {
        World.Start();
        int opened = 0;
        ExternalLinks.Opening += _ => opened++;

        Assert.Equal(opens, ExternalLinks.OpenPage(url));
        Assert.Equal(opens ? 1 : 0, opened);
    }

    [Theory]
    [InlineData("https://example.org/app?id=7", "https://example.org/app?id=7")]
    [InlineData("mailto:help@example.org?subject=Hello", "help@example.org")]
    public void Address_for_another_device_is_complete(string url, string expected) =>
        Assert.Equal(expected, ExternalLinks.GetReadableAddress(url));
}
