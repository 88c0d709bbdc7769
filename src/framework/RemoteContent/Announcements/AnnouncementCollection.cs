namespace Quillmark.Announcements;

/// <summary>Announcements of a feed, divided into new and old ones.</summary>
public sealed record AnnouncementCollection(IReadOnlyList<IAnnouncement> NewAnnouncements, IReadOnlyList<IAnnouncement> OldAnnouncements)
    : IAnnouncementCollection;
