namespace Mobbi;

/// <summary>Search for a free spawn position for the next model of a sequence, which takes several frames.</summary>
/// <param name="sequence">All models, of which some may already be in place.</param>
/// <param name="nextIndex">Index of the next model.</param>
sealed class SpawnPointSearch(MultipleBuildBlueprints sequence, int nextIndex)
{
    /// <summary>Maximum height at which a brick counts as part of the lowest layer of a model, in units.</summary>
    const float FirstLayerHeight = .19f;

    /// <summary>
    /// Minimum number of bricks in the lowest layer at which a model counts as wide. Wide models are not placed at the edges of the
    /// building area.
    /// </summary>
    const int MinWideBrickCount = 2;

    /// <summary>
    /// Index of the first spawn position at the edge of the building area. The position with index 0 is also at the edge.
    /// </summary>
    const int FirstOuterPosition = 4;

    /// <summary>Number of occupied spawn positions after which the search for a free one is abandoned.</summary>
    const int MaxOccupiedPositions = 16;

    readonly BuildBlueprint next = sequence.multipleBuildBlueprints[nextIndex];
    readonly float halfWidth = sequence.GetBuildBlueprintWidth(nextIndex) / 2;

    bool IsWide => next.buildComponenets.Count(static brick => brick.Transform.LocalPosition.Y < FirstLayerHeight) >= MinWideBrickCount;

    /// <summary>
    /// Coroutine that moves the next model to a free spawn position. Checks one existing model per frame. If that model is in the way,
    /// restarts with another position.
    /// </summary>
    public IEnumerator<Wait> Run()
    {
        int occupiedCount = 0;
        int clearBlueprintCount = 0;
        while (clearBlueprintCount < sequence.multipleBuildBlueprints.Length)
        {
            bool isFreeSoFar = !IsInTheWay(blueprintIndex: clearBlueprintCount);
            if (isFreeSoFar) clearBlueprintCount++;
            else
            {
                occupiedCount++;
                if (occupiedCount == MaxOccupiedPositions)
                {
                    next.SpawnPosition = sequence.SetNextBestSpawnPosition();
                    yield break;
                }
                next.SpawnPosition = GetFollowingPosition(next.SpawnPosition);
                clearBlueprintCount = 0;
            }
            yield return Wait.NextFrame;
        }
    }

    int GetFollowingPosition(int spawnPosition)
    {
        int count = sequence.spawnPositions.Length;
        int following = (spawnPosition + 1) % count;
        bool isAtEdge = following is 0 or >= FirstOuterPosition;
        return IsWide && isAtEdge ? Math.Min(1, count - 1) : following;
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
