using Quillmark.Core;

namespace Quillmark.Logs;

/// <summary>Writes each log line to a file that goes when the app ends, so that parents can send it with a report.</summary>
public sealed class FileSystemLog : Singleton<FileSystemLog>
{
    readonly Lock gate = new();
    StreamWriter? streamWriter;

    public static string Path => Files.Folder + "/Log.txt";

    public void CreateFileStream()
    {
        lock (gate) streamWriter ??= new(new FileStream(Path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete));
    }

    /// <summary>Closes the file. The next line opens it again and goes on at its end.</summary>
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
        Log.Written += Write;
        RunSafely(CreateFileStream);
    }

    protected override void OnQuit()
    {
        Close();
        RunSafely(static () => File.Delete(Path));
    }

    protected override void OnDestroyed()
    {
        Close();
        base.OnDestroyed();
    }

    void Close()
    {
        Log.Written -= Write;
        RunSafely(DisposeFileStream);
    }

    // Lines come from any thread.
    void Write(Log.Line line) => RunSafely(() =>
    {
        lock (gate)
        {
            CreateFileStream();
            streamWriter!.WriteLine($"{DateTime.Now:T} [{LabelFor(line.Level)}] - {line.Text}");
            if (line.Level == Log.Level.Exception) streamWriter.WriteLine(line.Trace);
            streamWriter.Flush();
        }
    });

    // A full disk must not end the call of somebody who only logs, and there is nowhere to report it.
    static void RunSafely(Action action)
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
