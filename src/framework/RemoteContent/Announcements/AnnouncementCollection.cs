namespace Quillmark.Announcements;

public sealed record AnnouncementCollection(IReadOnlyList<IAnnouncement> NewAnnouncements, IReadOnlyList<IAnnouncement> OldAnnouncements)
    : IAnnouncementCollection;
