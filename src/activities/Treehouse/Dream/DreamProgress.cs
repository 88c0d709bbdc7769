namespace Mobbi.Treehouse;

/// <summary>
/// Component that stores which tree the next dream shows. The first tree is next again when the player leaves the treehouse.
/// </summary>
sealed class DreamProgress : Component
{
    /// <summary>Index of the tree in the next dream.</summary>
    public static int Level { get; set; }

    protected override void OnDestroyed() => Level = 0;
}
