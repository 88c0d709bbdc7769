namespace Mobbi;

/// <summary>
/// Sequence of models that are rebuilt one after the other. Completed models stay in place, and the next model appears at a free position
/// beside them.
/// </summary>
public class MultipleBuildBlueprints : BuildBlueprint
{
    public BuildBlueprint[] multipleBuildBlueprints = [];

    /// <summary>Number of models that the player has completed. Also the index of the current model.</summary>
    int buildCount;

    /// <summary>Model that the player is currently rebuilding.</summary>
    public BuildBlueprint Next => multipleBuildBlueprints[buildCount];

    protected override void OnCreated()
    {
        foreach (var blueprint in multipleBuildBlueprints) blueprint.Object.IsActive = false;
        base.OnCreated();
    }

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

    IEnumerator<Wait> SpawnNext()
    {
        var next = Next;
        yield return Wait.For(new SpawnPointSearch(this, nextIndex: buildCount).Run());
        controller.PlayMultiBlueprintSpawnAudio();
        next.Object.IsActive = true;
        next.Initialize(controller);
        next.ExplodeBlocks();
    }

    /// <summary>Returns the index of a random spawn position that is far enough from all existing models, or 0 if there is none.</summary>
    public int SetNextBestSpawnPosition()
    {
        float width = GetBuildBlueprintWidth(buildCount);
        return Enumerable.Range(0, spawnPositions.Length).Where(IsFree).RandomElement(defaultValue: 0);

        bool IsFree(int spawnPoint) => !multipleBuildBlueprints.Any(blueprint =>
            blueprint != Next && blueprint.Object.IsActive && GetDistance(blueprint.Transform.Position, spawnPoint) < width);
    }

    public bool IsSpawnPointInsideBuild(int blueprintIndex, int spawnPointIndex, float halfWidth) =>
        MathF.Abs(spawnPositions[spawnPointIndex].Position.X - multipleBuildBlueprints[blueprintIndex].Transform.Position.X) < halfWidth;

    /// <summary>Whether a spawn position for the next model is too close to one side of an existing model.</summary>
    /// <param name="offsetX">Offset from the centre of the existing model to its side. Negative for the left side.</param>
    /// <param name="halfWidth">Half the width of the new model.</param>
    public bool IsSpawnPointTooClose(int blueprintIndex, float offsetX, int spawnPointIndex, float halfWidth) =>
        GetDistance(multipleBuildBlueprints[blueprintIndex].Transform.Position.Add(x: offsetX), spawnPointIndex) < halfWidth;

    float GetDistance(Vector3 from, int spawnPoint) =>
        Vector2.Distance(from.AsVector2(), spawnPositions[spawnPoint].Position.AsVector2());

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

    /// <summary>Clears the list of placed bricks. The bricks remain children of their models.</summary>
    public override void RemoveOldBuild() => Building.AnchoredKiroBricks.Clear();

    public void ResetMultipleBuild()
    {
        foreach (var blueprint in multipleBuildBlueprints) blueprint.Object.IsActive = false;
        buildCount = 0;
    }
}
