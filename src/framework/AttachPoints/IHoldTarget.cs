using Mobbi.Props;

namespace Mobbi.AttachPoints;

/// <summary>
/// Character or object that holds props at its <see cref="PropHoldPoint"/>s. It decides which props it accepts, and is notified when a prop
/// is attached or detached.
/// </summary>
public interface IHoldTarget
{
    bool CanHoldProp(BaseProp prop);

    /// <summary>Whether this character or object can currently hold any prop.</summary>
    bool IsAvailableToHoldProp { get; }

    /// <summary>
    /// Whether there is already a prop in the given hand or, for <see cref="HoldPosition.BothHands"/>, one that is held with both hands. A
    /// hand can have several hold points for different ways of holding a prop.
    /// </summary>
    bool IsFull(HoldPosition hand) => false;

    void HandlePropHeld(IAttachable prop, PropHoldPoint point);

    void HandlePropReleased(IAttachable prop, PropHoldPoint point);

    void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point);

    void HandlePropUnreservedForHold(IAttachable prop, PropHoldPoint point);
}
