namespace Toybox.TermAccessors;

/// <summary>Group of localisation terms, in their original order.</summary>
sealed class Category(string name)
{
    public string Name => name;

    public List<Term> Terms { get; private set; } = [];

    /// <summary>Returns a copy of the category with only those terms that match a condition.</summary>
    public Category Where(Func<Term, bool> isIncluded) => new(name) { Terms = [.. Terms.Where(isIncluded)] };
}
