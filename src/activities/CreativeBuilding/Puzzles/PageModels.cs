namespace Mobbi.CreativeBuilding;

/// <summary>Group of models on the same page. Their bricks stay there while the player looks at other pages.</summary>
public sealed class PageModels : MultipleBuildBlueprints
{
    public override void RemoveOldBuild()
    {
        foreach (var model in multipleBuildBlueprints) model.RemoveOldBuild();
    }
}
