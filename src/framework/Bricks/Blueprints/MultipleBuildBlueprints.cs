namespace Mobbi;

/// <summary>
/// Series of building puzzles, in which the player rebuilds one model after the other. Completed models stay in place, and the next one
/// appears at a free position beside them.
/// </summary>
public class MultipleBuildBlueprints : BuildBlueprint
{
    public BuildBlueprint[] multipleBuildBlueprints = [];

    /// <summary>Number of completed models, which is also the index of the current model.</summary>
    int buildCount;

    /// <summary>The current model, which the player is rebuilding.</summary>
    public BuildBlueprint Next => multipleBuildBlueprints[buildCount];

    protected override void OnCreated()
    {
        HideAll();
        base.OnCreated();
    }

    public override void Initialize(IFreeBuildController controller)
    {
        this.controller = controller;
        buildCount = 0;
        Transform.Position = spawnPositions[SpawnPosition].Position;
        Show(Next);
    }

    void Show(BuildBlueprint blueprint)
    {
        blueprint.Object.IsActive = true;
        blueprint.Initialize(controller);
    }

    void HideAll()
    {
        foreach (var blueprint in multipleBuildBlueprints) blueprint.Object.IsActive = false;
    }

    public override void ExplodeBlocks()
    {
        if (buildCount < multipleBuildBlueprints.Length) Next.ExplodeBlocks();
    }

    /// <summary>Completes the current model and continues with the next one. After the last model, starts a celebration.</summary>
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
        Show(next);
        next.ExplodeBlocks();
    }

    /// <summary>Returns the index of a random spawn position that is far enough from all existing models, or 0 if there is none.</summary>
    public int SetNextBestSpawnPosition()
    {
        float width = GetBuildBlueprintWidth(buildCount);
        return Enumerable.Range(0, spawnPositions.Length).Where(IsFree).RandomElement(defaultValue: 0);

        bool IsFree(int spawnPointIndex) => !multipleBuildBlueprints.Any(blueprint =>
            blueprint != Next && blueprint.Object.IsActive && GetDistance(blueprint.Transform.Position, spawnPointIndex) < width);
    }

    public bool IsSpawnPointInsideBuild(int blueprintIndex, int spawnPointIndex, float halfWidth) =>
        MathF.Abs(spawnPositions[spawnPointIndex].Position.X - multipleBuildBlueprints[blueprintIndex].Transform.Position.X) < halfWidth;

    /// <summary>Whether a spawn position for the next model is too close to one side of an existing model.</summary>
    /// <param name="offsetX">Offset from the centre of the existing model to its side. Negative for the left side.</param>
    /// <param name="halfWidth">Half the width of the new model.</param>
    public bool IsSpawnPointTooClose(int blueprintIndex, float offsetX, int spawnPointIndex, float halfWidth) =>
        GetDistance(multipleBuildBlueprints[blueprintIndex].Transform.Position.Add(x: offsetX), spawnPointIndex) < halfWidth;

    float GetDistance(Vector3 position, int spawnPointIndex) =>
        Vector2.Distance(position.AsVector2(), spawnPositions[spawnPointIndex].Position.AsVector2());

    /// <summary>Returns the width of a model including a small margin, in units.</summary>
    /// <param name="blueprintIndex">Index of the model.</param>
    public float GetBuildBlueprintWidth(int blueprintIndex)
    {
        const float Margin = .1f;
        var bricks = multipleBuildBlueprints[blueprintIndex].buildComponenets.Where(static brick => brick.IsAlive());
        float[] cornerXs = [.. bricks.SelectMany(GetCornerXs)];
        return cornerXs.Length == 0 ? 0 : cornerXs.Max() - cornerXs.Min() + Margin;
    }

    static IEnumerable<float> GetCornerXs(FreeBuildKiroBrick brick)
    {
        var corners = brick.polygonCollider2d.AliveOrNull()?.Corners ?? [];
        return corners.Select(corner => brick.Transform.Position.X + corner.X);
    }

    /// <summary>Clears the building's list of placed bricks. The bricks remain children of their models.</summary>
    public override void RemoveOldBuild() => Building.AnchoredKiroBricks.Clear();

    public void ResetMultipleBuild()
    {
        HideAll();
        buildCount = 0;
    }
}
