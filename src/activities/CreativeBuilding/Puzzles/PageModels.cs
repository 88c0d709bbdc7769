namespace Mobbi.CreativeBuilding;

/// <summary>The models of a page that has several. Their bricks stay on it too.</summary>
public sealed class PageModels : MultipleBuildBlueprints
{
    public override void RemoveOldBuild()
    {
        foreach (var model in multipleBuildBlueprints) model.RemoveOldBuild();
    }
}
