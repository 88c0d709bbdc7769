namespace Quillmark.Crosspromo;

/// <summary>Service that provides the campaign with the publisher's other apps.</summary>
public interface ICrosspromoService
{
    ICampaignRequest GetCampaign();
}
