namespace Toybox.TermAccessors;

/// <summary>Terms that belong together, in their order.</summary>
sealed class Category(string name)
{
    public string Name => name;

    public List<Term> Terms { get; } = [];
}
