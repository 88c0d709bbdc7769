using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Examples;

/// <summary>Stands on bricks, and fits into the hands of all who are there.</summary>
public sealed class HandyThing : BuildComponentProp
{
    protected override void HandleDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        var prop = this.Get<BaseProp>()!;
        SetBaseAttachPoints(Object.Scene.FindAll<PropHoldPoint>().Where(hand => prop.CanHoldInPosition(hand.HoldPosition)));
        base.HandleDragBegin(touchable, eventData);
    }
}
