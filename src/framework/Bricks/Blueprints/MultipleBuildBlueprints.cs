namespace Mobbi;

/// <summary>
/// Sequence of models that are rebuilt one after the other. Completed models stay in place, and the next model appears at a free position
/// beside them.
/// </summary>
public class MultipleBuildBlueprints : BuildBlueprint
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
    const int MaxAttempts = 16;

    public BuildBlueprint[] multipleBuildBlueprints = [];

    /// <summary>Number of models that the player has completed. Also the index of the current model.</summary>
    int buildCount;

    /// <summary>Model that the player is currently rebuilding.</summary>
    public BuildBlueprint Next => multipleBuildBlueprints[buildCount];

    public override void Initialize(IFreeBuildController controller)
    {
        this.controller = controller;
        buildCount = 0;
        Transform.Position = spawnPositions[SpawnPosition].Position;
        Next.Object.IsActive = true;
        Next.Initialize(controller);
    }

    public override void ExplodeBlocks()
    {
        if (buildCount < multipleBuildBlueprints.Length) Next.ExplodeBlocks();
    }

    /// <summary>Completes the current model, and continues with the next one.</summary>
    public override void Complete()
    {
        buildCount++;
        CancelTimeout();
        IsBuildComplete = buildCount >= multipleBuildBlueprints.Length;
        if (IsBuildComplete) controller.Celebrate();
        else RunCoroutine(SpawnNext());
    }

    /// <summary>Clears the list of placed bricks. The bricks remain children of their models.</summary>
    public override void RemoveOldBuild() => Building.AnchoredKiroBricks.Clear();

    public void ResetMultipleBuild()
    {
        foreach (var blueprint in multipleBuildBlueprints) blueprint.Object.IsActive = false;
        buildCount = 0;
    }

    /// <summary>Returns the width of a model including a small margin, in units.</summary>
    /// <param name="blueprintIndex">Index of the model.</param>
    public float GetBuildBlueprintWidth(int blueprintIndex)
    {
        const float Margin = .1f;
        float left = float.PositiveInfinity;
        float right = float.NegativeInfinity;
        foreach (var brick in multipleBuildBlueprints[blueprintIndex].buildComponenets)
        {
            if (!brick.IsAlive()) continue;
            foreach (var corner in brick.polygonCollider2d.AliveOrNull()?.Corners ?? [])
            {
                float x = brick.Transform.Position.X + corner.X;
                left = MathF.Min(left, x);
                right = MathF.Max(right, x);
            }
        }
        return left > right ? 0 : right - left + Margin;
    }

    public bool IsSpawnPointInsideBuild(int modelIndex, int spawnPointIndex, float halfWidth) =>
        MathF.Abs(spawnPositions[spawnPointIndex].Position.X - multipleBuildBlueprints[modelIndex].Transform.Position.X) < halfWidth;

    /// <summary>Whether a spawn position for the next model is too close to one side of an existing model.</summary>
    /// <param name="offsetX">Offset from the centre of the existing model to its side. Negative for the left side.</param>
    /// <param name="halfWidth">Half the width of the new model.</param>
    public bool IsSpawnPointTooClose(int modelIndex, float offsetX, int spawnPointIndex, float halfWidth) =>
        GetDistance(multipleBuildBlueprints[modelIndex].Transform.Position.Add(x: offsetX), spawnPointIndex) < halfWidth;

    /// <summary>Returns the index of a random spawn position that is far enough from all existing models, or 0 if there is none.</summary>
    public int SetNextBestSpawnPosition()
    {
        float width = GetBuildBlueprintWidth(buildCount);
        return Enumerable.Range(0, spawnPositions.Length).Where(IsFree).RandomElement(defaultValue: 0);

        bool IsFree(int spawnPoint) => !multipleBuildBlueprints.Any(blueprint =>
            blueprint != Next && blueprint.Object.IsActive && GetDistance(blueprint.Transform.Position, spawnPoint) < width);
    }

    protected override void OnCreated()
    {
        foreach (var blueprint in multipleBuildBlueprints) blueprint.Object.IsActive = false;
        base.OnCreated();
    }

    IEnumerator<Wait> SpawnNext()
    {
        var next = Next;
        yield return Wait.For(FindSpawnPointFor(next));
        controller.PlayMultiBlueprintSpawnAudio();
        next.Object.IsActive = true;
        next.Initialize(controller);
        next.ExplodeBlocks();
    }

    // Coroutine that finds a free spawn position for the next model. Checks one existing model per frame. If that model is in the way,
    // restarts with another position.
    IEnumerator<Wait> FindSpawnPointFor(BuildBlueprint next)
    {
        float halfWidth = GetBuildBlueprintWidth(buildCount) / 2;
        int lowestLayerCount = next.buildComponenets.Count(static brick => brick.Transform.LocalPosition.Y < FirstLayerHeight);
        bool isWide = lowestLayerCount >= MinWideBrickCount;
        int attempts = 0;
        int modelIndex = 0;
        while (modelIndex < multipleBuildBlueprints.Length)
        {
            if (IsInTheWay(modelIndex, next.SpawnPosition, halfWidth))
            {
                attempts++;
                if (attempts == MaxAttempts)
                {
                    next.SpawnPosition = SetNextBestSpawnPosition();
                    yield break;
                }
                next.SpawnPosition = GetNextSpawnPoint(next.SpawnPosition, isWide);
                modelIndex = 0;
            }
            else modelIndex++;
            yield return Wait.NextFrame;
        }
    }

    int GetNextSpawnPoint(int spawnPoint, bool isWide)
    {
        int next = (spawnPoint + 1) % spawnPositions.Length;
        bool isOuterPosition = next is 0 or >= FirstOuterPosition;
        return isWide && isOuterPosition ? Math.Min(1, spawnPositions.Length - 1) : next;
    }

    bool IsInTheWay(int modelIndex, int spawnPoint, float halfWidth)
    {
        var other = multipleBuildBlueprints[modelIndex];
        if (other == Next || !other.Object.IsActive) return false;
        float otherHalfWidth = GetBuildBlueprintWidth(modelIndex) / 2;
        return IsSpawnPointInsideBuild(modelIndex, spawnPoint, otherHalfWidth)
            || IsSpawnPointTooClose(modelIndex, otherHalfWidth, spawnPoint, halfWidth)
            || IsSpawnPointTooClose(modelIndex, -otherHalfWidth, spawnPoint, halfWidth);
    }

    float GetDistance(Vector3 from, int spawnPoint) =>
        Vector2.Distance(from.AsVector2(), spawnPositions[spawnPoint].Position.AsVector2());
}
