namespace Mobbi.ConstructionSite;

/// <summary>Model of a house. Its bricks are hidden at first, and fly off the truck one by one.</summary>
public sealed class BuildItBuildBlueprint : BuildBlueprint
{
    /// <summary>Time between two bricks that fly off the truck, in seconds.</summary>
    const float DelayBetweenBlocks = .4f;

    public BuildItBuildBlueprint() => firstRowHeightRange = .15f;

    /// <summary>
    /// The brick that the player has to remove before the next one can be placed, or null. It either covers the next target position or
    /// stands on the next brick.
    /// </summary>
    public BuildItKiroBrick? BlockingBrick
    {
        get
        {
            // A brick that is still moving may be about to clear the way.
            if (!FullyExploded || IsBuildComplete || TappedBlock.IsAlive()) return null;
            var marker = BrickPositions[GetTapPosition()];
            var fittingBricks = marker.AcceptableBrick.SimilarBlocks;
            var next = fittingBricks.Find(static brick => !brick.IsClicked) ?? fittingBricks.Find(static brick => !brick.IsLocked);
            if (next is null) return null;

            var placedBricks = buildComponenets.OfType<BuildItKiroBrick>()
                .Where(static brick => brick is { IsClicked: true, IsDragged: false }).ToList();
            var blocking = next.IsAnchoredBlocked ? next as BuildItKiroBrick : null;
            next.UpdateWorldOutline(marker.Transform.Position.X, marker.Transform.Position.Y);
            blocking ??= placedBricks.Find(brick =>
                brick != next && GeometryClasses.DoOutlinesCollide(next.OutlineWorld, brick.OutlineWorld));
            next.UpdateWorldOutline();
            return blocking is null ? null : GetTopOfStack(blocking, placedBricks);
        }
    }

    /// <summary>
    /// Shakes the blocking brick or, if there is none, shows the usual hint. While the large picture covers the scene, there is no hint.
    /// </summary>
    public override void HandleTimeOut()
    {
        if (BuildItController.Instance.buildItUIController.ReferenceImageMaximized) return;
        if (BlockingBrick is { } brick) brick.ShakeForAttention();
        else base.HandleTimeOut();
    }

    protected override void Appear(IFreeBuildController controller)
    {
        newBase = BuildItController.Instance.brickBuildingBase;
        foreach (var brick in buildComponenets) brick.InitializeBrick(controller, false);
        InitializeBlocks();
    }

    protected override IEnumerator<Wait> ExplodeBlocksCoroutine()
    {
        if (isExploded) yield break;
        isExploded = true;
        List<BuildItKiroBrick> bricks = [.. buildComponenets.OfType<BuildItKiroBrick>()];
        Chance.Shuffle(bricks);
        LineUp(bricks);
        // Shuffled again, so that the row does not fill up from left to right.
        Chance.Shuffle(bricks);
        foreach (var brick in bricks)
        {
            brick.ExplodeBlock();
            yield return Wait.Seconds(DelayBetweenBlocks);
        }
        BuildItController.Instance.buildItTruck.DriveOff();
        FullyExploded = true;
        ResetTimeout();
    }

    /// <summary>Returns the topmost of the bricks that stand on a brick, or the brick itself if nothing stands on it.</summary>
    static BuildItKiroBrick GetTopOfStack(BuildItKiroBrick brick, List<BuildItKiroBrick> placedBricks)
    {
        var top = brick;
        while (top.IsAnchoredBlocked)
        {
            var above = placedBricks.Find(other => other.StandsOn(top));
            if (above is null) break;
            top = above;
        }
        return top;
    }

    /// <summary>
    /// Assigns a landing position in a single row to each brick. If bricks lay on each other, the lower ones could not be tapped or picked
    /// up by the crane.
    /// </summary>
    static void LineUp(List<BuildItKiroBrick> row)
    {
        var site = BuildItController.Instance;
        float width = row.Sum(static brick => brick.Width + BuildItKiroBrick.Clearance);
        float minLeft = site.RowStart - row[0].Width / 2;
        float maxLeft = site.HighBound + row[^1].Width / 2 - width;
        float centre = BrickBuilding.Instance.Transform.Position.X + 1 + Chance.Range(-1, 1f);
        float left = Math.Clamp(centre - width / 2, minLeft, MathF.Max(minLeft, maxLeft));
        foreach (var brick in row)
        {
            brick.Landing = left + brick.Width / 2;
            left += brick.Width + BuildItKiroBrick.Clearance;
        }
    }
}
