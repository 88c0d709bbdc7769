namespace Mobbi.CreativeBuilding;

/// <summary>
/// Component for a group of brick models on the same page of the puzzle book. Their bricks stay there while the player looks at other
/// pages.
/// </summary>
public sealed class MultiplePageBlueprints : MultipleBuildBlueprints
{
    public override void RemoveOldBuild()
    {
        foreach (var blueprint in multipleBuildBlueprints) blueprint.RemoveOldBuild();
    }
}
