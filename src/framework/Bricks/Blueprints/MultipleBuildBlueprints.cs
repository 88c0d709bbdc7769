namespace Mobbi;

/// <summary>
/// Several models that are built one after the other. Those that are done stay, and the next one looks for a place beside them.
/// </summary>
public class MultipleBuildBlueprints : BuildBlueprint
{
    /// <summary>Bricks of a model below this height are its lowest layer.</summary>
    const float FirstLayer = .19f;

    /// <summary>A model with as many bricks in its lowest layer is wide, and stays away from the outer places.</summary>
    const int MinWideBrickCount = 2;

    const int FirstOuterPlace = 4;
    const int MaxAttempts = 16;

    public BuildBlueprint[] multipleBuildBlueprints = [];

    /// <summary>How many are done; also the index of the one that is being built.</summary>
    int buildCount;

    /// <summary>The one that is being built.</summary>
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

    /// <summary>The current model is done: on to the next one.</summary>
    public override void Complete()
    {
        buildCount++;
        CancelTimeout();
        IsBuildComplete = buildCount >= multipleBuildBlueprints.Length;
        if (IsBuildComplete) controller.Celebrate();
        else Run(SpawnNext());
    }

    /// <summary>The models keep their bricks.</summary>
    public override void RemoveOldBuild() => Building.AnchoredKiroBricks.Clear();

    public void ResetMultipleBuild()
    {
        foreach (var model in multipleBuildBlueprints) model.Object.IsActive = false;
        buildCount = 0;
    }

    /// <summary>From side to side, with a little air.</summary>
    public float GetBuildBlueprintWidth(int model)
    {
        var sides = multipleBuildBlueprints[model].buildComponenets.Where(static brick => brick.IsAlive())
            .SelectMany(static brick => brick.polygonCollider2d.OrNull()?.Corners ?? [],
                static (brick, corner) => brick.Transform.Position.X + corner.X)
            .ToArray();
        return sides.Length == 0 ? 0 : sides.Max() - sides.Min() + .1f;
    }

    public bool IsSpawnPointInsideBuild(int model, int spawnPoint, float halfWidth) =>
        MathF.Abs(spawnPositions[spawnPoint].Position.X - multipleBuildBlueprints[model].Transform.Position.X) < halfWidth;

    /// <param name="side">From the middle of the model to one of its sides: negative for the left one.</param>
    /// <param name="halfWidth">Of the model that is to stand there.</param>
    public bool IsSpawnPointTooClose(int model, float side, int spawnPoint, float halfWidth) =>
        Distance(multipleBuildBlueprints[model].Transform.Position.Add(x: side), spawnPoint) < halfWidth;

    /// <summary>Any place where no other model stands near; the first one if there is none.</summary>
    public int SetNextBestSpawnPosition()
    {
        float width = GetBuildBlueprintWidth(buildCount);
        return Enumerable.Range(0, spawnPositions.Length).Where(place => !multipleBuildBlueprints.Any(model =>
            model != Next && model.Object.IsActive && Distance(model.Transform.Position, place) < width)).RandomElement(0);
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

    // Looks at one of the other models a frame. If that is in the way, the next place is tried, and all are looked at anew.
    IEnumerator<Wait> FindPlaceFor(BuildBlueprint next)
    {
        float halfWidth = GetBuildBlueprintWidth(buildCount) / 2;
        bool isWide = next.buildComponenets.Count(static brick => brick.Transform.LocalPosition.Y < FirstLayer) >= MinWideBrickCount;
        int attempts = 0;
        for (int model = 0; model < multipleBuildBlueprints.Length; model++)
        {
            if (IsInTheWay(model, next.SpawnPosition, halfWidth))
            {
                if (++attempts == MaxAttempts)
                {
                    next.SpawnPosition = SetNextBestSpawnPosition();
                    yield break;
                }
                next.SpawnPosition = NextPlace(next.SpawnPosition, isWide);
                model = -1;
            }
            yield return Wait.Frame;
        }
    }

    int NextPlace(int place, bool isWide)
    {
        int next = (place + 1) % spawnPositions.Length;
        return isWide && next is 0 or >= FirstOuterPlace ? Math.Min(1, spawnPositions.Length - 1) : next;
    }

    bool IsInTheWay(int model, int place, float halfWidth)
    {
        var other = multipleBuildBlueprints[model];
        if (other == Next || !other.Object.IsActive) return false;
        float half = GetBuildBlueprintWidth(model) / 2;
        return IsSpawnPointInsideBuild(model, place, half) || IsSpawnPointTooClose(model, half, place, halfWidth)
            || IsSpawnPointTooClose(model, -half, place, halfWidth);
    }

    float Distance(Vector3 from, int place) => Vector2.Distance(from.AsVector2(), spawnPositions[place].Position.AsVector2());
}
