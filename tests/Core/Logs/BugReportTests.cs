using System.IO.Compression;
using Quillmark.Configuration.Remote;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Logs;
using R3;

namespace Toybox.Core.Tests;

public sealed class BugReportTests
{
    readonly FileSystemService service;

    public BugReportTests()
    {
        World.Start();
        Connectivity.Override = ConnectionType.Local;
        FileSystemLog.Instance.Initialize();
        service = FileSystemService.Instance;
        service.Scheme = "http";
    }

    static void Allow(bool? isLogEnabled = null)
    {
        var config = new FakeRemoteConfig();
        if (isLogEnabled is { } flag) config.Values["Common.Support.FileSystemLog.Enabled"] = flag;
        ServiceContainer.AddService<IRemoteConfig>(config);
        World.Step();
        config.RaiseUpdated();
    }

    /// <summary>What the receiver has heard in the end.</summary>
    string Upload()
    {
        var heard = new List<string>();
        service.UploadBugReport().Subscribe(sent => heard.Add($"{sent}"), end => heard.Add(end.IsSuccess ? "done" : end.Exception.Message));
        for (int i = 0; i < 5000 && heard.Count == 0; i++)
        {
            World.Step();
            Thread.Sleep(1);
        }
        return string.Join(", ", heard);
    }

    [Fact]
    public void The_log_arrives_packed_under_an_identifier_that_cannot_change_the_address()
    {
        string asked = "", body = "";
        byte[] sent = [];
        using var server = new LocalServer(async (request, _) =>
        {
            asked = $"{request.HttpMethod} {request.RawUrl}";
            var all = new MemoryStream();
            await request.InputStream.CopyToAsync(all);
            sent = all.ToArray();
            body = System.Text.Encoding.Latin1.GetString(sent);
        });
        Allow();
        SupportIdentifierService.SetUUID("a/../b?c");
        service.baseUri = new Uri(server.Url).Authority;
        Log.Info("What has happened");
        Assert.Equal("True, done", Upload());
        Assert.Equal("POST /filesys/a%2F..%2Fb%3Fc&PROD", asked);
        Assert.Contains("name=file; filename=file-quillmark.toybox.zip", body);
        Assert.Contains("Content-Type: application/zip", body);

        int start = body.IndexOf("\r\n\r\n") + 4;
        using var log = new StreamReader(new GZipStream(new MemoryStream(sent[start..]), CompressionMode.Decompress));
        Assert.Contains("What has happened", log.ReadToEnd());
        Log.Info("Later");
        string all = File.ReadAllText(FileSystemLog.Path);
        Assert.True(all.IndexOf("What has happened") < all.IndexOf("Later"));
        Assert.Empty(Directory.GetFiles(Files.DataFolder, "*.zip"));
    }

    [Fact]
    public void Whoever_reports_hears_what_stands_in_the_way()
    {
        Allow();
        Connectivity.Override = ConnectionType.None;
        Assert.Equal("Internet Error", Upload());
        Connectivity.Override = ConnectionType.Mobile;
        Assert.Equal("Invalid URL", Upload());
        service.baseUri = "127.0.0.1:1";
        Assert.Equal("Invalid UUID", Upload());
        SupportIdentifierService.SetUUID("me");
        Assert.Equal("Internet Error", Upload());

        // The place of the archive is taken.
        var taken = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "file-quillmark.toybox.zip"));
        Assert.Equal("File Error", Upload());
        taken.Delete();

        FileSystemLog.Instance.DisposeFileStream();
        File.WriteAllBytes(FileSystemLog.Path, new byte[2_097_153]);
        Assert.Equal("File Size too big", Upload());
    }

    [Fact]
    public void A_report_does_not_wait_for_ever_for_the_remote_configuration()
    {
        service.baseUri = "127.0.0.1:1";
        SupportIdentifierService.SetUUID("me");
        Assert.Equal("Internet Error", Upload());
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void The_remote_configuration_decides_whether_reports_are_offered(bool? said, bool isOffered)
    {
        IFileSystemService offered = service;
        Assert.False(offered.IsEnabled);
        Allow(said);
        Assert.Equal(isOffered, offered.IsEnabled);
    }

    [Theory]
    [InlineData(512, "512B")]
    [InlineData(1536, "1KB")]
    [InlineData(1048576, "1MB")]
    public void Sizes_are_told_in_whole_units(long bytes, string text) => Assert.Equal(text, FileSystemService.FormatSize(bytes));
}
