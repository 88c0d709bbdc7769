namespace Mobbi.RescueAdventure;

/// <summary>Randomly picks rare pedestrians. The probability of each one increases until it is picked.</summary>
sealed class RarePedestrianPicker(SceneObject[] prefabs)
{
    /// <summary>Initial probability of a rare pedestrian, and its increase after each failed pick, from 0 to 1.</summary>
    const float ChanceStep = .01f;

    readonly float[] chances = [.. prefabs.Select(static _ => ChanceStep)];

    /// <summary>Returns the prefab of a random rare pedestrian, or null if none is picked this time.</summary>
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
