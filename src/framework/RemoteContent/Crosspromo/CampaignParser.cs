using System.Globalization;
using System.Text.Json;
using Quillmark.Crosspromo.Serialization;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>
/// Parser for cross-promotion campaigns in JSON format. Leaves out inactive apps and this app itself, and selects the IDs and URLs for the
/// given store.
/// </summary>
sealed class CampaignParser(ICrosspromoPlatform platform)
{
    const int SupportedVersion = 1;

    /// <summary>Whether a text is a valid cross-promotion campaign in a supported version.</summary>
    public static bool IsCampaign(string text)
    {
        try
        {
            Deserialize(text);
            return true;
        }
        catch (Exception error) when (IsFormatError(error)) { return false; }
    }

    /// <summary>Parses a cross-promotion campaign. Returns null if the text is missing or invalid.</summary>
    /// <param name="parseError">Error message for an invalid text, or null. A missing text is not an error.</param>
    public Campaign? Parse(string? text, out string? parseError)
    {
        parseError = null;
        if (string.IsNullOrEmpty(text)) return null;
        try { return CreateCampaign(Deserialize(text)); }
        catch (Exception error) when (IsFormatError(error))
        {
            parseError = error.Message;
            return null;
        }
    }

    static bool IsFormatError(Exception error) => error is JsonException or FormatException or OverflowException;

    static SerializedCampaign Deserialize(string text)
    {
        var campaign = JsonSerializer.Deserialize(text, CampaignFormat.Default.SerializedCampaign)
            ?? throw new JsonException("It is null.");
        int major = int.Parse((campaign.Version ?? "").Split('.')[0], CultureInfo.InvariantCulture);
        if (major == SupportedVersion) return campaign;
        throw new FormatException(
            $"Campaign version not supported, campaign version {major} != supported version {SupportedVersion}");
    }

    Campaign CreateCampaign(SerializedCampaign campaign)
    {
        var cta = campaign.CtaCampaign;
        return new(campaign.CampaignId ?? Campaign.NoId, SelectProducts(campaign.Products),
            new(cta?.CampaignId ?? Campaign.NoId, SelectProducts(cta?.Products)));
    }

    // Returns the active apps of a cross-promotion campaign except this one, sorted by priority.
    List<IProduct> SelectProducts(SerializedProduct?[]? products)
    {
        var activeProducts = (products ?? []).OfType<SerializedProduct>().Where(static product => product.IsActive ?? true);
        var otherProducts = activeProducts.Select(CreateProduct).Where(product => product.BundleId != platform.BundleId);
        return [.. otherProducts.OrderBy(static product => product.Priority)];
    }

    Product CreateProduct(SerializedProduct product) => new(
        product.Name ?? "",
        platform.GetCorrectBundleId(product),
        CreateIcon(product.Icon),
        CreateIcon(product.SmallIcon),
        product.InPreorder ?? false,
        platform.GetStoreUrl(product),
        product.Priority ?? -1);

    static RemoteIcon CreateIcon(SerializedIcon? icon) => new(icon?.Url ?? "", icon?.Checksum ?? "");
}
