using System.Text;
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
        Assets.Has<string>(path) && Assets.Get<string>(path) is { } text
            ? Deserialize(new MemoryStream(Encoding.UTF8.GetBytes(text))) : new DataStore();

    public static IDataStore Deserialize(Stream stream)
    {
        using (stream)
        using (var reader = XmlReader.Create(stream, XmlExtensions.ReaderSettings)) return Deserialize(reader);
    }

    public static IDataStore Deserialize(XmlReader reader)
    {
        var store = new DataStore();
        if (!reader.IsStartElement("Configuration") || reader.IsEmptyElement) return store;
        reader.ReadStartElement();
        reader.ReadMeta(store);
        reader.ReadEndElement();
        return store;
    }

    public static void Serialize(IDataStore data, string path)
    {
        var whole = new MemoryStream();
        using (var writer = XmlWriter.Create(whole, XmlExtensions.WriterSettings)) Serialize(data, writer);
        Files.Save(path, whole.ToArray());
    }

    public static void Serialize(IDataStore data, XmlWriter writer) => writer.WriteElement("Configuration", () => writer.WriteMeta(data));
}
