namespace Mobbi.RescueAdventure;

/// <summary>Behaviour of a prisoner who grumbles and rattles the cell door.</summary>
static class CellDoorRattling
{
    /// <summary>Shakes of the cell door: the delay before each one in seconds, and its strength from 0 to 1.</summary>
    static readonly (float Delay, float Magnitude)[] rattles = [(.3f, 1), (.5f, .7f), (.5f, .85f)];

    /// <summary>Coroutine that makes the prisoner rattle the cell door at random intervals, until it is stopped.</summary>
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
