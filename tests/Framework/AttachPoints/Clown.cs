using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

/// <summary>Takes all that he gets as long as he has time, and writes it down.</summary>
sealed class Clown : Component, IHoldTarget, IAttachTarget
{
    public readonly List<string> told = [];

    public bool IsAvailableToHoldProp { get; set; } = true;

    public string Told => told.Take();

    public bool CanHoldProp(BaseProp prop) => prop.Name != "Elephant";

    public void HandlePropHeld(IAttachable prop, PropHoldPoint point) => Tell("holds", prop, point);

    public void HandlePropReleased(IAttachable prop, PropHoldPoint point) => Tell("drops", prop, point);

    public void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point) => Tell("expects", prop, point);

    public void HandlePropUnreservedForHold(IAttachable prop, PropHoldPoint point) => Tell("forgets", prop, point);

    public void HandlePropAttached(IAttachable prop, AttachPoint point) => Tell("wears", prop, point);

    public void HandlePropDetached(IAttachable prop, AttachPoint point) => Tell("takes off", prop, point);

    public void HandlePropReserved(IAttachable prop, AttachPoint point) => Tell("waits for", prop, point);

    public void HandlePropUnreserved(IAttachable prop, AttachPoint point) => Tell("does without", prop, point);

    void Tell(string what, IAttachable prop, AttachPoint point) => told.Add($"{what} {prop.transform.Name} {point.Name}");
}
