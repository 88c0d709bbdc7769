namespace Quillmark.Announcements;

/// <summary>Extension methods for <see cref="IAnnouncementServiceBuilder"/>.</summary>
public static class AnnouncementServiceExtensions
{
    /// <summary>Coroutine that downloads the announcements.</summary>
    /// <param name="onLoaded">Called with the announcements. Not called if the download fails or the feed is invalid.</param>
    public static IEnumerator<Wait> LoadAnnouncements(this IAnnouncementServiceBuilder builder, Action<IAnnouncementCollection> onLoaded)
    {
        var feed = builder.GetService().GetAnnouncements();
        if (feed.Current is null) yield return Wait.While(feed.MoveNext);
        if (feed.Current is { } announcements) onLoaded(announcements);
    }
}
