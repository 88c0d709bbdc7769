namespace Mobbi;

/// <summary>Item that can lie loose in the scene, and detects whether it has been moved since the player dropped it.</summary>
interface ILooseItem
{
    /// <summary>Tolerance for the check whether an item is still at its drop position, in units of horizontal distance.</summary>
    const float MaxSlideDistance = .1f;

    /// <summary>Whether the item is still where the player dropped it, and has not been picked up since.</summary>
    bool IsDropped { get; }
}
