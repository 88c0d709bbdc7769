using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>
/// Downloads and parses the cross-promotion campaign. If that fails, uses the default campaign bundled with the app, if there is one.
/// </summary>
public sealed class CrosspromoService : ICrosspromoService
{
    readonly string defaultCampaign;
    readonly IStringGetter getter;
    readonly CampaignParser parser;
    readonly ILogger logger;

    public CrosspromoService(string defaultCampaign, IStringGetter getter, ICrosspromoPlatform platform, ILogger logger)
    {
        this.defaultCampaign = defaultCampaign;
        this.getter = getter;
        parser = new(platform);
        this.logger = logger;
        logger.LogInfo($"Initialized with platform {platform}");
        if (platform == CrosspromoPlatform.Unknown) logger.LogCritical("Unknown platform, CrosspromoService will most likely not work!");
    }

    public ICampaignRequest GetCampaign()
    {
        var textRequest = getter.Get();
        // A cached campaign is available before the first step.
        if (parser.Parse(textRequest.Current, out _) is not { } stored) return new CampaigRequest(textRequest, this);
        logger.LogInfo($"Campaign deserialized: Id={stored.Id} Product Count={stored.Products.Count}");
        return new DoneCampaignRequest(stored);
    }

    Campaign? ReadOrDefault(string? text)
    {
        var campaign = Read(text) ?? parser.Parse(defaultCampaign, out _);
        if (campaign is not null) logger.LogDebug($"Campaign returned: Id={campaign.Id} Products Count={campaign.Products.Count}");
        return campaign;
    }

    // Parses a campaign. Returns null if the text is missing or invalid.
    Campaign? Read(string? text)
    {
        logger.LogInfo($"Deserializing campaign: {text}");
        // The parser reports no error for a missing text, because the getter has already logged the reason.
        var campaign = parser.Parse(text, out string? parseError);
        if (parseError is not null)
            logger.LogWarning($"Exception during campaign deserialization, falling back to default campaign: {parseError}");
        return campaign;
    }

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
