namespace Quillmark.Announcements;

/// <summary>Extension methods for the announcement service.</summary>
public static class AnnouncementServiceExtensions
{
    /// <summary>Coroutine that downloads the announcements and passes them on. Nothing is passed on if there is no valid feed.</summary>
    public static IEnumerator<Wait> LoadAnnouncements(this IAnnoucementService service, Action<IAnnouncementCollection> whenLoaded)
    {
        var feed = service.GetAnnouncements();
        if (feed.Current is null) yield return Wait.While(feed.MoveNext);
        if (feed.Current is { } announcements) whenLoaded(announcements);
    }
}
