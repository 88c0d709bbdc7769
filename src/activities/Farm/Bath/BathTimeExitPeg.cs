namespace Mobbi.Farm;

/// <summary>Peg on the step beside the washing trough, where a washed animal waits to be rinsed.</summary>
public sealed class BathTimeExitPeg : BaseSnapPeg
{
    public event Action? OnUnoccupied;

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        OnUnoccupied?.Invoke();
    }
}
