namespace Mobbi.Farm;

/// <summary>Snap point on the step beside the pool, on which a washed animal waits to be rinsed.</summary>
public sealed class BathTimeExitPeg : BaseSnapPeg
{
    public event Action? OnUnoccupied;

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        OnUnoccupied?.Invoke();
    }
}
