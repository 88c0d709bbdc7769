namespace Mobbi.AnimalNurturing;

/// <summary>Base class for bricks that wash the pet. During that time, the pet has no wishes, and the player cannot stroke it.</summary>
public abstract class BathroomBrick_PETS : HouseBrick
{
    protected sealed override Busy LockedBy => Busy.Washing | Busy.Petted;

    /// <summary>Runs a coroutine that washes the pet. When it ends or is stopped, the pet thinks of a new wish.</summary>
    protected void Begin(IEnumerator<Wait> care)
    {
        House.SetBusy(Busy.Washing, true);
        Run(RunCare(care));
    }

    IEnumerator<Wait> RunCare(IEnumerator<Wait> care)
    {
        try
        {
            yield return Wait.For(care);
        }
        finally
        {
            if (House.IsAlive())
            {
                House.SetBusy(Busy.Washing, false);
                House.thoughts.StartThinking();
            }
        }
    }
}
