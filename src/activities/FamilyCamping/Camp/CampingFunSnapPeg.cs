namespace Mobbi.FamilyCamping;

/// <summary>Peg on a seat at the camp. While a kid sits on it, the player cannot drag the ball to the kid's hands.</summary>
public class CampingFunSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item)
    {
        (item as CampingFunChild)?.Unregister();
        Sound.RaiseEvent(CampingFunController.AudioId.BrickClick, Transform);
        base.AnimalDragAttached(item);
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        (item as CampingFunChild)?.Register();
        Sound.RaiseEvent(CampingFunController.AudioId.BrickClick, Transform);
        base.AnimalDragDetached(item);
    }
}
