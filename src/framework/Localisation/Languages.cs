namespace Mobbi;

/// <summary>What the app speaks.</summary>
public static class Languages
{
    static Languages() => World.Ended += () => Current = "English";

    /// <summary>The English name of the language.</summary>
    public static string Current { get; set; } = "English";
}
