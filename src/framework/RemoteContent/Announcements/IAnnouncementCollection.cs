namespace Quillmark.Announcements;

/// <summary>The announcements for this version of the app, by descending priority.</summary>
public interface IAnnouncementCollection
{
    /// <summary>Announcements that were not in any earlier download.</summary>
    IReadOnlyList<IAnnouncement> NewAnnouncements { get; }

    IReadOnlyList<IAnnouncement> OldAnnouncements { get; }
}
