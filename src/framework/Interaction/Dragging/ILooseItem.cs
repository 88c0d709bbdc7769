namespace Mobbi;

/// <summary>An item that knows whether it still lies where the player dropped it.</summary>
interface ILooseItem
{
    /// <summary>Maximum horizontal distance from the drop position at which an item still counts as left lying, in world units.</summary>
    const float MaxSlideDistance = .1f;

    /// <summary>Whether the item still lies where the player dropped it, and has not been picked up since.</summary>
    bool IsDropped { get; }
}
