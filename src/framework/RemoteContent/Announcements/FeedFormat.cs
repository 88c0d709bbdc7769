using System.Text.Json.Serialization;

namespace Quillmark.Announcements.Serialization;

/// <summary>
/// JSON serialisation context for the announcement feed. Property names are in snake case, and any property can be missing or null.
/// </summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower)]
[JsonSerializable(typeof(SerializedAnnouncementsCollection))]
sealed partial class FeedFormat : JsonSerializerContext;

/// <summary>Root object of the announcement feed.</summary>
public sealed record SerializedAnnouncementsCollection(SerializedAnnouncement?[]? Announcements, SerializedHeadline?[]? Headlines);

/// <summary>Announcement for parents, as stored in the announcement feed.</summary>
/// <param name="Headline">ID of the announcement's <see cref="SerializedHeadline"/>.</param>
/// <param name="VersionFilter">Version with which <paramref name="VersionOp"/> compares the app version. Empty for all versions.</param>
public sealed record SerializedAnnouncement(
    string? Id = null,
    string? Headline = null,
    SerializedImageAsset? PrimaryImage = null,
    SerializedImageAsset? SideImage = null,
    string? RelatedContentId = null,
    string? VersionFilter = null,
    VersionOperations? VersionOp = null,
    float? Priority = null);

/// <summary>Translated headline in the announcement feed.</summary>
public sealed record SerializedHeadline(string? Id, string? Color, SerializedLocalizedText?[]? LocalizedTexts);

/// <summary>Text of a headline in one language.</summary>
public sealed record SerializedLocalizedText(string? Language, string? Text);

/// <summary>URL and checksum of an announcement's image.</summary>
public sealed record SerializedImageAsset(string? Url, string? Checksum);
