using System.Text.Json.Serialization;

namespace Quillmark.Announcements.Serialization;

/// <summary>The feed as the server writes it, with names like "side_image". Anything in it may be missing or null.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower)]
[JsonSerializable(typeof(SerializedAnnouncementsCollection))]
sealed partial class FeedFormat : JsonSerializerContext;

public sealed record SerializedAnnouncementsCollection(SerializedAnnouncement?[]? Announcements, SerializedHeadline?[]? Headlines);

/// <param name="Headline">The id of one of the feed's headlines.</param>
/// <param name="VersionFilter">Empty for all versions of the app.</param>
public sealed record SerializedAnnouncement(
    string? Id = null,
    string? Headline = null,
    SerializedImageAsset? PrimaryImage = null,
    SerializedImageAsset? SideImage = null,
    string? RelatedContentId = null,
    string? VersionFilter = null,
    VersionOperations? VersionOp = null,
    float? Priority = null);

public sealed record SerializedHeadline(string? Id, string? Color, SerializedLocalizedText?[]? LocalizedTexts);

public sealed record SerializedLocalizedText(string? Language, string? Text);

public sealed record SerializedImageAsset(string? Url, string? Checksum);
