using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>Panel that lists all apps in the cross-promotion campaign.</summary>
public sealed class CrossPromoPanel : CampaignDisplay
{
    public CrosspromoProductView productViewPrefab = null!;

    public Transform productHolder = null!;

    public Campaign? runningCampaign { get; private set; }

    protected override IEnumerator<Wait> Show(Campaign campaign)
    {
        runningCampaign = campaign;
        foreach (var product in campaign.Products)
            productViewPrefab.Object.Copy(productHolder, isActive: true).Require<ICrosspromoProductView>().Init(product, IconService);
        yield break;
    }
}
