namespace Mobbi.RescueAdventure;

/// <summary>Picks rare pedestrians at random. The longer a rare pedestrian has not appeared, the more likely it becomes.</summary>
sealed class RarePedestrianPicker(SceneObject[] prefabs)
{
    /// <summary>
    /// Initial probability that a rare pedestrian is picked, and the amount by which it increases each time the pedestrian is not picked.
    /// </summary>
    const float ChanceStep = .01f;

    readonly float[] chances = [.. prefabs.Select(static _ => ChanceStep)];

    /// <summary>Returns the prefab of a randomly picked rare pedestrian, or null if none is picked.</summary>
    public SceneObject? TryPick()
    {
        for (int i = 0; i < prefabs.Length; i++)
        {
            bool appears = GameRandom.NextValue < chances[i];
            chances[i] = appears ? ChanceStep : chances[i] + ChanceStep;
            if (appears) return prefabs[i];
        }
        return null;
    }
}
