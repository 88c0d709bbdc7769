namespace Quillmark.Announcements;

/// <summary>The announcements for this version of the app, sorted by descending priority.</summary>
public interface IAnnouncementCollection
{
    /// <summary>Announcements that have not been downloaded on this device before.</summary>
    IReadOnlyList<IAnnouncement> NewAnnouncements { get; }

    IReadOnlyList<IAnnouncement> OldAnnouncements { get; }
}
