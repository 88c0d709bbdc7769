namespace Mobbi.ConstructionSite;

/// <summary>Brick house for the player to build. Its bricks are hidden at first, and then fly off the truck one by one.</summary>
public sealed class BuildItBuildBlueprint : BuildBlueprint
{
    /// <summary>Interval at which bricks fly off the truck, in seconds.</summary>
    const float DelayBetweenBlocks = .4f;

    /// <summary>
    /// Minimum distance from the last brick of the row to the edge of the screen, in units. A brick beyond the edge would be dropped in
    /// again.
    /// </summary>
    const float RowEndMargin = .1f;

    public BuildItBuildBlueprint() => firstRowHeightRange = .15f;

    /// <summary>X coordinate of the right end of the row of loose bricks, in world space.</summary>
    public float RowEnd => MathF.Min(BuildItController.Instance.HighBound, ScreenRightBounds.X - RowEndMargin);

    /// <summary>
    /// Returns the brick that the player must remove before placing the next brick of the house, or null if there is none. It either
    /// occupies the target position or stands on the next brick.
    /// </summary>
    public BuildItKiroBrick? FindBlockingBrick()
    {
        // Returns null while a brick is moving, because it may be about to clear the way.
        if (!FullyExploded || IsBuildComplete || TappedBlock.IsAlive()) return null;
        var marker = BrickPositions[GetTapPosition()];
        if (FindNextBrick(marker.AcceptableBrick.SimilarBlocks) is not { } next) return null;
        var placedBricks = GetPlacedBricks();
        var covered = next.IsAnchoredBlocked ? next as BuildItKiroBrick : null;
        var overlapping = FindOverlappingBrick(next, marker.Transform.Position, placedBricks);
        var blocking = covered ?? overlapping;
        return blocking is null ? null : GetTopOfStack(blocking, placedBricks);
    }

    /// <summary>Returns the first loose brick, or else the first brick that the player can still move. Null if there is none.</summary>
    static FreeBuildKiroBrick? FindNextBrick(List<FreeBuildKiroBrick> fittingBricks) =>
        fittingBricks.Find(static brick => !brick.IsClicked) ?? fittingBricks.Find(static brick => !brick.IsLocked);

    List<BuildItKiroBrick> GetPlacedBricks()
    {
        var bricks = buildComponenets.OfType<BuildItKiroBrick>();
        return [.. bricks.Where(static brick => brick is { IsClicked: true, IsDragged: false })];
    }

    /// <summary>Returns the placed brick that another brick would overlap at a target position, or null if there is none.</summary>
    static BuildItKiroBrick? FindOverlappingBrick(FreeBuildKiroBrick brickToPlace, Vector3 position, List<BuildItKiroBrick> placedBricks)
    {
        // Moves only the outline of the brick, and then moves it back.
        brickToPlace.UpdateWorldOutline(position.X, position.Y);
        var overlapping = placedBricks.Find(brick => brick != brickToPlace && Overlap(brickToPlace, brick));
        brickToPlace.UpdateWorldOutline();
        return overlapping;

        static bool Overlap(FreeBuildKiroBrick first, FreeBuildKiroBrick second) =>
            GeometryClasses.DoOutlinesCollide(first.OutlineWorld, second.OutlineWorld);
    }

    /// <summary>Returns the top brick of the stack on a brick, or the brick itself if nothing stands on it.</summary>
    static BuildItKiroBrick GetTopOfStack(BuildItKiroBrick brick, List<BuildItKiroBrick> placedBricks)
    {
        var top = brick;
        while (top.IsAnchoredBlocked)
        {
            var above = placedBricks.Find(other => other.IsStandingOn(top));
            if (above is null) break;
            top = above;
        }
        return top;
    }

    /// <summary>
    /// Prompts an idle player by shaking the blocking brick, or with the usual prompt if there is none. Has no effect while the large
    /// picture of the house covers the scene.
    /// </summary>
    public override void HandleTimeOut()
    {
        if (BuildItController.Instance.buildItUIController.IsMaximized) return;
        if (FindBlockingBrick() is { } brick) brick.ShakeAsPrompt();
        else base.HandleTimeOut();
    }

    protected override void Appear(IFreeBuildController controller)
    {
        newBase = BuildItController.Instance.brickBuildingBase;
        foreach (var brick in buildComponenets) brick.InitializeBrick(controller, isExtraBrick: false);
        InitializeBlocks();
    }

    protected override IEnumerator<Wait> ExplodeBlocksCoroutine()
    {
        if (isExploded) yield break;
        isExploded = true;
        List<BuildItKiroBrick> row = [.. buildComponenets.OfType<BuildItKiroBrick>()];
        GameRandom.Shuffle(row);
        ArrangeInRow(row);
        // Uses a different order, so that the row is not filled from left to right.
        List<BuildItKiroBrick> explosionOrder = [.. row];
        GameRandom.Shuffle(explosionOrder);
        foreach (var brick in explosionOrder)
        {
            brick.ExplodeBlock();
            yield return Wait.Seconds(DelayBetweenBlocks);
        }
        BuildItController.Instance.buildItTruck.DriveOff();
        FullyExploded = true;
        ResetTimeout();
    }

    /// <summary>
    /// Assigns landing positions that put all bricks of the house in a single row. The player could neither tap nor pick up a brick covered
    /// by another one.
    /// </summary>
    void ArrangeInRow(List<BuildItKiroBrick> row)
    {
        var site = BuildItController.Instance;
        float width = row.Sum(static brick => brick.Width + LooseBrickRow.Clearance);
        float minLeft = site.RowStart - row[0].Width / 2;
        float maxLeft = RowEnd + row[^1].Width / 2 - width;
        float centre = BrickBuilding.Instance.Transform.Position.X + 1 + GameRandom.Range(-1, 1f);
        float left = Math.Clamp(centre - width / 2, minLeft, MathF.Max(minLeft, maxLeft));
        foreach (var brick in row)
        {
            brick.LandingX = left + brick.Width / 2;
            left += brick.Width + LooseBrickRow.Clearance;
        }
    }
}
