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
        Package("<Configuration/>");
    }

    void AddLine(Log.Line line) => lines.Add(line.Text);

    static void Package(string document) => Assets.Register("Data/Config/AppConfig", () => document);

    static IDataStore Read(string document) => ConfigurationSerializer.Deserialize(new MemoryStream(Encoding.UTF8.GetBytes(document)));

    [Fact]
    public void The_packaged_document_answers_and_is_told_about()
    {
        Package("""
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
        string nl = Environment.NewLine;
        Assert.All(lines, about => Assert.EndsWith($" --- App Configuration --- {nl}App.Version: 2{nl}App.Deployment: {nl}{nl}", about));
    }

    [Fact]
    public void A_damaged_document_fails_whoever_initialises()
    {
        Package("<Configuration><Meta Key='a'");
        Assert.Throws<XmlException>(() => ConfigurationService.Instance.Initialize());
        Assert.Throws<XmlException>(() => Read("<Configuration><Meta Key='a' Value='1'/><Other/></Configuration>"));
        const string definition = "<!DOCTYPE Configuration [<!ENTITY e 'x'>]>";
        Assert.Throws<XmlException>(() => Read($"{definition}<Configuration><Meta Key='a' Value='&e;'/></Configuration>"));
        Assert.Empty(Read("<Other><Meta Key='a' Value='1'/></Other>").Items);
        var first = Read("<Configuration><Meta Key='a' Value='1'></Meta><Meta Key='b' Value='2'/></Configuration>");
        Assert.Equal([new("a", "1")], first.Items);
    }

    [Fact]
    public void What_is_written_reads_the_same()
    {
        var store = new DataStore { ["b"] = "<&\">", ["a"] = "", ["c"] = "żółw" };
        string path = Path.Combine(Files.DataFolder, "written.xml");
        ConfigurationSerializer.Serialize(store, path);
        Assert.Equal(store.Items, ConfigurationSerializer.Deserialize(File.OpenRead(path)).Items);
        Assert.Contains("\n  <Meta Key=\"b\"", File.ReadAllText(path));
    }

    [Fact]
    public void Elements_hold_text_or_nothing()
    {
        var text = new StringBuilder();
        using (var writer = XmlWriter.Create(text, XmlExtensions.WriterSettings))
            writer.WriteElement("Item", () => writer.WriteElement("Name", "Duck"), new XmlExtensions.Attribute("Key", "1"));
        string more = text.ToString().Replace("</Item>", "<Empty/></Item>");
        using var reader = XmlReader.Create(new StringReader(more), XmlExtensions.ReaderSettings);
        Assert.True(reader.IsStartElement("Item"));
        Assert.Equal("1", reader.GetAttribute("Key"));
        reader.ReadStartElement();
        Assert.Equal("Duck", reader.ReadElement("Name"));
        Assert.Equal("", reader.ReadElement("Empty"));
        Assert.Equal(XmlNodeType.EndElement, reader.NodeType);
    }
}
