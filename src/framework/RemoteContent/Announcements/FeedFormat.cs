using System.Text.Json.Serialization;

namespace Quillmark.Announcements.Serialization;

/// <summary>
/// JSON serialisation context for announcement feeds. Property names are in snake case, and every property can be missing or null.
/// </summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower)]
[JsonSerializable(typeof(SerializedAnnouncementsCollection))]
sealed partial class FeedFormat : JsonSerializerContext;

/// <summary>Root object of an announcement feed.</summary>
public sealed record SerializedAnnouncementsCollection(SerializedAnnouncement?[]? Announcements, SerializedHeadline?[]? Headlines);

/// <summary>Announcement for parents, as serialised in an announcement feed.</summary>
/// <param name="Headline">ID of the announcement's <see cref="SerializedHeadline"/>.</param>
/// <param name="VersionFilter">Version to compare with the app version, using <paramref name="VersionOp"/>. Empty for all versions.</param>
public sealed record SerializedAnnouncement(
    string? Id = null,
    string? Headline = null,
    SerializedImageAsset? PrimaryImage = null,
    SerializedImageAsset? SideImage = null,
    string? RelatedContentId = null,
    string? VersionFilter = null,
    VersionOperations? VersionOp = null,
    float? Priority = null);

/// <summary>Headline of an announcement, as serialised in an announcement feed, with its translations.</summary>
public sealed record SerializedHeadline(string? Id, string? Color, SerializedLocalizedText?[]? LocalizedTexts);

/// <summary>Text of an announcement's headline in one language.</summary>
public sealed record SerializedLocalizedText(string? Language, string? Text);

/// <summary>URL and checksum of an announcement's image.</summary>
public sealed record SerializedImageAsset(string? Url, string? Checksum);
