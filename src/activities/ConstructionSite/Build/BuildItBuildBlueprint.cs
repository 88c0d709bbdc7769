namespace Mobbi.ConstructionSite;

/// <summary>A house whose bricks are hidden at first, and fly off the truck one by one.</summary>
public sealed class BuildItBuildBlueprint : BuildBlueprint
{
    const float DelayBetweenBlocks = .4f;

    public BuildItBuildBlueprint() => firstRowHeightRange = .15f;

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
