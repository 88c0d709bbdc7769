using Quillmark.Announcements;
using Quillmark.Announcements.Serialization;

namespace Toybox.Framework.Tests;

public sealed class VersionFilterTests
{
    [Theory]
    [InlineData("1.2.0", VersionOperations.GreaterThan, "1.2")]
    [InlineData("1.2.0", VersionOperations.GreaterThanOrEquals, "1.2.0")]
    [InlineData("1.2.0", VersionOperations.LessThanOrEquals, "1.10.0")]
    [InlineData("1.2.0", VersionOperations.NotEquals, "1.2.1")]
    public void Announcement_is_shown_in_matching_versions(string app, VersionOperations operation, string version) =>
        Assert.True(IsShown(app, operation, version));

    [Theory]
    [InlineData("1.2.0", VersionOperations.Equals, "1.2")]
    [InlineData("1.2", VersionOperations.GreaterThan, "1.2")]
    [InlineData("1.2.0", VersionOperations.LessThan, "1.2.0")]
    public void Announcement_is_hidden_in_other_versions(string app, VersionOperations operation, string version) =>
        Assert.False(IsShown(app, operation, version));

    [Theory]
    [InlineData(VersionOperations.LessThan, "")]
    [InlineData((VersionOperations)99, "1.2.0")]
    public void Announcement_without_a_version_or_a_known_operation_is_shown(VersionOperations operation, string version) =>
        Assert.True(IsShown("1.2.0", operation, version));

    [Theory]
    [InlineData(VersionOperations.LessThan, "7")]
    [InlineData(VersionOperations.NotEquals, "1.-2")]
    public void Announcement_with_an_invalid_version_is_hidden(VersionOperations operation, string version) =>
        Assert.False(IsShown("1.2.0", operation, version));

    static bool IsShown(string app, VersionOperations operation, string version) =>
        new VersionFilter(app).IsMatch(new SerializedAnnouncement(VersionFilter: version, VersionOp: operation));
}
