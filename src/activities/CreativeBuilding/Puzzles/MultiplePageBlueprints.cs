namespace Mobbi.CreativeBuilding;

/// <summary>
/// Group of brick models on the same page of the puzzle book. Their bricks stay on the page while the player looks at other pages.
/// </summary>
public sealed class MultiplePageBlueprints : MultipleBuildBlueprints
{
    public override void RemoveOldBuild()
    {
        foreach (var blueprint in multipleBuildBlueprints) blueprint.RemoveOldBuild();
    }
}
