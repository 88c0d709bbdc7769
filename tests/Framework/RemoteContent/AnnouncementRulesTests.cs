using Quillmark.Announcements;
using Quillmark.Announcements.Serialization;
using Quillmark.AnnouncementsUI;

namespace Toybox.Framework.Tests;

public sealed class AnnouncementRulesTests : IDisposable
{
    readonly string path = Path.GetTempFileName();

    public void Dispose() => File.Delete(path);

    static Guid CreateId(int number) => new(number, 0, 0, new byte[8]);

    /// <summary>Stores IDs of announcements, and returns how many of them were new.</summary>
    int StoreIds(int first, int count)
    {
        var storedIds = new StreamGuidCollection(() => File.Open(path, FileMode.OpenOrCreate), 200);
        var newIds = storedIds.GetNewGuidsSet(Enumerable.Range(first, count).Select(CreateId));
        newIds.Save();
        // The second call has no further effect.
        newIds.Save();
        return newIds.Count;
    }

    /// <summary>Length of the file with the announcement IDs, and offset at which the next ID will be written, in bytes.</summary>
    (int Length, int Next) Ring
    {
        get
        {
            byte[] bytes = File.ReadAllBytes(path);
            return (bytes.Length, BitConverter.ToUInt16(bytes));
        }
    }

    [Fact]
    public void Ring_of_seen_ids_grows_to_its_full_size_and_then_replaces_the_oldest()
    {
        Assert.Equal(3, StoreIds(1, 3));
        Assert.Equal((50, 50), Ring);
        Assert.Equal(CreateId(1).ToByteArray(), File.ReadAllBytes(path)[2..18]);
        Assert.Equal(199, StoreIds(1, 202));
        Assert.Equal((3202, 34), Ring);
        Assert.Equal(0, StoreIds(3, 200));
        Assert.Equal(2, StoreIds(1, 2));
        Assert.Equal((3202, 66), Ring);

        File.Delete(path);
        Assert.Equal(250, StoreIds(1, 250));
        Assert.Equal((3202, 2), Ring);
        Assert.Equal(0, StoreIds(51, 200));
    }

    [Theory]
    [InlineData(3202, 0, 3202, 18)]
    [InlineData(3202, 7, 3202, 18)]
    [InlineData(3202, 65522, 3202, 18)]
    [InlineData(3202, 3186, 3202, 2)]
    [InlineData(25, 999, 34, 34)]
    public void Damaged_ring_is_repaired_in_whole_slots(int length, ushort header, int expectedLength, int expectedNext)
    {
        File.WriteAllBytes(path, [.. BitConverter.GetBytes(header), .. new byte[length - 2]]);
        Assert.Equal(1, StoreIds(7, 1));
        Assert.Equal((expectedLength, expectedNext), Ring);
        Assert.Equal(0, StoreIds(7, 1));
    }

    [Theory]
    [InlineData("1.2.0", "", 3, true)]
    [InlineData("1.2.0", "1.2", 0, false)]
    [InlineData("1.2.0", "1.2", 4, true)]
    [InlineData("1.2", "1.2", 4, false)]
    [InlineData("1.2.0", "1.2.0", 1, true)]
    [InlineData("1.2.0", "1.10.0", 2, true)]
    [InlineData("1.2.0", "1.2.0", 3, false)]
    [InlineData("1.2.0", "1.2.1", 5, true)]
    [InlineData("1.2.0", "1.2.0", 99, true)]
    [InlineData("1.2.0", "7", 3, false)]
    [InlineData("1.2.0", "1.-2", 5, false)]
    public void Announcement_is_limited_to_matching_versions(string app, string filter, int operation, bool matches) =>
        Assert.Equal(matches,
            new VersionFilter(app).IsMatch(new SerializedAnnouncement(VersionFilter: filter, VersionOp: (VersionOperations)operation)));

    [Fact]
    public void Side_panel_shows_the_most_important_news_or_a_random_old_one_by_weight()
    {
        static Announcement CreateAnnouncement(int id, float priority, string picture = "a.png") =>
            new(CreateId(id), new Dictionary<string, IHeadline>(), new RemoteIconSet(default),
                new RemoteIconSet(new(picture, "a")), "", priority);

        GameRandom.Seed(1);
        var collection = new AnnouncementCollection([CreateAnnouncement(1, priority: 9, picture: ""), CreateAnnouncement(2, priority: 2),
            CreateAnnouncement(3, priority: 5), CreateAnnouncement(4, priority: 5)], [CreateAnnouncement(5, priority: 99)]);
        Assert.Equal(CreateId(3), AnnouncementsSidePanel.ChooseAnnouncement(collection)!.Id);
        // An announcement without a picture is never shown.
        Assert.Null(AnnouncementsSidePanel.ChooseAnnouncement(new AnnouncementCollection([],
            [CreateAnnouncement(1, priority: 9, picture: "")])));

        var old = new AnnouncementCollection([CreateAnnouncement(1, priority: 9, picture: "")],
            [CreateAnnouncement(2, priority: 1), CreateAnnouncement(3, priority: 3)]);
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => AnnouncementsSidePanel.ChooseAnnouncement(old)!.Id == CreateId(3)), 700, 800);
    }
}
