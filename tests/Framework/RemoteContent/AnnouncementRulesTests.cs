using Quillmark.Announcements;
using Quillmark.Announcements.Serialization;
using Quillmark.AnnouncementsUI;

namespace Toybox.Framework.Tests;

public sealed class AnnouncementRulesTests : IDisposable
{
    readonly string path = Path.GetTempFileName();

    public void Dispose() => File.Delete(path);

    static Guid Id(int number) => new(number, 0, 0, new byte[8]);

    int Fetch(int first, int count)
    {
        var ring = new StreamGuidCollection(() => File.Open(path, FileMode.OpenOrCreate), 200);
        var unseen = ring.GetNewGuidsSet(Enumerable.Range(first, count).Select(Id));
        unseen.Save();
        unseen.Save();
        return unseen.Count;
    }

    (int Length, int Next) Ring => File.ReadAllBytes(path) is var bytes ? (bytes.Length, BitConverter.ToUInt16(bytes)) : default;

    [Fact]
    public void The_ring_of_seen_ids_grows_to_its_size_and_then_forgets_the_oldest()
    {
        Assert.Equal(3, Fetch(1, 3));
        Assert.Equal((50, 50), Ring);
        Assert.Equal(Id(1).ToByteArray(), File.ReadAllBytes(path)[2..18]);
        Assert.Equal(199, Fetch(1, 202));
        Assert.Equal((3202, 34), Ring);
        Assert.Equal(0, Fetch(3, 200));
        Assert.Equal(2, Fetch(1, 2));
        Assert.Equal((3202, 66), Ring);

        File.Delete(path);
        Assert.Equal(250, Fetch(1, 250));
        Assert.Equal((3202, 2), Ring);
        Assert.Equal(0, Fetch(51, 200));
    }

    [Theory]
    [InlineData(3202, 0, 3202, 18)]
    [InlineData(3202, 7, 3202, 18)]
    [InlineData(3202, 65522, 3202, 18)]
    [InlineData(3202, 3186, 3202, 2)]
    [InlineData(25, 999, 34, 34)]
    public void A_damaged_ring_is_written_only_in_whole_slots(int length, ushort header, int lengthAfter, int next)
    {
        File.WriteAllBytes(path, [.. BitConverter.GetBytes(header), .. new byte[length - 2]]);
        Assert.Equal(1, Fetch(7, 1));
        Assert.Equal((lengthAfter, next), Ring);
        Assert.Equal(0, Fetch(7, 1));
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
    public void Announcements_are_meant_for_versions(string app, string filter, int operation, bool matches) =>
        Assert.Equal(matches,
            new VersionFilter(app).IsMatch(new SerializedAnnouncement(VersionFilter: filter, VersionOp: (VersionOperations)operation)));

    [Fact]
    public void The_side_panel_takes_the_first_most_important_news_or_draws_an_old_one_by_weight()
    {
        static Announcement Of(int id, float priority, string picture = "a.png") =>
            new(Id(id), new Dictionary<string, IHeadline>(), new RemoteIconSet(default),
                new RemoteIconSet(new(picture, "a")), "", priority);

        GameRandom.Seed(1);
        Assert.Equal(Id(3),
            AnnouncementsSidePanel.ChooseAnnouncement(new AnnouncementCollection([Of(1, 9, ""), Of(2, 2), Of(3, 5), Of(4, 5)],
            [Of(5, 99)]))!.Id);
        Assert.Null(AnnouncementsSidePanel.ChooseAnnouncement(new AnnouncementCollection([], [Of(1, 9, "")])));
        var old = new AnnouncementCollection([Of(1, 9, "")], [Of(2, 1), Of(3, 3)]);
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => AnnouncementsSidePanel.ChooseAnnouncement(old)!.Id == Id(3)), 700, 800);
    }
}
