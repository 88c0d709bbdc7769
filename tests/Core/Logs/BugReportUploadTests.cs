using Quillmark.Core;
using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class BugReportUploadTests : IDisposable
{
    readonly BugReports reports = new();
    readonly BugReportServer server = new();

    public BugReportUploadTests()
    {
        BugReports.SetRemoteConfig();
        SupportIdentifierService.SetUUID("a/../b?c");
        reports.Service.baseUri = server.Authority;
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void Identifier_is_escaped_in_the_address()
    {
        Assert.Equal("True, done", reports.Upload());

        Assert.Equal("POST /filesys/a%2F..%2Fb%3Fc&PROD", server.RequestLine);
    }

    [Fact]
    public void Log_is_sent_as_a_compressed_file()
    {
        Log.Info("What has happened");

        Assert.Equal("True, done", reports.Upload());

        Assert.Contains("name=file; filename=file-quillmark.toybox.zip", server.Body);
        Assert.Contains("Content-Type: application/zip", server.Body);
        Assert.Contains("What has happened", server.ReadFile());
    }

    [Fact]
    public void Log_continues_after_an_upload_and_the_archive_is_deleted()
    {
        Log.Info("What has happened");
        Assert.Equal("True, done", reports.Upload());
        Log.Info("Later");

        string log = File.ReadAllText(FileSystemLog.Path);
        Assert.Contains("What has happened", log);
        Assert.True(log.IndexOf("What has happened") < log.IndexOf("Later"));
        Assert.Empty(Directory.GetFiles(Files.DataFolder, "*.zip"));
    }
}
