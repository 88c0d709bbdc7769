namespace Quillmark.Announcements;

/// <summary>What the feed holds for this version of the app, by falling priority.</summary>
public interface IAnnouncementCollection
{
    /// <summary>Never fetched before on this device.</summary>
    IReadOnlyList<IAnnouncement> NewAnnouncements { get; }

    IReadOnlyList<IAnnouncement> OldAnnouncements { get; }
}
