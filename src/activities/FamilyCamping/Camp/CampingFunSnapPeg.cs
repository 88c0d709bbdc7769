namespace Mobbi.FamilyCamping;

/// <summary>Peg on a seat at the camp. A child who sits on it cannot take the ball.</summary>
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
