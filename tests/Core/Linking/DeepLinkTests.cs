using Quillmark.AgeGate;
using Quillmark.AppStore;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Linking;

namespace Toybox.Core.Tests;

public sealed class DeepLinkTests : IDisposable
{
    sealed class Gate : IAgeGateService
    {
        public OnAgeGateClosed? Waiting { get; private set; }

        public GateProperties Properties { get; set; }

        public bool ShowAgeGate(OnAgeGateClosed onGateClosed)
        {
            Waiting = onGateClosed;
            return true;
        }

        public void BackButton() { }
    }

    sealed class Wish : DeepLink
    {
        public DeepLinksParameters Parameters => _params;

        public override void Execute() { }
    }

    readonly Gate gate = new();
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
        ExternalLinks.Opened += opened.Add;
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
    public void Links_open_pages_of_the_web_and_the_store_behind_the_gate_only(string link, string? page)
    {
        DeepLinksFactory.Construct("DeepLinksManager");
        DeepLinks.Deliver(link);
        Assert.Empty(opened);
        gate.Waiting?.Invoke("error");
        Assert.Empty(opened);
        gate.Waiting?.Invoke("Success");
        Assert.Equal(page is null ? [] : [page], opened);
    }

    [Theory]
    [InlineData("toybox://wish/x?a=1&b=2", "x", "a=1 b=2")]
    [InlineData("toybox://wish/x?a=1&b", "x", "a=1")]
    [InlineData("toybox://wish/x/y?a=1", "x", "")]
    [InlineData("wish", null, "")]
    public void A_link_is_a_command_a_base_and_parameters(string link, string? start, string parameters)
    {
        var system = ServiceContainer.GetService<IDeepLinkSystem>()!;
        Assert.True(system.RegisterDeepLinkActivator("wish", () => new Wish()));
        var read = ((Wish)system.Parse(link)).Parameters;
        Assert.Equal(link, read.URL);
        Assert.Equal("wish", read.Command);
        Assert.Equal(start, read.Base);
        Assert.Equal(parameters, string.Join(' ', read.Select(pair => $"{pair.Key}={pair.Value}")));
    }

    [Fact]
    public void The_link_that_opened_the_app_is_carried_out_and_faulty_ones_are_not()
    {
        DeepLinks.LaunchLink = "toybox://opengatedurl/https%3A%2F%2Ftoys.example";
        var manager = DeepLinksFactory.Construct("DeepLinksManager").Get<DeepLinksManager>()!;
        Assert.NotNull(gate.Waiting);
        DeepLinks.Deliver("toybox://showproduct/x?a=1&a=2");
        Assert.Contains(lines, line => line.StartsWith("ArgumentException"));
        DeepLinks.Deliver("toybox://dance");
        Assert.Equal("Invalid Deep Link - check logs for more details", lines[^1]);
        manager.Dispose();
        DeepLinks.Deliver("toybox://sing");
        Assert.Equal("toybox://dance", manager.deeplinkURL);
    }

    [Fact]
    public void Words_of_commands_are_given_once_and_replaced_knowingly()
    {
        var system = DeepLinkSystem.Instance;
        Assert.False(system.RegisterDeepLinkActivator("showproduct", () => new Wish()));
        Assert.False(system.ReplaceDeepLinkActivator("dance", () => new Wish()));
        Assert.Equal(["Key: [showproduct] already exists!", "Cannot Remove key[dance] as it does not exist!"], lines);
        Assert.True(system.ReplaceDeepLinkActivator("showproduct", () => new Wish()));
        Assert.IsType<Wish>(system.Parse("toybox://showproduct"));
    }
}
