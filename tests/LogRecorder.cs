/// <summary>Records all log entries until the end of the test, when the log is reset.</summary>
sealed class LogRecorder
{
    readonly List<Log.Line> entries = [];

    public LogRecorder() => Log.LineWritten += Add;

    public Log.Line[] Entries
    {
        get { lock (entries) return [.. entries]; }
    }

    /// <summary>Texts of all log entries.</summary>
    public List<string> Lines => GetLines(Log.Level.Info);

    /// <summary>Texts of all warnings, errors and exceptions.</summary>
    public List<string> Warnings => GetLines(Log.Level.Warning);

    /// <summary>Texts of all errors and exceptions.</summary>
    public List<string> Errors => GetLines(Log.Level.Error);

    List<string> GetLines(Log.Level minLevel) => [.. Entries.Where(entry => entry.Level >= minLevel).Select(static entry => entry.Text)];

    void Add(Log.Line entry)
    {
        lock (entries) entries.Add(entry);
    }
}
