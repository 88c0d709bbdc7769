using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class BugReportTests
{
    [Theory]
    [InlineData(null, true)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void Remote_configuration_can_disable_bug_reports(bool? isLogEnabled, bool isOffered)
    {
        IFileSystemService uploadService = new BugReports().Service;
        Assert.False(uploadService.IsEnabled);

        BugReports.SetRemoteConfig(isLogEnabled);
        Assert.Equal(isOffered, uploadService.IsEnabled);
    }

    [Theory]
    [InlineData(512, "512B")]
    [InlineData(1536, "1KB")]
    [InlineData(1048576, "1MB")]
    public void Sizes_are_rounded_down_to_whole_units(long bytes, string text) => Assert.Equal(text, FileSystemService.FormatSize(bytes));
}
