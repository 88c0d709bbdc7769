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
    [InlineData("https://example.org/a?b=c")]
    [InlineData("HTTP://example.org")]
    public void Web_page_can_be_opened(string url)
    {
        List<string> openedUrls = RecordOpenedUrls();

        Assert.True(ExternalLinks.OpenPage(url));

        Assert.Single(openedUrls);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("mailto:a@example.org")]
    [InlineData("example.org")]
    [InlineData("/usr/bin/env")]
    [InlineData("")]
    public void Other_addresses_are_not_opened(string url)
    {
        List<string> openedUrls = RecordOpenedUrls();

        Assert.False(ExternalLinks.OpenPage(url));

        Assert.Empty(openedUrls);
    }

    [Theory]
    [InlineData("https://example.org/app?id=7", "https://example.org/app?id=7")]
    [InlineData("mailto:help@example.org?subject=Hello", "help@example.org")]
    public void Address_for_another_device_is_complete(string url, string expected) =>
        Assert.Equal(expected, ExternalLinks.GetReadableAddress(url));

    static List<string> RecordOpenedUrls()
    {
        World.Start();
        List<string> urls = [];
        ExternalLinks.Opening += urls.Add;
        return urls;
    }
}
