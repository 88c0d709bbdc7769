using Quillmark.Announcements;
using Quillmark.Announcements.Serialization;

namespace Toybox.Framework.Tests;

public sealed class VersionFilterTests
{
    [Theory]
    [InlineData("1.2.0", "", VersionOperations.LessThan, true)]
    [InlineData("1.2.0", "1.2", VersionOperations.Equals, false)]
    [InlineData("1.2.0", "1.2", VersionOperations.GreaterThan, true)]
    [InlineData("1.2", "1.2", VersionOperations.GreaterThan, false)]
    [InlineData("1.2.0", "1.2.0", VersionOperations.GreaterThanOrEquals, true)]
    [InlineData("1.2.0", "1.10.0", VersionOperations.LessThanOrEquals, true)]
    [InlineData("1.2.0", "1.2.0", VersionOperations.LessThan, false)]
    [InlineData("1.2.0", "1.2.1", VersionOperations.NotEquals, true)]
    [InlineData("1.2.0", "1.2.0", (VersionOperations)99, true)]
    [InlineData("1.2.0", "7", VersionOperations.LessThan, false)]
    [InlineData("1.2.0", "1.-2", VersionOperations.NotEquals, false)]
    public void Announcement_is_limited_to_matching_versions(string app, string filter, VersionOperations operation, bool matches) =>
        Assert.Equal(matches,
            new VersionFilter(app).IsMatch(new SerializedAnnouncement(VersionFilter: filter, VersionOp: operation)));
}
