using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Downloads the announcement feed, and separates new announcements from old ones.</summary>
public sealed class AnnouncementsService(
    IRemoteContentEndpoint announcementsEndpoint, IGuidCollection guidCollection, IAnnouncementFilter filter, ILogger logger)
    : IAnnoucementService
{
    public IEnumerator<IAnnouncementCollection?> GetAnnouncements() =>
        announcementsEndpoint.Get().Select<RemoteContent, IAnnouncementCollection>(Read);

    IAnnouncementCollection? Read(RemoteContent? feed)
    {
        if (feed?.Content is not { Length: > 0 } text) return null;
        try
        {
            var announcements = AnnouncementParser.Parse(text, filter.IsMatch);
            return announcements.Count == 0 ? new([], []) : SeparateAndMarkAsSeen(announcements);
        }
        catch (Exception error) when (AnnouncementParser.IsFormatError(error) || error is IOException or UnauthorizedAccessException)
        {
            logger.LogError($"The feed cannot be read: {error.Message}");
            return null;
        }
    }

    // Separates new announcements from old ones, and marks all as seen, even if they are never displayed.
    AnnouncementCollection SeparateAndMarkAsSeen(List<Announcement> announcements)
    {
        var unseenIds = guidCollection.GetNewGuidsSet(announcements.Select(static announcement => announcement.Id));
        unseenIds.Save();
        var sortedAnnouncements = announcements.OrderByDescending(static announcement => announcement.Priority);
        var groups = sortedAnnouncements.ToLookup(announcement => unseenIds.Contains(announcement.Id));
        return new(NewAnnouncements: [.. groups[true]], OldAnnouncements: [.. groups[false]]);
    }

    public sealed record Headline(string Text, string Color) : IHeadline;
}
