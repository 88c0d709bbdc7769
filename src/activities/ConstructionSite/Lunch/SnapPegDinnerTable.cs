namespace Mobbi.ConstructionSite;

/// <summary>A seat at the lunch table. Whoever sits down is greeted by those who are there.</summary>
public sealed class SnapPegDinnerTable : BaseSnapPeg
{
    public SnapPegDinnerTable() => IsSitPegForHuman = true;

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        if (item is WorkerAtLunch worker) TimeForBreakActivityController.Instance.CharacterSatBehindTable(worker);
    }
}
