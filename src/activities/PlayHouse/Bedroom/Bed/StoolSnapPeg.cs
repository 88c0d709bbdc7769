namespace Mobbi.PlayHouse;

/// <summary>The stool's seat, on which the pug does not stay for long.</summary>
sealed class StoolSnapPeg : BaseSnapPeg
{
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
