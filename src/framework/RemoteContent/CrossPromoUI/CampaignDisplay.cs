using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>Shows the campaign in some way. It sets itself up once, and begins that anew if it was switched off meanwhile.</summary>
public abstract class CampaignDisplay : Component
{
    public CrossPromoBuilder crosspromoBuilder = null!;

    ICrosspromoService campaigns = null!;
    bool startRunned;
    bool initializationDone;

    protected IIconDownloadService Icons { get; private set; } = null!;

    protected abstract IEnumerator<Wait> Show(Campaign campaign);

    protected override void OnCreated()
    {
        crosspromoBuilder.Init();
        campaigns = crosspromoBuilder.BuildCrossPromoService();
        Icons = crosspromoBuilder.BuildIconDownloadService();
    }

    protected override void OnStarted()
    {
        startRunned = true;
        Run(SetUp());
    }

    protected override void OnEnabled()
    {
        if (startRunned && !initializationDone) Run(SetUp());
    }

    protected override void OnDisabled() => StopCoroutines();

    IEnumerator<Wait> SetUp()
    {
        using var request = campaigns.GetCampaign();
        if (request.Campaign is null) yield return Wait.While(request.MoveNext);
        if (request.Campaign is { } campaign) yield return Wait.For(Show(campaign));
        initializationDone = true;
    }
}
