namespace Mobbi.WinterHoliday;

/// <summary>Shuffle bag of present prefabs. Returns them in random order, each one once before any is repeated.</summary>
sealed class PresentSupply
{
    readonly List<SceneObject> shuffledPresents;

    // Number of prefabs that have been used since the last shuffle.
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
