using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Logs;

namespace Toybox.Core.Tests;

/// <summary>Tests for failed uploads of bug reports. By default, only the server is unreachable.</summary>
public sealed class FailedUploadTests
{
    readonly BugReports reports = new();

    public FailedUploadTests()
    {
        BugReports.SetRemoteConfig();
        SetAddressAndIdentifier(reports);
    }

    [Fact]
    public void Upload_requires_a_reachable_server() => Assert.Equal("Internet Error", reports.Upload());

    [Fact]
    public void Upload_requires_a_connection()
    {
        Connectivity.SimulatedConnection = ConnectionType.None;
        // The missing address is not reported, because the connection is checked first.
        reports.Service.baseUri = "";

        Assert.Equal("Internet Error", reports.Upload());
    }

    [Fact]
    public void Upload_requires_an_address()
    {
        reports.Service.baseUri = "";
        // A mobile connection is sufficient. The missing identifier is not reported, because the address is checked first.
        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        SupportIdentifierService.SetUUID("");

        Assert.Equal("Invalid URL", reports.Upload());
    }

    [Fact]
    public void Upload_requires_an_identifier()
    {
        SupportIdentifierService.SetUUID("");

        Assert.Equal("Invalid UUID", reports.Upload());
    }

    [Fact]
    public void Upload_requires_a_remote_configuration()
    {
        // Starts a new world, in which no remote configuration has arrived yet.
        var newReports = new BugReports();
        SetAddressAndIdentifier(newReports);

        Assert.Equal("Internet Error", newReports.Upload());
    }

    [Fact]
    public void Upload_fails_if_the_archive_cannot_be_written()
    {
        // A folder with the name of the archive prevents the app from writing the archive.
        var obstacle = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "file-quillmark.toybox.zip"));
        try { Assert.Equal("File Error", reports.Upload()); }
        finally { obstacle.Delete(); }
    }

    [Fact]
    public void Upload_fails_if_the_log_is_too_large()
    {
        const int MaxLogBytes = 2 << 20;
        FileSystemLog.Instance.DisposeFileStream();
        File.WriteAllBytes(FileSystemLog.Path, new byte[MaxLogBytes + 1]);

        Assert.Equal("File Size too big", reports.Upload());
    }

    static void SetAddressAndIdentifier(BugReports reports)
    {
        reports.Service.baseUri = "127.0.0.1:1";
        SupportIdentifierService.SetUUID("me");
    }
}
