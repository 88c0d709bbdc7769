using Mobbi.Props;

namespace Mobbi.AttachPoints;

/// <summary>Holds things in <see cref="PropHoldPoint"/>s, decides which, and hears of what happens there.</summary>
public interface IHoldTarget
{
    bool CanHoldProp(BaseProp prop);

    /// <summary>Whether it would take anything now.</summary>
    bool IsAvailableToHoldProp { get; }

    /// <summary>Something is in that hand, or in both of them, at whichever point: there may be one for each way to hold things.</summary>
    bool IsFull(HoldPosition hand) => false;

    void HandlePropHeld(IAttachable prop, PropHoldPoint point);

    void HandlePropReleased(IAttachable prop, PropHoldPoint point);

    void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point);

    void HandlePropUnreservedForHold(IAttachable prop, PropHoldPoint point);
}
