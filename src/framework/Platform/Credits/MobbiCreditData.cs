namespace Mobbi;

/// <summary>Who has made the app.</summary>
public class MobbiCreditData : IShared
{
    public List<CreditsSection> sections = [];

    public IReadOnlyList<CreditsSection> Sections => sections;

    /// <param name="Title">A term.</param>
    public sealed record CreditsSection(string Title, params IReadOnlyList<CreditsCategory> Categories);

    /// <param name="Category">A term.</param>
    /// <param name="Credits">Names, the same in all languages.</param>
    public sealed record CreditsCategory(string Category, string Credits);
}
