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
        Connectivity.SimulatedConnection = ConnectionType.Local;
        FileSystemLog.Instance.Initialize();
        service = FileSystemService.Instance;
        service.Scheme = "http";
    }

    /// <summary>Registers a remote configuration and notifies its listeners.</summary>
    /// <param name="isLogEnabled">Value of the setting that enables bug reports. Null if the setting is missing.</param>
    static void SetRemoteConfig(bool? isLogEnabled = null)
    {
        var config = new FakeRemoteConfig();
        if (isLogEnabled is { } flag) config.Values["Common.Support.FileSystemLog.Enabled"] = flag;
        ServiceContainer.AddService<IRemoteConfig>(config);
        World.Step();
        config.RaiseUpdated();
    }

    /// <summary>
    /// Uploads a bug report. Returns the values that the upload's observable emits, followed by "done" or the error message.
    /// </summary>
    string Upload()
    {
        var results = new List<string>();
        service.UploadBugReport().Subscribe(
            isSent => results.Add($"{isSent}"),
            end => results.Add(end.IsSuccess ? "done" : end.Exception.Message));
        for (int i = 0; i < 5000 && results.Count == 0; i++)
        {
            World.Step();
            Thread.Sleep(1);
        }
        return string.Join(", ", results);
    }

    [Fact]
    public void Compressed_log_is_sent_and_the_identifier_is_escaped_in_the_address()
    {
        string receivedRequest = "";
        byte[] receivedBytes = [];
        using var server = new LocalServer(async (request, _) =>
        {
            receivedRequest = $"{request.HttpMethod} {request.RawUrl}";
            var stream = new MemoryStream();
            await request.InputStream.CopyToAsync(stream);
            receivedBytes = stream.ToArray();
        });
        SetRemoteConfig();
        SupportIdentifierService.SetUUID("a/../b?c");
        service.baseUri = new Uri(server.Url).Authority;
        Log.Info("What has happened");
        Assert.Equal("True, done", Upload());
        Assert.Equal("POST /filesys/a%2F..%2Fb%3Fc&PROD", receivedRequest);

        string body = System.Text.Encoding.Latin1.GetString(receivedBytes);
        Assert.Contains("name=file; filename=file-quillmark.toybox.zip", body);
        Assert.Contains("Content-Type: application/zip", body);

        int start = body.IndexOf("\r\n\r\n") + 4;
        using var log = new StreamReader(new GZipStream(new MemoryStream(receivedBytes[start..]), CompressionMode.Decompress));
        Assert.Contains("What has happened", log.ReadToEnd());

        Log.Info("Later");
        string completeLog = File.ReadAllText(FileSystemLog.Path);
        Assert.True(completeLog.IndexOf("What has happened") < completeLog.IndexOf("Later"));
        Assert.Empty(Directory.GetFiles(Files.DataFolder, "*.zip"));
    }

    [Fact]
    public void Failed_upload_reports_its_reason()
    {
        SetRemoteConfig();
        Connectivity.SimulatedConnection = ConnectionType.None;
        Assert.Equal("Internet Error", Upload());

        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        Assert.Equal("Invalid URL", Upload());

        service.baseUri = "127.0.0.1:1";
        Assert.Equal("Invalid UUID", Upload());

        SupportIdentifierService.SetUUID("me");
        Assert.Equal("Internet Error", Upload());

        // A folder with the name of the archive prevents that the archive is written.
        var folder = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "file-quillmark.toybox.zip"));
        Assert.Equal("File Error", Upload());

        folder.Delete();

        FileSystemLog.Instance.DisposeFileStream();
        File.WriteAllBytes(FileSystemLog.Path, new byte[2_097_153]);
        Assert.Equal("File Size too big", Upload());
    }

    [Fact]
    public void Upload_works_without_a_remote_configuration()
    {
        service.baseUri = "127.0.0.1:1";
        SupportIdentifierService.SetUUID("me");
        Assert.Equal("Internet Error", Upload());
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void Remote_configuration_can_disable_bug_reports(bool? isLogEnabled, bool isOffered)
    {
        IFileSystemService uploadService = service;
        Assert.False(uploadService.IsEnabled);

        SetRemoteConfig(isLogEnabled);
        Assert.Equal(isOffered, uploadService.IsEnabled);
    }

    [Theory]
    [InlineData(512, "512B")]
    [InlineData(1536, "1KB")]
    [InlineData(1048576, "1MB")]
    public void Sizes_are_rounded_down_to_whole_units(long bytes, string text) => Assert.Equal(text, FileSystemService.FormatSize(bytes));
}
