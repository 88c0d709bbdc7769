namespace Mobbi.Treehouse;

/// <summary>Remembers how far the dreams have come, for as long as the child stays with the treehouse.</summary>
sealed class DreamProgress : Component
{
    /// <summary>The tree of the next dream.</summary>
    public static int Level { get; set; }

    protected override void OnDestroyed() => Level = 0;
}
