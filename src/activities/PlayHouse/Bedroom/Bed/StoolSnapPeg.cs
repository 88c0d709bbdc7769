namespace Mobbi.PlayHouse;

/// <summary>Snap peg on the stool beside the bed. The pug soon jumps off it again.</summary>
sealed class StoolSnapPeg : BaseSnapPeg
{
    /// <summary>Delay before the pug gets restless on the stool, in seconds.</summary>
    const float CheckDelay = 1;

    Coroutine? arrival;

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        Restart(ref arrival, HandleAnimalAttach());
    }

    IEnumerator<Wait> HandleAnimalAttach()
    {
        yield return Wait.Seconds(CheckDelay);
        (AttachedItem as BedroomPug)?.DogPlacedOnStool();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        arrival?.Stop();
    }
}
