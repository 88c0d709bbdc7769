namespace Mobbi.SpaceExplorers;

/// <summary>Astronauts on the launch pad, who wait on their pegs until the player puts two of them into the shuttle.</summary>
sealed class LaunchCrew(BO_SceneController game, List<BO_Astronaut> astronauts)
{
    /// <summary>Removes all astronauts from the launch pad.</summary>
    public void Clear()
    {
        foreach (var astronaut in astronauts) astronaut.Object.Destroy();
        astronauts.Clear();
    }

    /// <summary>Spawns each astronaut on a random peg.</summary>
    public void Spawn()
    {
        if (astronauts.Count > 0) return;
        var unusedPrefabs = game.astronautsPrefabs.ToList();
        foreach (var peg in game.PlatformPegs)
        {
            if (unusedPrefabs.Count == 0) return;
            peg.Clear();
            peg.SetAvailable(true);
            var prefab = GameRandom.Pick(unusedPrefabs);
            unusedPrefabs.Remove(prefab);
            astronauts.Add(SpawnAt(peg, prefab));
        }
    }

    BO_Astronaut SpawnAt(BaseSnapPeg peg, BO_Astronaut prefab)
    {
        var astronaut = prefab.Object.Copy(isActive: true).Require<BO_Astronaut>();
        astronaut.AddSnapPegs([.. game.PlatformPegs, game.ShuttlePeg]);
        astronaut.AttachToBaseSnapPeg(peg);
        return astronaut;
    }

    /// <summary>Makes a random idle astronaut wave or jump to prompt the player.</summary>
    public void PromptPlayer()
    {
        var idleAstronauts = astronauts.FindAll(static astronaut => astronaut.Object.IsActive && astronaut.IsIdle());
        if (idleAstronauts.Count > 0) GameRandom.Pick(idleAstronauts).HandleTimeOut();
    }

    /// <summary>Calls an action for each astronaut still on the launch pad, one after the other.</summary>
    /// <param name="pauseSeconds">Pause after each call, in seconds.</param>
    public IEnumerator<Wait> ForEachInTurn(float pauseSeconds, Action<BO_Astronaut> action)
    {
        foreach (var astronaut in astronauts.ToArray())
        {
            if (!astronaut.IsAlive || !astronaut.Object.IsActive) continue;
            action(astronaut);
            yield return Wait.Seconds(pauseSeconds);
        }
    }
}
