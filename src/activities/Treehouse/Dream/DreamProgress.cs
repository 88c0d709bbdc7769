namespace Mobbi.Treehouse;

/// <summary>Stores the level of the next dream. Resets it to the first level when the player leaves the treehouse.</summary>
sealed class DreamProgress : Component
{
    /// <summary>Zero-based level of the next dream. Each level has its own tree.</summary>
    public static int Level { get; set; }

    protected override void OnDestroyed() => Level = 0;
}
