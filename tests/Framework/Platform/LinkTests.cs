using Quillmark.Deeplinks;
using Quillmark.Device;

namespace Toybox.Framework.Tests;

public sealed class LinkTests
{
    readonly DeepLinkService links;
    readonly List<string> events = [];

    public LinkTests()
    {
        World.Start();
        DeepLinks.LaunchLink = "toybox://open?at=launch";
        links = new SceneObject(name: "DeepLinkService").Add<DeepLinkService>();
        World.Step();
        links.OnDeepLink += link => events.Add(Describe(link));
    }

    [Fact]
    public void Link_is_reported_by_its_parameters_and_the_latest_one_is_kept()
    {
        Assert.Equal("at=launch", Describe(links.Latest));
        DeepLinks.Deliver("toybox://open/it?scope=content&content_id=Farm%20yard&flag&a=b=c");
        Assert.Equal("scope=content content_id=Farm%20yard flag=", Assert.Single(events));
        Assert.True(links.Latest!.TryGetValue("scope", out string? scope));
        Assert.Equal("content", scope);
        Assert.False(links.Latest.TryGetValue("Scope", out _));
    }

    [Theory]
    [InlineData("toybox://open")]
    [InlineData("no link")]
    [InlineData("toybox://open?a=1&a=2")]
    [InlineData("toybox://open?a=1&&&b=2")]
    public void Link_without_parameters_or_with_ambiguous_ones_is_ignored(string link)
    {
        DeepLinks.Deliver(link);
        Assert.Equal("at=launch", Describe(links.Latest));
        Assert.Empty(events);
    }

    static string Describe(IDeepLink? link) => string.Join(' ', link!.AllParameters.Select(entry => $"{entry.Key}={entry.Value}"));
}
