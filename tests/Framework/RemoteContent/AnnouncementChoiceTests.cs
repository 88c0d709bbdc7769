using Quillmark.Announcements;
using Quillmark.AnnouncementsUI;

namespace Toybox.Framework.Tests;

public sealed class AnnouncementChoiceTests
{
    public AnnouncementChoiceTests() => GameRandom.Seed(1);

    [Fact]
    public void First_of_the_most_important_new_announcements_is_chosen()
    {
        Announcement[] newItems =
            [CreateAnnouncement(2, priority: 2), CreateAnnouncement(3, priority: 5), CreateAnnouncement(4, priority: 5)];
        Assert.Equal(CreateId(3), ChooseId(newItems, oldItems: [CreateAnnouncement(5, priority: 99)]));
    }

    [Fact]
    public void Announcement_without_a_picture_is_never_chosen()
    {
        Announcement withoutPicture = CreateAnnouncement(1, priority: 9, picture: "");
        Announcement withPicture = CreateAnnouncement(2, priority: 2);
        Assert.Equal(withPicture.Id, ChooseId(newItems: [withoutPicture, withPicture], oldItems: []));
        Assert.Equal(withPicture.Id, ChooseId(newItems: [withoutPicture], oldItems: [withPicture]));
        Assert.Null(ChooseId(newItems: [], oldItems: [withoutPicture]));
    }

    [Fact]
    public void Old_announcements_are_chosen_at_random_in_proportion_to_their_priority()
    {
        Announcement minor = CreateAnnouncement(2, priority: 1);
        Announcement major = CreateAnnouncement(3, priority: 3);
        int majorCount = Enumerable.Range(0, 1000).Count(_ => ChooseId(newItems: [], oldItems: [minor, major]) == major.Id);
        Assert.InRange(majorCount, 700, 800);
    }

    static Guid CreateId(int number) => new(number, 0, 0, new byte[8]);

    static Announcement CreateAnnouncement(int id, float priority, string picture = "a.png") =>
        new(CreateId(id), new Dictionary<string, IHeadline>(), new RemoteIconSet(default),
            new RemoteIconSet(new(picture, "a")), "", priority);

    static Guid? ChooseId(Announcement[] newItems, Announcement[] oldItems) =>
        AnnouncementChoice.Choose(new AnnouncementCollection(newItems, oldItems))?.Id;
}
