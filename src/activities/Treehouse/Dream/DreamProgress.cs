namespace Mobbi.Treehouse;

/// <summary>
/// Component that stores the index of the next dream's tree, and resets it to the first tree when the player leaves the treehouse.
/// </summary>
sealed class DreamProgress : Component
{
    /// <summary>Zero-based index of the tree in the next dream.</summary>
    public static int Level { get; set; }

    protected override void OnDestroyed() => Level = 0;
}
