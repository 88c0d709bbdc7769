namespace Quillmark.Crosspromo;

/// <summary>Request for a cross-promotion campaign. If the campaign is cached, it is available before the first step.</summary>
public interface ICampaignRequest : IEnumerator<Campaign?>
{
    Campaign? Campaign => Current;
}
