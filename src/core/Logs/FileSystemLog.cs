using Quillmark.Core;

namespace Quillmark.Logs;

/// <summary>Writes all log lines to a file that parents can attach to a bug report. The file is deleted when the app quits.</summary>
public sealed class FileSystemLog : Singleton<FileSystemLog>
{
    /// <summary>
    /// Size at which old lines are deleted from the log, in bytes. Otherwise, an error that is repeated in each frame could fill the disk,
    /// and the log would be too large to upload.
    /// </summary>
    internal const int MaxBytes = 1 << 20;

    // Size of the start of the log that is always kept, in bytes. It contains the version and the configuration of the app.
    const int StartBytes = 1 << 16;

    readonly Lock gate = new();
    StreamWriter? streamWriter;

    /// <summary>Whether logging has ended. Prevents a late log line from another thread from reopening the file.</summary>
    bool isClosed;

    public static string Path => Files.DataFolder + "/Log.txt";

    public void CreateFileStream()
    {
        lock (gate)
        {
            if (streamWriter is not null) return;
            if (new FileInfo(Path) is { Exists: true, Length: >= MaxBytes }) DeleteOldLines();
            streamWriter = new(new FileStream(Path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete));
        }
    }

    /// <summary>Closes the log file. The next log line reopens it and is appended.</summary>
    public void DisposeFileStream()
    {
        lock (gate)
        {
            streamWriter?.Dispose();
            streamWriter = null;
        }
    }

    protected override void OnInitialize()
    {
        Log.LineWritten += Write;
        IgnoreFileErrors(CreateFileStream);
    }

    protected override void OnQuit()
    {
        Close();
        IgnoreFileErrors(static () => File.Delete(Path));
    }

    protected override void OnDestroyed()
    {
        Close();
        base.OnDestroyed();
    }

    void Close()
    {
        Log.LineWritten -= Write;
        lock (gate) isClosed = true;
        IgnoreFileErrors(DisposeFileStream);
    }

    // Deletes the older half of the log, except for its start.
    static void DeleteOldLines()
    {
        const byte LineEnd = (byte)'\n';
        byte[] content = File.ReadAllBytes(Path);
        var start = content.AsSpan(0, StartBytes);
        var newerHalf = content.AsSpan(content.Length - MaxBytes / 2);
        start = start[..(start.LastIndexOf(LineEnd) + 1)];
        newerHalf = newerHalf[(newerHalf.IndexOf(LineEnd) + 1)..];
        File.Delete(Path);
        File.WriteAllBytes(Path, [.. start, .. newerHalf]);
    }

    // Called on any thread.
    void Write(Log.Line line) => IgnoreFileErrors(() =>
    {
        lock (gate)
        {
            if (isClosed) return;
            if (streamWriter is { BaseStream.Length: >= MaxBytes }) DisposeFileStream();
            CreateFileStream();
            streamWriter!.WriteLine($"{DateTime.Now:T} [{LabelFor(line.Level)}] - {line.Text}");
            if (line.Level == Log.Level.Exception) streamWriter.WriteLine(line.Trace);
            streamWriter.Flush();
        }
    });

    // Runs an action and ignores errors such as a full disk: logging must not fail its callers, and there is no other place to report the
    // error.
    static void IgnoreFileErrors(Action action)
    {
        try { action(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    static string LabelFor(Log.Level level) => level switch
    {
        Log.Level.Error => "ERROR",
        Log.Level.Warning => "WARNING",
        Log.Level.Exception => "EXCEPTION",
        _ => "INFO",
    };
}
