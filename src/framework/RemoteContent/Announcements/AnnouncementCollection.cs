namespace Quillmark.Announcements;

/// <summary>The announcements of a feed, separated into new and old ones.</summary>
public sealed record AnnouncementCollection(IReadOnlyList<IAnnouncement> NewAnnouncements, IReadOnlyList<IAnnouncement> OldAnnouncements)
    : IAnnouncementCollection;
