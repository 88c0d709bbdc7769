using System.Text.Json;
using Quillmark.Announcements.Serialization;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Downloads and parses the announcement feed, and separates new announcements from old ones.</summary>
public sealed class AnnouncementsService(
    IRemoteContentEndpoint announcementsEndpoint, IGuidCollection guidCollection, IAnnouncementFilter filter, ILogger logger)
    : IAnnoucementService
{
    public IEnumerator<IAnnouncementCollection?> GetAnnouncements() =>
        announcementsEndpoint.Get().Select<RemoteContent, IAnnouncementCollection>(Read);

    /// <summary>Whether a text can be parsed as an announcement feed without errors.</summary>
    internal static bool IsFeed(string text)
    {
        try
        {
            var feed = Parse(text);
            foreach (var entry in WithoutNulls(feed.Announcements)) ReadAnnouncement(entry, feed);
            return true;
        }
        catch (Exception error) when (IsFormatError(error)) { return false; }
    }

    static bool IsFormatError(Exception error) => error is JsonException or FormatException or ArgumentException;

    static SerializedAnnouncementsCollection Parse(string text) =>
        JsonSerializer.Deserialize(text, FeedFormat.Default.SerializedAnnouncementsCollection) ?? throw new JsonException("It is null.");

    IAnnouncementCollection? Read(RemoteContent? feed)
    {
        if (feed?.Content is not { Length: > 0 } text) return null;
        try { return ReadFeed(Parse(text)); }
        catch (Exception error) when (IsFormatError(error) || error is IOException or UnauthorizedAccessException)
        {
            logger.LogError($"The feed cannot be read: {error.Message}");
            return null;
        }
    }

    AnnouncementCollection ReadFeed(SerializedAnnouncementsCollection feed)
    {
        var matchingEntries = WithoutNulls(feed.Announcements).Where(filter.IsMatch);
        List<Announcement> announcements = [.. matchingEntries.Select(entry => ReadAnnouncement(entry, feed))];
        return announcements.Count == 0 ? new([], []) : SeparateAndMarkAsSeen(announcements);
    }

    // Separates new announcements from old ones. All announcements count as seen from now on, even if they are never displayed.
    AnnouncementCollection SeparateAndMarkAsSeen(List<Announcement> announcements)
    {
        var unseenIds = guidCollection.GetNewGuidsSet(announcements.Select(static announcement => announcement.Id));
        unseenIds.Save();
        var sortedAnnouncements = announcements.OrderByDescending(static announcement => announcement.Priority);
        var groups = sortedAnnouncements.ToLookup(announcement => unseenIds.Contains(announcement.Id));
        return new(NewAnnouncements: [.. groups[true]], OldAnnouncements: [.. groups[false]]);
    }

    static Announcement ReadAnnouncement(SerializedAnnouncement entry, SerializedAnnouncementsCollection feed)
    {
        var headlinesByLanguage = ReadHeadlines(entry.Headline ?? "", feed);
        return new(
            Guid.Parse(entry.Id ?? ""),
            headlinesByLanguage,
            ReadIcons(entry.PrimaryImage),
            ReadIcons(entry.SideImage),
            entry.RelatedContentId ?? "",
            entry.Priority ?? 0);
    }

    // Returns the translations of a headline by the lower-case tags of their languages.
    static Dictionary<string, IHeadline> ReadHeadlines(string id, SerializedAnnouncementsCollection feed)
    {
        var headline = WithoutNulls(feed.Headlines).FirstOrDefault(candidate => (candidate.Id ?? "") == id);
        string colour = headline?.Color ?? "";
        return WithoutNulls(headline?.LocalizedTexts).ToDictionary(
            static text => (text.Language ?? "").ToLowerInvariant(),
            IHeadline (text) => new Headline(text.Text ?? "", colour));
    }

    static RemoteIconSet ReadIcons(SerializedImageAsset? image) => new(new RemoteIcon(image?.Url ?? "", image?.Checksum ?? ""));

    static IEnumerable<T> WithoutNulls<T>(T?[]? entries) where T : class => entries?.OfType<T>() ?? [];

    public sealed record Headline(string Text, string Color) : IHeadline;
}
