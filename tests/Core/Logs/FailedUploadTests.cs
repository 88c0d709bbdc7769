using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class FailedUploadTests
{
    readonly BugReports reports = new();

    [Fact]
    public void Failed_upload_reports_its_reason()
    {
        BugReports.SetRemoteConfig();
        Connectivity.SimulatedConnection = ConnectionType.None;
        Assert.Equal("Internet Error", reports.Upload());

        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        Assert.Equal("Invalid URL", reports.Upload());

        reports.Service.baseUri = "127.0.0.1:1";
        Assert.Equal("Invalid UUID", reports.Upload());

        SupportIdentifierService.SetUUID("me");
        Assert.Equal("Internet Error", reports.Upload());

        // A folder with the name of the archive prevents that the archive is written.
        var folder = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "file-quillmark.toybox.zip"));
        Assert.Equal("File Error", reports.Upload());

        folder.Delete();

        FileSystemLog.Instance.DisposeFileStream();
        File.WriteAllBytes(FileSystemLog.Path, new byte[2_097_153]);
        Assert.Equal("File Size too big", reports.Upload());
    }
}
