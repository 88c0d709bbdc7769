using System.Text;
using System.Xml;
using Quillmark.Collections;
using Quillmark.Configuration.Local;

namespace Toybox.Core.Tests;

public sealed class ConfigurationSerializerTests
{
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
    public void Reading_stops_at_the_first_unknown_node()
    {
        Assert.Empty(Read("<Other><Meta Key='a' Value='1'/></Other>").Items);

        var configuration = Read("<Configuration><Meta Key='a' Value='1'></Meta><Meta Key='b' Value='2'/></Configuration>");
        Assert.Equal([new("a", "1")], configuration.Items);
    }

    [Theory]
    [InlineData("<Configuration><Meta Key='a' Value='1'/><Other/></Configuration>")]
    [InlineData("<!DOCTYPE Configuration [<!ENTITY e 'x'>]><Configuration><Meta Key='a' Value='&e;'/></Configuration>")]
    public void Documents_with_other_elements_or_entities_are_rejected(string document) =>
        Assert.Throws<XmlException>(() => Read(document));

    static IDataStore Read(string document) => ConfigurationSerializer.Deserialize(new MemoryStream(Encoding.UTF8.GetBytes(document)));
}
