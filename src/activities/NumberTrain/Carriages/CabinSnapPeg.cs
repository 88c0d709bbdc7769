namespace Mobbi.NumberTrain;

/// <summary>
/// Component for a seat in a cargo box. The box opens when a figure is dragged onto the seat, and closes when the figure is released or
/// dragged away.
/// </summary>
public sealed class CabinSnapPeg : BaseSnapPeg
{
    public Cabin cabin = null!;

    /// <summary>
    /// Opens or closes the cargo boxes of the carriage. Called when the player taps the figure on the seat, because the figure covers the
    /// box.
    /// </summary>
    public void HandleTapOnFigure() => this.RequireInParents<Carriage>().TappedOnCabin();

    /// <summary>
    /// Called when a figure is dragged onto the seat: opens the cargo box. A rider drops all props, because the box is too small for them.
    /// </summary>
    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        cabin.Open();
        (item as TrainKid)?.HeldProps.HoldProp(null);
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        cabin.Close();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        cabin.Close();
    }
}
