namespace Quillmark.Crosspromo;

/// <summary>Service that provides the cross-promotion campaign for the publisher's other apps.</summary>
public interface ICrosspromoService
{
    ICampaignRequest GetCampaign();
}
