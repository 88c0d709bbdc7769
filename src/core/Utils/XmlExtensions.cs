using System.Text;
using System.Xml;
using Quillmark.Collections;

namespace Quillmark.Utils;

/// <summary>Helper methods for reading and writing the app's XML files.</summary>
public static class XmlExtensions
{
    /// <summary>Name and value of an XML attribute.</summary>
    public readonly record struct Attribute(string Key, string Value);

    public static XmlWriterSettings WriterSettings => new() { Indent = true, NewLineChars = "\n" };

    /// <summary>Settings for XML readers. DTDs are prohibited, to prevent external entity (XXE) and entity expansion attacks.</summary>
    public static XmlReaderSettings ReaderSettings =>
        new() { IgnoreComments = true, IgnoreWhitespace = true, DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    /// <summary>Opens an XML document packaged with the app. Returns null if the asset does not exist.</summary>
    public static MemoryStream? Open(string path) =>
        Assets.Has<string>(path) && Assets.Get<string>(path) is { } text ? new(Encoding.UTF8.GetBytes(text)) : null;

    /// <summary>Writes an XML file atomically: if an error occurs, the existing file remains unchanged.</summary>
    public static void Save(string path, Action<XmlWriter> write)
    {
        var buffer = new MemoryStream();
        using (var writer = XmlWriter.Create(buffer, WriterSettings)) write(writer);
        Files.WriteAtomic(path, buffer.ToArray());
    }

    /// <summary>Writes an XML element with attributes and content.</summary>
    /// <param name="callback">Writes the content of the element. Null leaves it empty.</param>
    public static void WriteElement(this XmlWriter writer, string name, Action? callback = null, params ReadOnlySpan<Attribute> attributes)
    {
        writer.WriteStartElement(name);
        foreach (var (key, value) in attributes) writer.WriteAttributeString(key, value);
        callback?.Invoke();
        writer.WriteEndElement();
    }

    public static void WriteElement(this XmlWriter writer, string name, string value) => writer.WriteElementString(name, value);

    /// <summary>Writes a data store as XML, with one element per key-value pair. Read it with <see cref="ReadMeta"/>.</summary>
    public static IDataStore WriteMeta(this XmlWriter writer, IDataStore store)
    {
        foreach (var (key, value) in store.Items) writer.WriteElement("Meta", callback: null, new("Key", key), new("Value", value));
        return store;
    }

    /// <summary>
    /// Reads an XML element whose content is read by a callback. Does nothing if the next element has another name or is empty.
    /// </summary>
    public static void ReadContent(this XmlReader reader, string name, Action readContent)
    {
        if (!reader.IsStartElement(name) || reader.IsEmptyElement) return;
        reader.ReadStartElement();
        readContent();
        reader.ReadEndElement();
    }

    /// <summary>Reads key-value pairs written by <see cref="WriteMeta"/> into a data store, up to the first other XML node.</summary>
    public static IDataStore ReadMeta(this XmlReader reader, IDataStore store)
    {
        while (reader.IsStartElement("Meta"))
        {
            if (reader.GetAttribute("Key") is { } key) store[key] = reader.GetAttribute("Value") ?? "";
            reader.Read();
        }
        return store;
    }

    /// <summary>Reads the next XML element and returns its text.</summary>
    /// <exception cref="XmlException">The element has another name, or contains more than text.</exception>
    public static string ReadElement(this XmlReader reader, string name)
    {
        if (reader.IsEmptyElement)
        {
            reader.Skip();
            return "";
        }
        reader.ReadStartElement(name);
        string text = reader.ReadContentAsString();
        reader.ReadEndElement();
        return text;
    }
}
