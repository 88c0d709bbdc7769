using System.Text;
using System.Xml;
using Quillmark.Utils;

namespace Toybox.Core.Tests;

public sealed class XmlExtensionTests
{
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
