namespace Quillmark.Announcements;

/// <summary>The announcements for this version of the app, sorted by descending priority.</summary>
public interface IAnnouncementCollection
{
    /// <summary>Announcements that this device has downloaded for the first time.</summary>
    IReadOnlyList<IAnnouncement> NewAnnouncements { get; }

    IReadOnlyList<IAnnouncement> OldAnnouncements { get; }
}
