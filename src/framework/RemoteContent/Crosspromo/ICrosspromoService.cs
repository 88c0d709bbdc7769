namespace Quillmark.Crosspromo;

/// <summary>Provides the campaign with our other apps.</summary>
public interface ICrosspromoService
{
    ICampaignRequest GetCampaign();
}
