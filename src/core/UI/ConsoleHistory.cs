namespace Quillmark.UI;

/// <summary>Scrollback buffer of the debug console, as rich text. Thread-safe.</summary>
/// <param name="capacity">Maximum number of entries. Once it is reached, each new entry removes the oldest one.</param>
sealed class ConsoleHistory(int capacity)
{
    readonly Queue<string> entries = new();
    bool hasNewEntries;

    /// <summary>Adds a log line, coloured by its level. An exception is followed by its stack trace.</summary>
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
        // The empty entry triggers an update of the console's text.
        Add("");
    }

    /// <summary>Returns the text of all entries, or null if nothing has been added since the last call.</summary>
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
