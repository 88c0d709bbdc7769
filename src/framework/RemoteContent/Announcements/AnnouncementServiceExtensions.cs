namespace Quillmark.Announcements;

/// <summary>Extension methods for <see cref="IAnnoucementService"/>.</summary>
public static class AnnouncementServiceExtensions
{
    /// <summary>Coroutine that downloads the announcements.</summary>
    /// <param name="whenLoaded">Called with the announcements. Not called if the download fails or contains no valid feed.</param>
    public static IEnumerator<Wait> LoadAnnouncements(this IAnnoucementService service, Action<IAnnouncementCollection> whenLoaded)
    {
        var feed = service.GetAnnouncements();
        if (feed.Current is null) yield return Wait.While(feed.MoveNext);
        if (feed.Current is { } announcements) whenLoaded(announcements);
    }
}
