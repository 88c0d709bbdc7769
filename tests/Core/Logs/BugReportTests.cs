using Quillmark.Logs;

namespace Toybox.Core.Tests;

public sealed class BugReportTests
{
    [Fact]
    public void Bug_reports_are_disabled_until_the_remote_configuration_arrives()
    {
        IFileSystemService uploadService = new BugReports().Service;
        Assert.False(uploadService.IsEnabled);

        BugReports.SetRemoteConfig();
        Assert.True(uploadService.IsEnabled);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Remote_configuration_enables_or_disables_bug_reports(bool isEnabled)
    {
        IFileSystemService uploadService = new BugReports().Service;

        BugReports.SetRemoteConfig(isEnabled);

        Assert.Equal(isEnabled, uploadService.IsEnabled);
    }

    [Theory]
    [InlineData(512, "512B")]
    [InlineData(1536, "1KB")]
    [InlineData(1048576, "1MB")]
    public void Sizes_are_rounded_down_to_whole_units(long bytes, string text) => Assert.Equal(text, FileSystemService.FormatSize(bytes));
}
