namespace Mobbi;

/// <summary>Search for a free spawn position for the next model in a series, spread over several frames.</summary>
/// <param name="sequence">All models of the series. Some of them may already be in place.</param>
/// <param name="nextIndex">Index of the next model.</param>
sealed class SpawnPointSearch(MultipleBuildBlueprints sequence, int nextIndex)
{
    /// <summary>Maximum height of a brick in the lowest layer of a model, in units.</summary>
    const float FirstLayerHeight = .19f;

    /// <summary>
    /// Minimum number of bricks in the lowest layer for a model to count as wide. Wide models are not placed at the edges of the building
    /// area.
    /// </summary>
    const int MinWideBrickCount = 2;

    /// <summary>Index of the first spawn position that is not at the edge of the building area.</summary>
    const int FirstInnerPosition = 1;

    /// <summary>Index of the last spawn position that is not at the edge of the building area.</summary>
    const int LastInnerPosition = 3;

    /// <summary>Number of occupied spawn positions after which the search gives up.</summary>
    const int MaxOccupiedPositions = 16;

    readonly BuildBlueprint next = sequence.multipleBuildBlueprints[nextIndex];
    readonly float halfWidth = sequence.GetBuildBlueprintWidth(nextIndex) / 2;

    bool IsWide => next.buildComponenets.Count(static brick => brick.Transform.LocalPosition.Y < FirstLayerHeight) >= MinWideBrickCount;

    /// <summary>
    /// Coroutine that chooses a free spawn position for the next model. Checks one existing model per frame. If that model is in the way,
    /// starts again with another position.
    /// </summary>
    public IEnumerator<Wait> Run()
    {
        int occupiedPositionCount = 0;
        int blueprintIndex = 0;
        while (blueprintIndex < sequence.multipleBuildBlueprints.Length)
        {
            if (IsInTheWay(blueprintIndex))
            {
                occupiedPositionCount++;
                if (occupiedPositionCount == MaxOccupiedPositions) break;
                next.SpawnPosition = GetFollowingPosition(next.SpawnPosition);
                blueprintIndex = 0;
            }
            else blueprintIndex++;
            yield return Wait.NextFrame;
        }
        bool isAbandoned = occupiedPositionCount == MaxOccupiedPositions;
        if (isAbandoned) next.SpawnPosition = sequence.SetNextBestSpawnPosition();
    }

    int GetFollowingPosition(int spawnPosition)
    {
        int count = sequence.spawnPositions.Length;
        int following = (spawnPosition + 1) % count;
        bool isAtEdge = following is < FirstInnerPosition or > LastInnerPosition;
        return IsWide && isAtEdge ? Math.Min(FirstInnerPosition, count - 1) : following;
    }

    // Whether an existing model would overlap the next one at its current spawn position.
    bool IsInTheWay(int blueprintIndex)
    {
        var other = sequence.multipleBuildBlueprints[blueprintIndex];
        if (other == next || !other.Object.IsActive) return false;
        int spawnPosition = next.SpawnPosition;
        float otherHalfWidth = sequence.GetBuildBlueprintWidth(blueprintIndex) / 2;
        return sequence.IsSpawnPointInsideBuild(blueprintIndex, spawnPosition, otherHalfWidth)
            || sequence.IsSpawnPointTooClose(blueprintIndex, otherHalfWidth, spawnPosition, halfWidth)
            || sequence.IsSpawnPointTooClose(blueprintIndex, -otherHalfWidth, spawnPosition, halfWidth);
    }
}
