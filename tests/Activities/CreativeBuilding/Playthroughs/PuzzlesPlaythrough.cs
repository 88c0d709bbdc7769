namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Automated playthrough of the puzzle book, from which a door leads to free building.</summary>
sealed class PuzzlesPlaythrough() : BookPlaythrough(CreativeBuildingSet.PuzzlesName)
{
    protected override SceneNavigator CreateNavigator() => new BuildingDoorNavigator(SceneName);
}
