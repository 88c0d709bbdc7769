namespace Quillmark.Crosspromo;

/// <summary>Cross-promotion campaign: a list of the publisher's other apps, shown to parents.</summary>
/// <param name="CtaCampaign">Call-to-action: the apps whose icons appear on the button that opens the list. Ignored if its ID is <see
/// cref="NoId"/>.</param>
public sealed record Campaign(int Id, IReadOnlyList<IProduct> Products, Campaign? CtaCampaign = null)
{
    public const int NoId = -1;
}
