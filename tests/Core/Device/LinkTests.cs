using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class LinkTests
{
    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("mailto:a@example.org", false)]
    [InlineData("example.org", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("", false)]
    public void Only_pages_of_the_web_open(string address, bool opens)
    {
        World.Start();
        int opened = 0;
        Links.Opened += _ => opened++;
        Assert.Equal(opens, Links.OpenPage(address));
        Assert.Equal(opens ? 1 : 0, opened);
    }
}
