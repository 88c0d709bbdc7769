namespace Mobbi.WorldAnimals;

/// <summary>Rattles the closed doors of the pagoda to prompt the player to open them.</summary>
sealed class DoorPrompt(MatchingPairGameController game)
{
    /// <summary>Interval between prompts until the player opens a door, in seconds.</summary>
    const float RepeatInterval = 10;

    Coroutine? rattling;

    /// <summary>Rattles the closed doors at intervals until the player opens one.</summary>
    public void RepeatUntilStarted() => game.Restart(ref rattling, RattleUntilStarted());

    /// <summary>Rattles the closed doors one after the other.</summary>
    public void Rattle() => game.RunCoroutine(RattleDoors());

    IEnumerator<Wait> RattleUntilStarted()
    {
        do
        {
            Rattle();
            yield return Wait.Seconds(RepeatInterval);
        }
        while (!game.UserStartedGame());
    }

    IEnumerator<Wait> RattleDoors()
    {
        int count = 0;
        foreach (var door in game.pagodaDoors)
        {
            if (door.IsOpen) continue;
            door.TapIncentive();
            count++;
            yield return game.GetPauseAfterDoor(count);
        }
        game.aSource.PlayOneShot(game.tapDoorPromptClip);
    }
}
