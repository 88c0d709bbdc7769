namespace Mobbi.Treehouse;

/// <summary>Remembers which tree comes next, until the player leaves the treehouse.</summary>
sealed class DreamProgress : Component
{
    /// <summary>Index of the tree in the next dream.</summary>
    public static int Level { get; set; }

    protected override void OnDestroyed() => Level = 0;
}
