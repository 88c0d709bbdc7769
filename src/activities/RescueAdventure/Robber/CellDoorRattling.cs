namespace Mobbi.RescueAdventure;

/// <summary>Behaviour of a prisoner who grumbles and rattles the door of the jail cell.</summary>
static class CellDoorRattling
{
    /// <summary>Delay before each shake of the cell door in seconds, and the strength of the shake from 0 to 1.</summary>
    static readonly (float Delay, float Magnitude)[] rattles = [(.3f, 1), (.5f, .7f), (.5f, .85f)];

    /// <summary>Makes the prisoner rattle the door at random intervals, until the coroutine is stopped.</summary>
    public static IEnumerator<Wait> RattlePeriodically(this YardRunner prisoner)
    {
        while (true)
        {
            prisoner.SetTriggerBriefly("RattleJailDoor", resetAfter: .3f);
            prisoner.PlayOnce(GameRandom.Pick(prisoner.angryClips));
            foreach (var (delay, magnitude) in rattles)
            {
                yield return Wait.Seconds(delay);
                prisoner.jail.RattleDoor(magnitude);
            }
            yield return Wait.Seconds(GameRandom.Range(3, 6f));
        }
    }
}
