using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class FileSystemLogTests
{
    public FileSystemLogTests() => World.Start();

    static string[] Written => File.ReadAllLines(FileSystemLog.Path);

    [Fact]
    public void Every_line_is_on_disk_at_once_until_the_app_quits()
    {
        FileSystemLog.Instance.Initialize();
        Log.Warning("Careful");
        Assert.Matches(@"^\S+ \[WARNING\] - Careful$", Written.Single());
        FileSystemLog.Instance.DisposeFileStream();
        Log.Write(new(Log.Level.Exception, "Oh", "here"));
        Assert.Equal(3, Written.Length);
        Assert.EndsWith("[EXCEPTION] - Oh", Written[1]);
        Assert.Equal("here", Written[2]);

        World.End();
        Log.Info("Too late");
        Assert.False(File.Exists(FileSystemLog.Path));
    }

    [Fact]
    public void Play_goes_on_when_the_file_cannot_be_written()
    {
        Directory.CreateDirectory(FileSystemLog.Path);
        try
        {
            FileSystemLog.Instance.Initialize();
            Log.Info("Nobody keeps this");
        }
        finally { Directory.Delete(FileSystemLog.Path); }
        Log.Info("But this");
        Assert.EndsWith("But this", Written.Single());
        World.End();
    }
}
