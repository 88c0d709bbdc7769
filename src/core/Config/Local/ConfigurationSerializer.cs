using System.Xml;
using Quillmark.Collections;
using Quillmark.Utils;

namespace Quillmark.Configuration.Local;

/// <summary>Reads and writes the app's configuration as XML.</summary>
public static class ConfigurationSerializer
{
    /// <summary>Asset path from which the app loads its configuration.</summary>
    public const string DefaultReadPath = "Data/Config/AppConfig";

    /// <summary>Project path to which tools write the app's configuration.</summary>
    public const string DefaultWritePath = "Assets/Resources/Data/Config/AppConfig.xml";

    /// <summary>Loads a configuration packaged with the app. Returns an empty store if the asset does not exist.</summary>
    /// <exception cref="XmlException">The document is not valid XML.</exception>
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
