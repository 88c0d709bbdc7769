using System.Text;
using System.Xml;
using Quillmark.Collections;

namespace Quillmark.Utils;

/// <summary>The parts that our XML files are made of.</summary>
public static class XmlExtensions
{
    /// <summary>An attribute's name and its value.</summary>
    public readonly record struct Attribute(string Key, string Value);

    public static XmlWriterSettings WriterSettings => new() { Indent = true, NewLineChars = "\n" };

    /// <summary>Documents bring no definitions of their own: those could read other files or grow without end.</summary>
    public static XmlReaderSettings ReaderSettings =>
        new() { IgnoreComments = true, IgnoreWhitespace = true, DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    /// <summary>A packaged document, or nothing.</summary>
    public static MemoryStream? Open(string path) =>
        Assets.Has<string>(path) && Assets.Get<string>(path) is { } text ? new(Encoding.UTF8.GetBytes(text)) : null;

    /// <summary>Leaves the old file as it is if the new one cannot be written whole.</summary>
    public static void Save(string path, Action<XmlWriter> write)
    {
        var whole = new MemoryStream();
        using (var writer = XmlWriter.Create(whole, WriterSettings)) write(writer);
        Files.WriteAtomic(path, whole.ToArray());
    }

    /// <param name="callback">Writes what the element holds.</param>
    public static void WriteElement(this XmlWriter writer, string name, Action? callback = null, params ReadOnlySpan<Attribute> attributes)
    {
        writer.WriteStartElement(name);
        foreach (var (key, value) in attributes) writer.WriteAttributeString(key, value);
        callback?.Invoke();
        writer.WriteEndElement();
    }

    public static void WriteElement(this XmlWriter writer, string name, string value) => writer.WriteElementString(name, value);

    /// <summary>One element for each entry.</summary>
    public static IDataStore WriteMeta(this XmlWriter writer, IDataStore store)
    {
        foreach (var (key, value) in store.Items) writer.WriteElement("Meta", null, new("Key", key), new("Value", value));
        return store;
    }

    /// <summary>Reads what an element holds. One of another name is left alone.</summary>
    public static void ReadContent(this XmlReader reader, string name, Action callback)
    {
        if (!reader.IsStartElement(name) || reader.IsEmptyElement) return;
        reader.ReadStartElement();
        callback();
        reader.ReadEndElement();
    }

    /// <summary>Takes in entries up to the first node that is none.</summary>
    public static IDataStore ReadMeta(this XmlReader reader, IDataStore store)
    {
        while (reader.IsStartElement("Meta"))
        {
            if (reader.GetAttribute("Key") is { } key) store[key] = reader.GetAttribute("Value") ?? "";
            reader.Read();
        }
        return store;
    }

    /// <summary>The text of the element that comes next.</summary>
    /// <exception cref="XmlException">It has another name, or holds more than text.</exception>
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
