namespace Quillmark.Announcements;

/// <summary>The announcements for this version of the app, sorted by descending priority.</summary>
public interface IAnnouncementCollection
{
    /// <summary>Announcements that are new since the last download.</summary>
    IReadOnlyList<IAnnouncement> NewAnnouncements { get; }

    IReadOnlyList<IAnnouncement> OldAnnouncements { get; }
}
