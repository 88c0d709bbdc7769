using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

/// <summary>Test double for a character that holds and wears props. Records all notifications.</summary>
sealed class TestPropHolder : Component, IHoldTarget, IAttachTarget
{
    /// <summary>Name of the only prop that the character does not accept.</summary>
    public const string RejectedProp = "Elephant";

    public readonly List<string> events = [];

    public bool IsAvailableToHoldProp { get; set; } = true;

    public string TakeEvents() => events.JoinAndClear();

    public bool CanHoldProp(BaseProp prop) => prop.Name != RejectedProp;

    public void HandlePropHeld(IAttachable prop, PropHoldPoint point) => LogEvent("holds", prop, point);

    public void HandlePropReleased(IAttachable prop, PropHoldPoint point) => LogEvent("drops", prop, point);

    public void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point) => LogEvent("expects", prop, point);

    public void HandlePropUnreservedForHold(IAttachable prop, PropHoldPoint point) => LogEvent("forgets", prop, point);

    public void HandlePropAttached(IAttachable prop, AttachPoint point) => LogEvent("wears", prop, point);

    public void HandlePropDetached(IAttachable prop, AttachPoint point) => LogEvent("takes off", prop, point);

    public void HandlePropReserved(IAttachable prop, AttachPoint point) => LogEvent("waits for", prop, point);

    public void HandlePropUnreserved(IAttachable prop, AttachPoint point) => LogEvent("does without", prop, point);

    void LogEvent(string action, IAttachable prop, AttachPoint point) => events.Add($"{action} {prop.transform.Name} {point.Name}");
}
