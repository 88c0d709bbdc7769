using System.Text.Json.Serialization;

namespace Quillmark.Crosspromo.Serialization;

/// <summary>
/// JSON serialisation context for cross-promotion campaigns. Property names are in snake case, and every property can be missing or null.
/// </summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower)]
[JsonSerializable(typeof(SerializedCampaign))]
sealed partial class CampaignFormat : JsonSerializerContext;

/// <summary>Root object of a serialised cross-promotion campaign.</summary>
/// <param name="Version">Version of the format. All 1.x versions are supported.</param>
public sealed record SerializedCampaign(int? CampaignId, string? Version, SerializedProduct?[]? Products,
    CtaSerializedCampaign? CtaCampaign);

/// <summary>
/// Serialised call-to-action (CTA) of a cross-promotion campaign: the apps whose icons appear on the button that opens the campaign.
/// </summary>
public sealed record CtaSerializedCampaign(int? CampaignId, SerializedProduct?[]? Products);

/// <summary>Serialised app in a cross-promotion campaign, with its IDs in all stores.</summary>
/// <param name="CustomUrl">URL to open instead of the store page.</param>
public sealed record SerializedProduct(
    string? Name,
    string? PlaystoreBundleId,
    string? AppstoreAppId,
    string? AppstoreBundleId,
    string? AmazonstoreBundleId,
    SerializedIcon? Icon,
    SerializedIcon? SmallIcon,
    int? Priority,
    bool? IsActive,
    bool? InPreorder,
    string? CustomUrl);

/// <summary>URL and checksum of the icon of a promoted app.</summary>
public sealed record SerializedIcon(string? Url, string? Checksum);
