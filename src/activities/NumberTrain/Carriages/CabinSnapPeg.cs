namespace Mobbi.NumberTrain;

/// <summary>
/// Seat in a cargo box. The lid opens when the player drags a character onto the seat, and closes when the character is released or dragged
/// away.
/// </summary>
public sealed class CabinSnapPeg : BaseSnapPeg
{
    public Cabin cabin = null!;

    /// <summary>
    /// Opens or closes the carriage's cargo box. Called when the player taps the character on the seat, who covers the box.
    /// </summary>
    public void HandleTapOnFigure() => this.RequireInParents<Carriage>().TappedOnCabin();

    /// <summary>
    /// Opens the lid when a character is dragged onto the seat. A rider drops all props, because the box is too small for them.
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
