using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>
/// Base class for components that load and display a cross-promotion campaign. If disabled while loading, the component starts again when
/// it is next enabled.
/// </summary>
public abstract class CampaignDisplay : Component
{
    public CrossPromoBuilder crosspromoBuilder = null!;

    ICrosspromoService campaigns = null!;
    bool startRunned;
    bool initializationDone;

    protected IIconDownloadService IconService { get; private set; } = null!;

    /// <summary>Coroutine that displays the campaign once it has been loaded.</summary>
    protected abstract IEnumerator<Wait> Show(Campaign campaign);

    protected override void OnCreated()
    {
        crosspromoBuilder.Init();
        campaigns = crosspromoBuilder.BuildCrossPromoService();
        IconService = crosspromoBuilder.BuildIconDownloadService();
    }

    protected override void OnStarted()
    {
        startRunned = true;
        RunCoroutine(LoadAndShowCampaign());
    }

    protected override void OnEnabled()
    {
        if (startRunned && !initializationDone) RunCoroutine(LoadAndShowCampaign());
    }

    protected override void OnDisabled() => StopCoroutines();

    IEnumerator<Wait> LoadAndShowCampaign()
    {
        using var request = campaigns.GetCampaign();
        if (request.Campaign is null) yield return Wait.While(request.MoveNext);
        if (request.Campaign is { } campaign) yield return Wait.For(Show(campaign));
        initializationDone = true;
    }
}
