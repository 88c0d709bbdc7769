using System.Globalization;
using System.Text.Json;
using Quillmark.Crosspromo.Serialization;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>
/// Downloads and parses the cross-promotion campaign. If that fails, provides the default campaign that is included in the app, if there is
/// one.
/// </summary>
public sealed class CrosspromoService : ICrosspromoService
{
    const int SupportedVersion = 1;

    readonly string defaultCampaign;
    readonly IStringGetter getter;
    readonly ICrosspromoPlatform platform;
    readonly ILogger logger;

    public CrosspromoService(string defaultCampaign, IStringGetter getter, ICrosspromoPlatform platform, ILogger logger)
    {
        this.defaultCampaign = defaultCampaign;
        this.getter = getter;
        this.platform = platform;
        this.logger = logger;
        logger.LogInfo($"Initialized with platform {platform}");
        if (platform == CrosspromoPlatform.Unknown) logger.LogCritical("Unknown platform, CrosspromoService will most likely not work!");
    }

    public ICampaignRequest GetCampaign()
    {
        var text = getter.Get();
        if (Read(text.Current, out _) is not { } stored) return new CampaigRequest(text, this);
        logger.LogInfo($"Campaign deserialized: Id={stored.Id} Product Count={stored.Products.Count}");
        return new DoneCampaignRequest(stored);
    }

    /// <summary>Whether a text can be parsed as a cross-promotion campaign in a supported version.</summary>
    internal static bool IsCampaign(string text)
    {
        try
        {
            Parse(text);
            return true;
        }
        catch (Exception error) when (IsFormatError(error)) { return false; }
    }

    static bool IsFormatError(Exception error) => error is JsonException or FormatException or OverflowException;

    static SerializedCampaign Parse(string text)
    {
        var campaign = JsonSerializer.Deserialize(text, CampaignFormat.Default.SerializedCampaign)
            ?? throw new JsonException("It is null.");
        int major = int.Parse((campaign.Version ?? "").Split('.')[0], CultureInfo.InvariantCulture);
        if (major == SupportedVersion) return campaign;
        throw new FormatException(
            $"Campaign version not supported, campaign version {major} != supported version {SupportedVersion}");
    }

    Campaign? ReadOrDefault(string? text)
    {
        logger.LogInfo($"Deserializing campaign: {text}");
        var campaign = Read(text, out string? parseError);
        if (parseError is not null)
            logger.LogWarning($"Exception during campaign deserialization, falling back to default campaign: {parseError}");
        campaign ??= Read(defaultCampaign, out _);
        if (campaign is not null) logger.LogDebug($"Campaign returned: Id={campaign.Id} Products Count={campaign.Products.Count}");
        return campaign;
    }

    // A missing text is not reported as an error, because the getter has already logged the reason.
    Campaign? Read(string? text, out string? parseError)
    {
        parseError = null;
        if (string.IsNullOrEmpty(text)) return null;
        try { return Convert(Parse(text)); }
        catch (Exception error) when (IsFormatError(error))
        {
            parseError = error.Message;
            return null;
        }
    }

    Campaign Convert(SerializedCampaign campaign)
    {
        var cta = campaign.CtaCampaign;
        return new(campaign.CampaignId ?? Campaign.NoId, Convert(campaign.Products),
            new(cta?.CampaignId ?? Campaign.NoId, Convert(cta?.Products)));
    }

    // Returns the active apps of a cross-promotion campaign except this one, sorted by priority.
    List<IProduct> Convert(SerializedProduct?[]? products)
    {
        var activeProducts = (products ?? []).OfType<SerializedProduct>().Where(static product => product.IsActive ?? true);
        var otherProducts = activeProducts.Select(Convert).Where(product => product.BundleId != platform.BundleId);
        return [.. otherProducts.OrderBy(static product => product.Priority)];
    }

    Product Convert(SerializedProduct product) => new(
        product.Name ?? "",
        platform.GetCorrectBundleId(product),
        Convert(product.Icon),
        Convert(product.SmallIcon),
        product.InPreorder ?? false,
        platform.GetStoreUrl(product),
        product.Priority ?? -1);

    static RemoteIcon Convert(SerializedIcon? icon) => new(icon?.Url ?? "", icon?.Checksum ?? "");

    sealed class DoneCampaignRequest(Campaign campaign) : StepwiseRequest<Campaign>, ICampaignRequest
    {
        public override Campaign Current => campaign;

        public override bool MoveNext() => false;
    }

    sealed class CampaigRequest(IEnumerator<string?> jsonRequest, CrosspromoService service) : StepwiseRequest<Campaign>, ICampaignRequest
    {
        string? latest;
        bool isDone;

        public override bool MoveNext()
        {
            if (isDone) return false;
            isDone = !jsonRequest.MoveNext();
            latest = jsonRequest.Current ?? latest;
            if (isDone) Current = service.ReadOrDefault(latest);
            return !isDone;
        }

        public override void Reset()
        {
            latest = null;
            Current = null;
            isDone = false;
            jsonRequest.Reset();
        }

        public override void Dispose() => jsonRequest.Dispose();
    }
}
