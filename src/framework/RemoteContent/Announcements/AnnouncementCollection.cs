namespace Quillmark.Announcements;

/// <summary>The announcements in a feed, divided into new and old ones.</summary>
public sealed record AnnouncementCollection(IReadOnlyList<IAnnouncement> NewAnnouncements, IReadOnlyList<IAnnouncement> OldAnnouncements)
    : IAnnouncementCollection;
