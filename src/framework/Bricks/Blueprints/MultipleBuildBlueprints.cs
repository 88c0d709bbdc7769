namespace Mobbi;

/// <summary>
/// Sequence of models that are rebuilt one after the other. Completed models stay in place, and the next model appears at a free position
/// beside them.
/// </summary>
public class MultipleBuildBlueprints : BuildBlueprint
{
    /// <summary>Maximum height at which a brick counts as part of the lowest layer of a model, in units.</summary>
    const float FirstLayer = .19f;

    /// <summary>
    /// Minimum number of bricks in the lowest layer at which a model counts as wide. Wide models are not placed at the outer positions.
    /// </summary>
    const int MinWideBrickCount = 2;

    const int FirstOuterPlace = 4;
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

    /// <summary>The bricks remain children of their models.</summary>
    public override void RemoveOldBuild() => Building.AnchoredKiroBricks.Clear();

    public void ResetMultipleBuild()
    {
        foreach (var model in multipleBuildBlueprints) model.Object.IsActive = false;
        buildCount = 0;
    }

    /// <summary>Returns the width of a model including a small margin, in units.</summary>
    /// <param name="model">Index of the model.</param>
    public float GetBuildBlueprintWidth(int model)
    {
        const float Margin = .1f;
        float left = float.PositiveInfinity;
        float right = float.NegativeInfinity;
        foreach (var brick in multipleBuildBlueprints[model].buildComponenets)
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

    public bool IsSpawnPointInsideBuild(int model, int spawnPoint, float halfWidth) =>
        MathF.Abs(spawnPositions[spawnPoint].Position.X - multipleBuildBlueprints[model].Transform.Position.X) < halfWidth;

    /// <summary>Whether a spawn position for the next model is too close to one side of an existing model.</summary>
    /// <param name="side">Offset from the centre of the existing model to its side. Negative for the left side.</param>
    /// <param name="halfWidth">Half the width of the new model.</param>
    public bool IsSpawnPointTooClose(int model, float side, int spawnPoint, float halfWidth) =>
        Distance(multipleBuildBlueprints[model].Transform.Position.Add(x: side), spawnPoint) < halfWidth;

    /// <summary>Returns the index of a random spawn position that is far enough from all existing models, or 0 if there is none.</summary>
    public int SetNextBestSpawnPosition()
    {
        float width = GetBuildBlueprintWidth(buildCount);
        return Enumerable.Range(0, spawnPositions.Length).Where(IsFree).RandomElement(defaultValue: 0);

        bool IsFree(int position) => !multipleBuildBlueprints.Any(model =>
            model != Next && model.Object.IsActive && Distance(model.Transform.Position, position) < width);
    }

    protected override void OnCreated()
    {
        foreach (var model in multipleBuildBlueprints) model.Object.IsActive = false;
        base.OnCreated();
    }

    IEnumerator<Wait> SpawnNext()
    {
        var next = Next;
        yield return Wait.For(FindPlaceFor(next));
        controller.PlayMultiBlueprintSpawnAudio();
        next.Object.IsActive = true;
        next.Initialize(controller);
        next.ExplodeBlocks();
    }

    // Coroutine that finds a free position for the next model. Checks one existing model per frame. If that model is in the way, restarts
    // with another position.
    IEnumerator<Wait> FindPlaceFor(BuildBlueprint next)
    {
        float halfWidth = GetBuildBlueprintWidth(buildCount) / 2;
        int lowestLayerCount = next.buildComponenets.Count(static brick => brick.Transform.LocalPosition.Y < FirstLayer);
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
                next.SpawnPosition = GetNextPlace(next.SpawnPosition, isWide);
                modelIndex = 0;
            }
            else modelIndex++;
            yield return Wait.NextFrame;
        }
    }

    int GetNextPlace(int place, bool isWide)
    {
        int next = (place + 1) % spawnPositions.Length;
        bool isOuterPlace = next is 0 or >= FirstOuterPlace;
        return isWide && isOuterPlace ? Math.Min(1, spawnPositions.Length - 1) : next;
    }

    bool IsInTheWay(int modelIndex, int place, float halfWidth)
    {
        var other = multipleBuildBlueprints[modelIndex];
        if (other == Next || !other.Object.IsActive) return false;
        float otherHalfWidth = GetBuildBlueprintWidth(modelIndex) / 2;
        return IsSpawnPointInsideBuild(modelIndex, place, otherHalfWidth)
            || IsSpawnPointTooClose(modelIndex, otherHalfWidth, place, halfWidth)
            || IsSpawnPointTooClose(modelIndex, -otherHalfWidth, place, halfWidth);
    }

    float Distance(Vector3 from, int place) => Vector2.Distance(from.AsVector2(), spawnPositions[place].Position.AsVector2());
}
