namespace Mobbi.ConstructionSite;

/// <summary>Snap peg on a seat at the lunch table. When a worker sits down, the other workers at the table greet him.</summary>
public sealed class SnapPegDinnerTable : BaseSnapPeg
{
    public SnapPegDinnerTable() => IsSitPegForHuman = true;

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        if (item is WorkerAtLunch worker) TimeForBreakActivityController.Instance.CharacterSatBehindTable(worker);
    }
}
