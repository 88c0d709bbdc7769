using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class FileSystemLogTests : IDisposable
{
    public FileSystemLogTests() => World.Start();

    static string[] LoggedLines => File.ReadAllLines(FileSystemLog.Path);

    /// <summary>Closes and deletes the log file.</summary>
    public void Dispose() => World.End();

    [Fact]
    public void Lines_are_written_immediately()
    {
        FileSystemLog.Instance.Initialize();

        Log.Warning("Careful");

        Assert.Matches(@"^\S+ \[WARNING\] - Careful$", Assert.Single(LoggedLines));
    }

    [Fact]
    public void Stack_trace_is_written_after_its_exception()
    {
        FileSystemLog.Instance.Initialize();

        Log.Write(new(Log.Level.Exception, "Oh", Trace: "here"));

        Assert.Equal(2, LoggedLines.Length);
        Assert.EndsWith("[EXCEPTION] - Oh", LoggedLines[0]);
        Assert.Equal("here", LoggedLines[1]);
    }

    [Fact]
    public void Closed_file_is_continued()
    {
        FileSystemLog.Instance.Initialize();
        Log.Warning("Careful");
        FileSystemLog.Instance.DisposeFileStream();

        Log.Write(new(Log.Level.Exception, "Oh", Trace: "here"));

        Assert.Equal(3, LoggedLines.Length);
        Assert.EndsWith("[WARNING] - Careful", LoggedLines[0]);
        Assert.EndsWith("[EXCEPTION] - Oh", LoggedLines[1]);
        Assert.Equal("here", LoggedLines[2]);
    }

    [Fact]
    public void Full_file_keeps_its_first_and_its_newest_lines()
    {
        FileSystemLog.Instance.Initialize();
        string longText = new('x', FileSystemLog.MaxBytes / 100);

        for (int i = 1; i <= 250; i++) Log.Info($"{longText} {i}");

        var numbers = LoggedLines.Select(static line => int.Parse(line.Split(' ')[^1])).ToList();
        Assert.Equal([1, 2, 3, 4, 5], numbers[..5]);
        Assert.Equal(Enumerable.Range(201, 50), numbers[^50..]);
        Assert.InRange(new FileInfo(FileSystemLog.Path).Length, 0, FileSystemLog.MaxBytes);
    }

    [Fact]
    public void File_is_deleted_on_exit()
    {
        FileSystemLog.Instance.Initialize();
        Log.Info("Hello");
        Assert.True(File.Exists(FileSystemLog.Path));

        World.End();
        Log.Info("Too late");

        Assert.False(File.Exists(FileSystemLog.Path));
    }

    [Fact]
    public void Line_that_is_being_logged_during_the_exit_does_not_create_the_file_again()
    {
        // This listener is called before the listener of the log file.
        Log.LineWritten += EndWorld;
        FileSystemLog.Instance.Initialize();

        Log.Info("Last words");

        Assert.False(File.Exists(FileSystemLog.Path));

        static void EndWorld(Log.Line line)
        {
            Log.LineWritten -= EndWorld;
            World.End();
        }
    }

    [Fact]
    public void Log_that_cannot_be_written_does_not_affect_the_app()
    {
        // A folder with the name of the log file prevents the app from writing the file.
        var obstacle = Directory.CreateDirectory(FileSystemLog.Path);
        try
        {
            FileSystemLog.Instance.Initialize();
            Log.Info("Nobody keeps this");
        }
        finally { obstacle.Delete(); }

        Log.Info("But this");

        Assert.EndsWith("But this", Assert.Single(LoggedLines));
    }
}
