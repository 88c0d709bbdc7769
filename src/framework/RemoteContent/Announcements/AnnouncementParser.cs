using System.Text.Json;
using Quillmark.Announcements.Serialization;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Parser for announcement feeds in JSON format.</summary>
static class AnnouncementParser
{
    /// <summary>Whether a text is a valid announcement feed.</summary>
    public static bool IsFeed(string text)
    {
        try
        {
            Parse(text, static _ => true);
            return true;
        }
        catch (Exception error) when (IsFormatError(error)) { return false; }
    }

    /// <summary>Whether an exception from <see cref="Parse"/> means that the text is not a valid announcement feed.</summary>
    public static bool IsFormatError(Exception error) => error is JsonException or FormatException or ArgumentException;

    /// <summary>Parses an announcement feed. Throws an exception if the text is not a valid feed.</summary>
    /// <param name="isIncluded">Returns whether to include an announcement. Excluded ones are not checked for errors.</param>
    public static List<Announcement> Parse(string text, Func<SerializedAnnouncement, bool> isIncluded)
    {
        var feed = JsonSerializer.Deserialize(text, FeedFormat.Default.SerializedAnnouncementsCollection)
            ?? throw new JsonException("It is null.");
        return [.. WithoutNulls(feed.Announcements).Where(isIncluded).Select(entry => ReadAnnouncement(entry, feed))];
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
            IHeadline (text) => new AnnouncementsService.Headline(text.Text ?? "", colour));
    }

    static RemoteIconSet ReadIcons(SerializedImageAsset? image) => new(new RemoteIcon(image?.Url ?? "", image?.Checksum ?? ""));

    static IEnumerable<T> WithoutNulls<T>(T?[]? entries) where T : class => entries?.OfType<T>() ?? [];
}
