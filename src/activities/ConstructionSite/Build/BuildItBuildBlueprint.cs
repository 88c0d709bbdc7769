namespace Mobbi.ConstructionSite;

/// <summary>A house whose bricks are hidden at first, and fly off the truck one by one.</summary>
public sealed class BuildItBuildBlueprint : BuildBlueprint
{
    const float DelayBetweenBlocks = .4f;

    public BuildItBuildBlueprint() => firstRowHeightRange = .15f;

    /// <summary>The brick that has to go before the next one finds room: a roof that came too early, or what stands on it.</summary>
    public BuildItKiroBrick? InTheWay
    {
        get
        {
            // One that is on its way may be what clears it.
            if (!FullyExploded || IsBuildComplete || TappedBlock.IsAlive()) return null;
            var spot = BrickPositions[GetTapPosition()];
            if (spot.AcceptableBrick!.SimilarBlocks.Find(static brick => !brick.IsClicked) is not { } next) return null;
            next.UpdateWorldOutline(spot.Transform.Position.X, spot.Transform.Position.Y);
            var placed = buildComponenets.OfType<BuildItKiroBrick>().Where(static brick => brick is { IsClicked: true, IsDragged: false }).ToList();
            var inTheWay = placed.Find(brick => GeometryClasses.DoOutlinesCollide(next.OutlineWorld, brick.OutlineWorld));
            next.UpdateWorldOutline();
            while (inTheWay is { IsAnchoredBlocked: true } && placed.Find(brick => brick.StandsOn(inTheWay)) is { } above) inTheWay = above;
            return inTheWay;
        }
    }

    /// <summary>A child is shown what has to go before it is shown what comes next.</summary>
    public override void HandleTimeOut()
    {
        if (InTheWay is { } brick) brick.CallAttention();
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
        List<FreeBuildKiroBrick> load = [.. buildComponenets];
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
}
