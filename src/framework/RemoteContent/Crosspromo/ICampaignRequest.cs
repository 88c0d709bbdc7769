namespace Quillmark.Crosspromo;

/// <summary>A campaign on its way; one that is stored is there before the first step.</summary>
public interface ICampaignRequest : IEnumerator<Campaign?>
{
    Campaign? Campaign => Current;
}
