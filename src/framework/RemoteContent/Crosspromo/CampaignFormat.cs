using System.Text.Json.Serialization;

namespace Quillmark.Crosspromo.Serialization;

/// <summary>JSON format of a campaign, with property names in snake case. Any property can be missing or null.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower)]
[JsonSerializable(typeof(SerializedCampaign))]
sealed partial class CampaignFormat : JsonSerializerContext;

/// <summary>Root object of a campaign.</summary>
/// <param name="Version">Version of the format. Versions 1.x are supported.</param>
public sealed record SerializedCampaign(int? CampaignId, string? Version, SerializedProduct?[]? Products,
    CtaSerializedCampaign? CtaCampaign);

/// <summary>Apps whose icons are shown on the button for the campaign.</summary>
public sealed record CtaSerializedCampaign(int? CampaignId, SerializedProduct?[]? Products);

/// <summary>App in a campaign, with its IDs in all stores.</summary>
/// <param name="CustomUrl">Address to open instead of the store page.</param>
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

/// <summary>Address and checksum of an icon.</summary>
public sealed record SerializedIcon(string? Url, string? Checksum);
