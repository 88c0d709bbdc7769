namespace Mobbi.AnimalNurturing;

/// <summary>Base class for bricks that wash the pet. During the wash, the pet has no wishes, and the player cannot stroke it.</summary>
public abstract class BathroomBrick_PETS : HouseBrick
{
    protected sealed override BusyStates BlockingStates => BusyStates.Washing | BusyStates.Petted;

    /// <summary>Starts a coroutine that washes the pet. When the coroutine ends or is stopped, the pet thinks of a new wish.</summary>
    protected void StartWashing(IEnumerator<Wait> washing)
    {
        House.SetBusy(BusyStates.Washing, isBusy: true);
        RunCoroutine(Wash(washing));
    }

    IEnumerator<Wait> Wash(IEnumerator<Wait> washing)
    {
        try
        {
            yield return Wait.For(washing);
        }
        finally
        {
            if (House.IsAlive())
            {
                House.SetBusy(BusyStates.Washing, isBusy: false);
                House.thoughtBubble.StartThinking();
            }
        }
    }
}
