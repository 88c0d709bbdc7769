namespace Quillmark.UI;

/// <summary>The latest entries of the debug console, as rich text. Entries can be added on any thread.</summary>
/// <param name="capacity">Maximum number of entries. When the list is full, the oldest entry is removed.</param>
sealed class ConsoleHistory(int capacity)
{
    readonly Queue<string> entries = new();
    bool hasNewEntries;

    /// <summary>Adds a log line in the colour of its level. An exception is followed by its stack trace.</summary>
    public void Add(Log.Line line)
    {
        Add(Colourise(line.Text, line.Level));
        if (line.Level == Log.Level.Exception) Add(Colourise(line.Trace, line.Level));
    }

    public void Add(string text)
    {
        lock (entries)
        {
            entries.Enqueue(text);
            if (entries.Count > capacity) entries.Dequeue();
            hasNewEntries = true;
        }
    }

    public void Clear()
    {
        lock (entries) entries.Clear();
        // The empty entry makes the console update its text.
        Add("");
    }

    /// <summary>Returns all entries as one text, or null if there are no new entries since the last call.</summary>
    public string? TakeNewText()
    {
        lock (entries)
        {
            if (!hasNewEntries) return null;
            hasNewEntries = false;
            return string.Join('\n', entries);
        }
    }

    static string Colourise(string? text, Log.Level level) => level switch
    {
        Log.Level.Warning => $"<color=#FFC>{text}</color>",
        Log.Level.Error or Log.Level.Exception => $"<color=#FBB>{text}</color>",
        _ => text ?? "",
    };
}
