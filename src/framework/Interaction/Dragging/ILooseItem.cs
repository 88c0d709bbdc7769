namespace Mobbi;

/// <summary>Item that can lie loose in the scene, and knows whether it is still where the player dropped it.</summary>
interface ILooseItem
{
    /// <summary>Maximum horizontal distance from its drop position at which an item counts as not having moved, in world units.</summary>
    const float MaxSlideDistance = .1f;

    /// <summary>Whether the item is still where the player dropped it. False while it is dragged, held or attached.</summary>
    bool IsDropped { get; }
}
