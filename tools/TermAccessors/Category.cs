namespace Toybox.TermAccessors;

/// <summary>Group of localisation terms, in their original order.</summary>
sealed class Category(string name)
{
    public string Name => name;

    public List<Term> Terms { get; } = [];
}
