using Quillmark.Core;
using Quillmark.Linking;

namespace Toybox.Core.Tests;

public sealed class LinkCommandTests
{
    public LinkCommandTests() => _ = new LinkServices();

    [Theory]
    [InlineData("toybox://wish/x?a=1&b=2", "x", "a=1 b=2")]
    [InlineData("toybox://wish/x?a=1&b", "x", "a=1")]
    [InlineData("toybox://wish/x/y?a=1", "x", "")]
    [InlineData("wish", null, "")]
    public void Link_consists_of_command_base_and_parameters(string link, string? linkBase, string parameters)
    {
        var system = ServiceContainer.GetService<IDeepLinkSystem>()!;
        Assert.True(system.RegisterDeepLinkActivator("wish", static () => new TestLink()));

        var parsed = ((TestLink)system.Parse(link)).Parameters;
        Assert.Equal(link, parsed.URL);
        Assert.Equal("wish", parsed.Command);
        Assert.Equal(linkBase, parsed.Base);
        Assert.Equal(parameters, string.Join(' ', parsed.Select(static pair => $"{pair.Key}={pair.Value}")));
    }

    [Fact]
    public void Link_command_can_be_registered_once_and_then_only_replaced()
    {
        var log = new LogRecorder();
        var system = DeepLinkSystem.Instance;
        Assert.False(system.RegisterDeepLinkActivator("showproduct", static () => new TestLink()));
        Assert.False(system.ReplaceDeepLinkActivator("dance", static () => new TestLink()));
        Assert.Equal(["Key: [showproduct] already exists!", "Cannot Remove key[dance] as it does not exist!"], log.Lines);
        Assert.True(system.ReplaceDeepLinkActivator("showproduct", static () => new TestLink()));
        Assert.IsType<TestLink>(system.Parse("toybox://showproduct"));
    }
}
