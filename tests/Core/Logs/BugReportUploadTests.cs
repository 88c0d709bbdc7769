using System.IO.Compression;
using Quillmark.Core;
using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class BugReportUploadTests
{
    readonly BugReports reports = new();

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
        BugReports.SetRemoteConfig();
        SupportIdentifierService.SetUUID("a/../b?c");
        reports.Service.baseUri = new Uri(server.Url).Authority;
        Log.Info("What has happened");
        Assert.Equal("True, done", reports.Upload());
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
    public void Upload_works_without_a_remote_configuration()
    {
        reports.Service.baseUri = "127.0.0.1:1";
        SupportIdentifierService.SetUUID("me");
        Assert.Equal("Internet Error", reports.Upload());
    }
}
