namespace Quillmark.Crosspromo;

/// <summary>The other apps that are shown to parents.</summary>
/// <param name="CtaCampaign">Those whose icons slide past on the button, unless its id is <see cref="NoId"/>.</param>
public sealed record Campaign(int Id, IReadOnlyList<IProduct> Products, Campaign? CtaCampaign = null)
{
    public const int NoId = -1;
}
