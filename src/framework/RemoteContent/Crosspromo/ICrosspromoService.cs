namespace Quillmark.Crosspromo;

public interface ICrosspromoService
{
    ICampaignRequest GetCampaign();
}
