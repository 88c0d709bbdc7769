using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class LinkTests
{
    [Theory]
    [InlineData("no-such-browser")]
    [InlineData("dotnet")]
    public void An_opener_that_is_missing_or_gives_up_is_told_of(string opener)
    {
        World.Start();
        string? failed = null;
        ExternalLinks.Failed += url => failed = url;
        ExternalLinks.StartProgram("https://example.org/",
            new(opener, "exec") { RedirectStandardError = true, RedirectStandardOutput = true });
        for (int frame = 0; frame < 280 && failed is null; frame++)
        {
            Thread.Sleep(50);
            World.Step();
        }
        Assert.Equal("https://example.org/", failed);
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("mailto:a@example.org", false)]
    [InlineData("example.org", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("", false)]
    public void Only_pages_of_the_web_open(string url, bool opens)
    {
        World.Start();
        int opened = 0;
        ExternalLinks.Opened += _ => opened++;
        Assert.Equal(opens, ExternalLinks.OpenPage(url));
        Assert.Equal(opens ? 1 : 0, opened);
    }
}
