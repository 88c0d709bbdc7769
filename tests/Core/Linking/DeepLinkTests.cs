using Quillmark.AgeGate;
using Quillmark.AppStore;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Linking;

namespace Toybox.Core.Tests;

public sealed class DeepLinkTests : IDisposable
{
    /// <summary>Test double for the age gate, which stays open until the test calls <see cref="Answer"/>.</summary>
    sealed class FakeAgeGate : IAgeGateService
    {
        public OnAgeGateClosed? Answer { get; private set; }

        public GateProperties Properties { get; set; }

        public bool ShowAgeGate(OnAgeGateClosed onGateClosed)
        {
            Answer = onGateClosed;
            return true;
        }

        public void BackButton() { }
    }

    sealed class TestLink : DeepLink
    {
        public DeepLinksParameters Parameters => _params;

        public override void Execute() { }
    }

    readonly FakeAgeGate gate = new();
    readonly List<string> opened = [];
    readonly List<string> lines = [];

    public DeepLinkTests()
    {
        World.Start();
        Assets.Register("Data/Config/AppConfig",
            () => "<Configuration><Meta Key='App.StorePage' Value='https://store.example/app?id='/></Configuration>");
        ServiceContainer.AddService<IConfigurationService>(ConfigurationService.Instance);
        ServiceContainer.AddService<IAgeGateService>(gate);
        AppStoreHandlerFactory.ConstructService("AppStoreHandler");
        DeepLinkSystemFactory.ConstructService("DeepLinkSystem");
        ExternalLinks.Opening += opened.Add;
        Log.LineWritten += AddLine;
    }

    public void Dispose() => Log.LineWritten -= AddLine;

    void AddLine(Log.Line line) => lines.Add(line.Text);

    [Theory]
    [InlineData("toybox://opengatedurl/https%3A%2F%2Ftoys.example%2Fducks%3Fa%3D1", "https://toys.example/ducks?a=1")]
    [InlineData("toybox://opengatedurl/file%3A%2F%2F%2Fbin%2Fsh", null)]
    [InlineData("toybox://opengatedurl/tel%3A112", null)]
    [InlineData("toybox://opengatedurl", null)]
    [InlineData("toybox://showproduct/ducks&x=1", "https://store.example/app?id=ducks%26x%3D1")]
    [InlineData("toybox://ShowProduct/ducks", null)]
    public void Links_open_only_web_pages_and_the_store_after_the_age_gate(string link, string? page)
    {
        DeepLinksFactory.Construct("DeepLinksManager");
        DeepLinks.Deliver(link);
        Assert.Empty(opened);

        gate.Answer?.Invoke("error");
        Assert.Empty(opened);

        gate.Answer?.Invoke("Success");
        Assert.Equal(page is null ? [] : [page], opened);
    }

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
    public void Launch_link_is_executed_and_invalid_links_are_logged()
    {
        DeepLinks.LaunchLink = "toybox://opengatedurl/https%3A%2F%2Ftoys.example";
        var manager = DeepLinksFactory.Construct("DeepLinksManager").Get<DeepLinksManager>()!;
        Assert.NotNull(gate.Answer);

        DeepLinks.Deliver("toybox://showproduct/x?a=1&a=2");
        Assert.Contains(lines, line => line.StartsWith("ArgumentException"));

        DeepLinks.Deliver("toybox://dance");
        Assert.Equal("Invalid Deep Link - check logs for more details", lines[^1]);

        manager.Dispose();
        DeepLinks.Deliver("toybox://sing");
        Assert.Equal("toybox://dance", manager.deeplinkURL);
    }

    [Fact]
    public void Link_command_can_be_registered_once_and_then_only_replaced()
    {
        var system = DeepLinkSystem.Instance;
        Assert.False(system.RegisterDeepLinkActivator("showproduct", static () => new TestLink()));
        Assert.False(system.ReplaceDeepLinkActivator("dance", static () => new TestLink()));
        Assert.Equal(["Key: [showproduct] already exists!", "Cannot Remove key[dance] as it does not exist!"], lines);
        Assert.True(system.ReplaceDeepLinkActivator("showproduct", static () => new TestLink()));
        Assert.IsType<TestLink>(system.Parse("toybox://showproduct"));
    }
}
