namespace Mobbi.NumberTrain;

/// <summary>The seat in a cargo box, which opens for whoever comes and shuts behind him.</summary>
public sealed class CabinSnapPeg : BaseSnapPeg
{
    public Cabin cabin = null!;

    /// <summary>Whoever sits there is touched before the box: a tap on him works its lids too.</summary>
    public void HandleTapOnSitter() => this.RequireAbove<Carriage>().TappedOnCabin();

    /// <summary>There is no room for what he has in his hands.</summary>
    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        cabin.Open();
        (item as TrainKid)?.Hands.HoldProp(null);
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
