using Quillmark.Core;

namespace Quillmark.Logs;

/// <summary>Writes all log lines to a file that parents can attach to a bug report. The file is deleted when the app quits.</summary>
public sealed class FileSystemLog : Singleton<FileSystemLog>
{
    /// <summary>
    /// Size at which the older half of the log is deleted, in bytes. Otherwise, an error that is repeated in each frame could fill the
    /// disk, and the log would be too large to upload.
    /// </summary>
    internal const int MaxBytes = 1 << 20;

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
            if (new FileInfo(Path) is { Exists: true, Length: >= MaxBytes }) DeleteOlderHalf();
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

    static void DeleteOlderHalf()
    {
        byte[] newerHalf = new byte[MaxBytes / 2];
        using (var file = File.OpenRead(Path))
        {
            file.Seek(-newerHalf.Length, SeekOrigin.End);
            file.ReadExactly(newerHalf);
        }
        int startOfLine = Array.IndexOf(newerHalf, (byte)'\n') + 1;
        File.Delete(Path);
        File.WriteAllBytes(Path, newerHalf.AsSpan(startOfLine));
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
