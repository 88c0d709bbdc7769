namespace Mobbi.CreativeBuilding;

/// <summary>Models of a page with more than one. Their bricks stay on the page while the player looks at others.</summary>
public sealed class PageModels : MultipleBuildBlueprints
{
    public override void RemoveOldBuild()
    {
        foreach (var model in multipleBuildBlueprints) model.RemoveOldBuild();
    }
}
