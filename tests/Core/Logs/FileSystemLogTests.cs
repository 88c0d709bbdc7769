using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class FileSystemLogTests
{
    public FileSystemLogTests() => World.Start();

    static string[] LoggedLines => File.ReadAllLines(FileSystemLog.Path);

    [Fact]
    public void Lines_are_written_immediately()
    {
        FileSystemLog.Instance.Initialize();

        Log.Warning("Careful");

        Assert.Matches(@"^\S+ \[WARNING\] - Careful$", LoggedLines.Single());

        World.End();
    }

    [Fact]
    public void Stack_trace_is_written_after_its_exception_even_if_the_file_was_closed()
    {
        FileSystemLog.Instance.Initialize();
        Log.Warning("Careful");
        FileSystemLog.Instance.DisposeFileStream();

        Log.Write(new(Log.Level.Exception, "Oh", Trace: "here"));

        Assert.Equal(3, LoggedLines.Length);
        Assert.EndsWith("[EXCEPTION] - Oh", LoggedLines[1]);
        Assert.Equal("here", LoggedLines[2]);

        World.End();
    }

    [Fact]
    public void File_is_deleted_on_exit()
    {
        FileSystemLog.Instance.Initialize();
        Log.Info("Hello");

        World.End();
        Log.Info("Too late");

        Assert.False(File.Exists(FileSystemLog.Path));
    }

    [Fact]
    public void Line_that_is_being_logged_during_the_exit_does_not_create_the_file_again()
    {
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
        Directory.CreateDirectory(FileSystemLog.Path);
        try
        {
            FileSystemLog.Instance.Initialize();
            Log.Info("Nobody keeps this");
        }
        finally { Directory.Delete(FileSystemLog.Path); }
        Log.Info("But this");

        Assert.EndsWith("But this", LoggedLines.Single());

        World.End();
    }
}
