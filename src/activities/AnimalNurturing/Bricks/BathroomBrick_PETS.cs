namespace Mobbi.AnimalNurturing;

/// <summary>Washes the pet. Meanwhile it has no other wish, and nobody may stroke it.</summary>
public abstract class BathroomBrick_PETS : HouseBrick
{
    protected sealed override Busy LockedBy => Busy.Washing | Busy.Petted;

    protected void Begin(IEnumerator<Wait> care)
    {
        House.SetBusy(Busy.Washing, true);
        Run(RunCare(care));
    }

    // Whichever way it ends, the pet is free again and will think of something new.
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
