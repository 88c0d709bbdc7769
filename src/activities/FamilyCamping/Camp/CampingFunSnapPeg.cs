namespace Mobbi.FamilyCamping;

/// <summary>Seat at the camp. Children cannot take the ball while they sit on it.</summary>
public class CampingFunSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item)
    {
        (item as CampingFunChild)?.Unregister();
        Sound.Fire(CampingFunController.AudioId.BrickClick, Transform);
        base.AnimalDragAttached(item);
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        (item as CampingFunChild)?.Register();
        Sound.Fire(CampingFunController.AudioId.BrickClick, Transform);
        base.AnimalDragDetached(item);
    }
}
