namespace Mobbi.ConstructionSite;

/// <summary>A house whose bricks are hidden at first, and fly off the truck one by one.</summary>
public sealed class BuildItBuildBlueprint : BuildBlueprint
{
    const float DelayBetweenBlocks = .4f;

    public BuildItBuildBlueprint() => firstRowHeightRange = .15f;

    /// <summary>
    /// The brick that has to go before the next one finds room, or can be taken: a roof that came too early, or what stands on it.
    /// </summary>
    public BuildItKiroBrick? BlockingBrick
    {
        get
        {
            // One that is on its way may be what clears it.
            if (!FullyExploded || IsBuildComplete || TappedBlock.IsAlive()) return null;
            var spot = BrickPositions[GetTapPosition()];
            var fitting = spot.AcceptableBrick.SimilarBlocks;
            var next = fitting.Find(static brick => !brick.IsClicked) ?? fitting.Find(static brick => !brick.IsLocked);
            if (next is null) return null;
            var placed = buildComponenets.OfType<BuildItKiroBrick>().Where(static brick => brick is { IsClicked: true, IsDragged: false })
                .ToList();
            var inTheWay = next.IsAnchoredBlocked ? next as BuildItKiroBrick : null;
            next.UpdateWorldOutline(spot.Transform.Position.X, spot.Transform.Position.Y);
            inTheWay ??= placed.Find(brick => brick != next && GeometryClasses.DoOutlinesCollide(next.OutlineWorld, brick.OutlineWorld));
            next.UpdateWorldOutline();
            while (inTheWay is { IsAnchoredBlocked: true } && placed.Find(brick => brick.StandsOn(inTheWay)) is { } above) inTheWay = above;
            return inTheWay;
        }
    }

    /// <summary>A child is shown what has to go before it is shown what comes next, and nothing behind the large picture.</summary>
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
        List<BuildItKiroBrick> load = [.. buildComponenets.OfType<BuildItKiroBrick>()];
        Chance.Shuffle(load);
        LineUp(load);
        Chance.Shuffle(load);
        foreach (var brick in load)
        {
            brick.ExplodeBlock();
            yield return Wait.Seconds(DelayBetweenBlocks);
        }
        BuildItController.Instance.buildItTruck.DriveOff();
        FullyExploded = true;
        ResetTimeout();
    }

    /// <summary>Gives each brick its place in one row, for a tap or the hook could not get at one that lies under another.</summary>
    static void LineUp(List<BuildItKiroBrick> row)
    {
        var site = BuildItController.Instance;
        float first = row[0].Width / 2;
        float last = row[^1].Width / 2;
        float width = row.Sum(static brick => brick.Width + BuildItKiroBrick.Clearance);
        float low = site.RowStart - first;
        float height = site.HighBound + last - width;
        float left = Math.Clamp(BrickBuilding.Instance.Transform.Position.X + 1 + Chance.Range(-1, 1f) - width / 2, low,
            MathF.Max(low, height));
        foreach (var brick in row)
        {
            brick.Landing = left + brick.Width / 2;
            left += brick.Width + BuildItKiroBrick.Clearance;
        }
    }
}
