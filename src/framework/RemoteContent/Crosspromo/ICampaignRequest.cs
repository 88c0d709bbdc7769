namespace Quillmark.Crosspromo;

/// <summary>Request for a cross-promotion campaign. A cached campaign is available before the first step.</summary>
public interface ICampaignRequest : IEnumerator<Campaign?>
{
    Campaign? Campaign => Current;
}
