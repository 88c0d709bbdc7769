namespace Mobbi.PlayHouse;

/// <summary>Peg on the stool beside the bed. The pug does not stay on it for long.</summary>
sealed class StoolSnapPeg : BaseSnapPeg
{
    /// <summary>Seconds after which the pug on the stool becomes restless.</summary>
    const float CheckDelay = 1;

    Coroutine? arrival;

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        Restart(ref arrival, HandleAnimalAttach());
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        arrival?.Stop();
    }

    IEnumerator<Wait> HandleAnimalAttach()
    {
        yield return Wait.Seconds(CheckDelay);
        (AttachedItem as BedroomPug)?.DogPlacedOnStool();
    }
}
