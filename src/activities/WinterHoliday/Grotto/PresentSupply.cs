namespace Mobbi.WinterHoliday;

/// <summary>
/// Returns the prefabs of the presents in random order. All kinds of wrapping paper are used once before any of them is repeated.
/// </summary>
sealed class PresentSupply
{
    readonly List<SceneObject> shuffledPresents;

    // Number of prefabs that have been used since they were last shuffled.
    int presentCounter;

    public PresentSupply(SceneObject[] prefabs)
    {
        shuffledPresents = [.. prefabs];
        GameRandom.Shuffle(shuffledPresents);
    }

    public SceneObject TakeNext()
    {
        if (presentCounter == shuffledPresents.Count)
        {
            GameRandom.Shuffle(shuffledPresents);
            presentCounter = 0;
        }
        var prefab = shuffledPresents[presentCounter];
        presentCounter++;
        return prefab;
    }
}
