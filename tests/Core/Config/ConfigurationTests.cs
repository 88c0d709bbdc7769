using System.Text;
using System.Xml;
using Quillmark.Collections;
using Quillmark.Configuration.Local;
using Quillmark.UI;
using Quillmark.Utils;

namespace Toybox.Core.Tests;

public sealed class ConfigurationTests : IDisposable
{
    readonly List<string> lines = [];

    public ConfigurationTests()
    {
        World.Start();
        Log.LineWritten += AddLine;
    }

    public void Dispose()
    {
        Log.LineWritten -= AddLine;
        SetPackagedConfiguration("<Configuration/>");
    }

    void AddLine(Log.Line line) => lines.Add(line.Text);

    static void SetPackagedConfiguration(string document) => Assets.Register("Data/Config/AppConfig", () => document);

    static IDataStore Read(string document) => ConfigurationSerializer.Deserialize(new MemoryStream(Encoding.UTF8.GetBytes(document)));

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
        var configuration = ConfigurationService.Instance;
        Assert.Equal("2", configuration.Version);
        Assert.Equal("staging", configuration.DeploymentTarget);
        Assert.Equal("", configuration.AppStore);

        ConsoleView.ExecuteCommand("about", []);
        Assert.Equal(2, lines.Count);

        string newLine = Environment.NewLine;
        string expected = $" --- App Configuration --- {newLine}App.Version: 2{newLine}App.Deployment: {newLine}{newLine}";
        Assert.All(lines, line => Assert.EndsWith(expected, line));
    }

    [Fact]
    public void Damaged_packaged_configuration_throws()
    {
        SetPackagedConfiguration("<Configuration><Meta Key='a'");
        Assert.Throws<XmlException>(() => ConfigurationService.Instance.Initialize());
    }

    [Theory]
    [InlineData("<Configuration><Meta Key='a' Value='1'/><Other/></Configuration>")]
    [InlineData("<!DOCTYPE Configuration [<!ENTITY e 'x'>]><Configuration><Meta Key='a' Value='&e;'/></Configuration>")]
    public void Documents_with_other_elements_or_entities_are_rejected(string document) =>
        Assert.Throws<XmlException>(() => Read(document));

    [Fact]
    public void Reading_stops_at_the_first_unknown_node()
    {
        Assert.Empty(Read("<Other><Meta Key='a' Value='1'/></Other>").Items);

        var configuration = Read("<Configuration><Meta Key='a' Value='1'></Meta><Meta Key='b' Value='2'/></Configuration>");
        Assert.Equal([new("a", "1")], configuration.Items);
    }

    [Fact]
    public void Serialised_configuration_can_be_read()
    {
        var store = new DataStore { ["b"] = "<&\">", ["a"] = "", ["c"] = "żółw" };
        string path = Path.Combine(Files.DataFolder, "written.xml");
        ConfigurationSerializer.Serialize(store, path);

        Assert.Equal(store.Items, ConfigurationSerializer.Deserialize(File.OpenRead(path)).Items);
        Assert.Contains("\n  <Meta Key=\"b\"", File.ReadAllText(path));
    }

    [Fact]
    public void Xml_extensions_write_and_read_elements()
    {
        var xml = new StringBuilder();
        using (var writer = XmlWriter.Create(xml, XmlExtensions.WriterSettings))
            writer.WriteElement("Item", () => writer.WriteElement("Name", "Duck"), new XmlExtensions.Attribute("Key", "1"));
        string withEmptyElement = xml.ToString().Replace("</Item>", "<Empty/></Item>");

        using var reader = XmlReader.Create(new StringReader(withEmptyElement), XmlExtensions.ReaderSettings);
        Assert.True(reader.IsStartElement("Item"));
        Assert.Equal("1", reader.GetAttribute("Key"));

        reader.ReadStartElement();
        Assert.Equal("Duck", reader.ReadElement("Name"));
        Assert.Equal("", reader.ReadElement("Empty"));
        Assert.Equal(XmlNodeType.EndElement, reader.NodeType);
    }
}
