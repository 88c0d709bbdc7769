using System.Text.Json.Serialization;

namespace Quillmark.Crosspromo.Serialization;

/// <summary>A campaign as the server writes it, with names like "campaign_id". Anything in it may be missing or null.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower)]
[JsonSerializable(typeof(SerializedCampaign))]
sealed partial class CampaignFormat : JsonSerializerContext;

/// <param name="Version">Of the format; we read 1.x.</param>
public sealed record SerializedCampaign(int? CampaignId, string? Version, SerializedProduct?[]? Products,
    CtaSerializedCampaign? CtaCampaign);

public sealed record CtaSerializedCampaign(int? CampaignId, SerializedProduct?[]? Products);

/// <param name="CustomUrl">Takes the place of its page in the store.</param>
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

public sealed record SerializedIcon(string? Url, string? Checksum);
