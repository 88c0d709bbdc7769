namespace Mobbi.Farm;

/// <summary>The peg on the step beside the pool, where a washed animal waits for its rinse.</summary>
public sealed class BathTimeExitPeg : BaseSnapPeg
{
    public event Action? OnUnoccupied;

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        OnUnoccupied?.Invoke();
    }
}
