namespace Quillmark.Crosspromo;

/// <summary>Request for a campaign. A stored campaign is available before the first step.</summary>
public interface ICampaignRequest : IEnumerator<Campaign?>
{
    Campaign? Campaign => Current;
}
