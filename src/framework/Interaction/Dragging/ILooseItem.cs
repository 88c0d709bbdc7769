namespace Mobbi;

/// <summary>Item that can lie loose in the scene, and knows whether it has moved since the player dropped it.</summary>
interface ILooseItem
{
    /// <summary>Horizontal distance from the drop position within which an item counts as not having been moved, in units.</summary>
    const float MaxSlideDistance = .1f;

    /// <summary>Whether the item is still where the player dropped it, and has not been picked up since.</summary>
    bool IsDropped { get; }
}
