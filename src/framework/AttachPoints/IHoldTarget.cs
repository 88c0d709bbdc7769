using Mobbi.Props;

namespace Mobbi.AttachPoints;

/// <summary>
/// Character or object that holds props at its <see cref="PropHoldPoint"/>s. It decides which props it takes, and is notified of all
/// changes.
/// </summary>
public interface IHoldTarget
{
    bool CanHoldProp(BaseProp prop);

    /// <summary>Whether it can currently hold any prop.</summary>
    bool IsAvailableToHoldProp { get; }

    /// <summary>
    /// Whether the given hand, or both hands, already hold a prop. A hand can have several hold points for different ways to hold props.
    /// </summary>
    bool IsFull(HoldPosition hand) => false;

    void HandlePropHeld(IAttachable prop, PropHoldPoint point);

    void HandlePropReleased(IAttachable prop, PropHoldPoint point);

    void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point);

    void HandlePropUnreservedForHold(IAttachable prop, PropHoldPoint point);
}
