using System.Xml;
using Quillmark.Collections;
using Quillmark.Utils;

namespace Quillmark.Configuration.Local;

/// <summary>Reads and writes the document that the configuration is packaged as.</summary>
public static class ConfigurationSerializer
{
    public const string DefaultReadPath = "Data/Config/AppConfig";

    /// <summary>Where tools put the document in a project.</summary>
    public const string DefaultWritePath = "Assets/Resources/Data/Config/AppConfig.xml";

    /// <summary>An empty store if there is no such document.</summary>
    /// <exception cref="XmlException">It is damaged.</exception>
    public static IDataStore LoadFromResources(string path) =>
        XmlExtensions.Open(path) is { } document ? Deserialize(document) : new DataStore();

    public static IDataStore Deserialize(Stream stream)
    {
        using (stream)
        using (var reader = XmlReader.Create(stream, XmlExtensions.ReaderSettings)) return Deserialize(reader);
    }

    public static IDataStore Deserialize(XmlReader reader)
    {
        var store = new DataStore();
        reader.ReadContent("Configuration", () => reader.ReadMeta(store));
        return store;
    }

    public static void Serialize(IDataStore data, string path) => XmlExtensions.Save(path, writer => Serialize(data, writer));

    public static void Serialize(IDataStore data, XmlWriter writer) => writer.WriteElement("Configuration", () => writer.WriteMeta(data));
}
