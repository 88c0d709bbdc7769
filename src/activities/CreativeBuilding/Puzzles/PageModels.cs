namespace Mobbi.CreativeBuilding;

/// <summary>Group of models on a single page. Their bricks stay on the page while the player looks at others.</summary>
public sealed class PageModels : MultipleBuildBlueprints
{
    public override void RemoveOldBuild()
    {
        foreach (var model in multipleBuildBlueprints) model.RemoveOldBuild();
    }
}
