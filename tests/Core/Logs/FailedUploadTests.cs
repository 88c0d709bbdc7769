using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class FailedUploadTests
{
    const string UnreachableServer = "127.0.0.1:1";

    readonly BugReports reports = new();

    [Fact]
    public void Upload_requires_a_connection_an_address_an_identifier_and_a_server()
    {
        BugReports.SetRemoteConfig();
        Connectivity.SimulatedConnection = ConnectionType.None;
        Assert.Equal("Internet Error", reports.Upload());

        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        Assert.Equal("Invalid URL", reports.Upload());

        reports.Service.baseUri = UnreachableServer;
        Assert.Equal("Invalid UUID", reports.Upload());

        SupportIdentifierService.SetUUID("me");
        Assert.Equal("Internet Error", reports.Upload());
    }

    [Fact]
    public void Upload_fails_without_a_remote_configuration()
    {
        SetAddressAndIdentifier();

        Assert.Equal("Internet Error", reports.Upload());
    }

    [Fact]
    public void Upload_fails_if_the_archive_cannot_be_written()
    {
        BugReports.SetRemoteConfig();
        SetAddressAndIdentifier();
        // A folder with the name of the archive prevents that the archive is written.
        var folder = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "file-quillmark.toybox.zip"));

        Assert.Equal("File Error", reports.Upload());

        folder.Delete();
    }

    [Fact]
    public void Upload_fails_if_the_log_is_too_large()
    {
        const int MaxLogBytes = 2 << 20;
        BugReports.SetRemoteConfig();
        SetAddressAndIdentifier();
        FileSystemLog.Instance.DisposeFileStream();
        File.WriteAllBytes(FileSystemLog.Path, new byte[MaxLogBytes + 1]);

        Assert.Equal("File Size too big", reports.Upload());
    }

    void SetAddressAndIdentifier()
    {
        reports.Service.baseUri = UnreachableServer;
        SupportIdentifierService.SetUUID("me");
    }
}
