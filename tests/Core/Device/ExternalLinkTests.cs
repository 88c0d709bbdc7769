using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class ExternalLinkTests
{
    const string Page = "https://example.org/";

    readonly List<string> openedUrls = [];

    public ExternalLinkTests()
    {
        World.Start();
        ExternalLinks.Opening += openedUrls.Add;
    }

    [Fact]
    public void Missing_browser_is_reported() => Assert.Equal(Page, OpenAndGetFailedUrl("no-such-browser"));

    [Fact]
    public void Browser_that_exits_with_an_error_is_reported() => Assert.Equal(Page, OpenAndGetFailedUrl("dotnet", arguments: "exec"));

    [Theory]
    [InlineData("https://example.org/a?b=c")]
    [InlineData("HTTP://example.org")]
    public void Web_page_can_be_opened(string url)
    {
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
        Assert.False(ExternalLinks.OpenPage(url));

        Assert.Empty(openedUrls);
    }

    [Theory]
    [InlineData("https://example.org/app?id=7", "https://example.org/app?id=7")]
    [InlineData("mailto:help@example.org?subject=Hello", "help@example.org")]
    public void Address_for_another_device_is_complete(string url, string expected) =>
        Assert.Equal(expected, ExternalLinks.GetReadableAddress(url));

    /// <summary>Tries to open a web page with a program that fails, and returns the URL that is reported as failed.</summary>
    static string? OpenAndGetFailedUrl(string program, string arguments = "")
    {
        string? failedUrl = null;
        ExternalLinks.Failed += url => failedUrl = url;
        ExternalLinks.StartProgram(Page, new(program, arguments) { RedirectStandardError = true, RedirectStandardOutput = true });
        RealTime.WaitUntil(() => failedUrl is not null);
        return failedUrl;
    }
}
