using System.Xml;
using Quillmark.Configuration.Local;
using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class ConfigurationTests
{
    public ConfigurationTests() => World.Start();

    [Fact]
    public void Packaged_configuration_is_read_and_listed_by_the_about_command()
    {
        SetPackagedConfiguration("""
            <?xml version="1.0" encoding="utf-8"?>
            <Configuration>
              <!-- Later entries win. -->
              <Meta Key="App.Version" Value="1" />
              <Meta Key="App.Deployment" Value="" />
              <Meta Key="App.Version" Value="2" />
            </Configuration>
            """);
        var log = new LogRecorder();
        var configuration = ConfigurationService.Instance;
        Assert.Equal("2", configuration.Version);
        Assert.Equal("staging", configuration.DeploymentTarget);
        Assert.Equal("", configuration.AppStore);

        ConsoleView.ExecuteCommand("about", []);
        Assert.Equal(2, log.Lines.Count);

        string newLine = Environment.NewLine;
        string expected = $" --- App Configuration --- {newLine}App.Version: 2{newLine}App.Deployment: {newLine}{newLine}";
        Assert.All(log.Lines, line => Assert.EndsWith(expected, line));
    }

    [Fact]
    public void Damaged_packaged_configuration_throws()
    {
        SetPackagedConfiguration("<Configuration><Meta Key='a'");
        Assert.Throws<XmlException>(() => ConfigurationService.Instance.Initialize());
    }

    static void SetPackagedConfiguration(string document) => Assets.Register("Data/Config/AppConfig", () => document);
}
