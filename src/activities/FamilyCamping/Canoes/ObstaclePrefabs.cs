namespace Mobbi.FamilyCamping;

/// <summary>Inactive prefabs of the obstacles that drift towards the canoes.</summary>
sealed record ObstaclePrefabs(RiverObstacle Duck, RiverObstacle Turtle, RiverObstacle Rapids, RiverObstacle[] Rocks)
{
    const float AnimalProbability = .3f;
    const float DuckProbability = .75f;
    const float RapidsProbability = .3f;

    /// <summary>Returns a random obstacle prefab, about half of the time a rock.</summary>
    public RiverObstacle Pick()
    {
        if (GameRandom.Happens(AnimalProbability)) return GameRandom.Happens(DuckProbability) ? Duck : Turtle;
        return GameRandom.Happens(RapidsProbability) ? Rapids : GameRandom.Pick(Rocks);
    }
}
