using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

/// <summary>Automated playthrough of the puzzle book that is connected to free building.</summary>
sealed class PuzzlesPlaythrough() : BookPlaythrough(CreativeBuildingSet.PuzzlesName)
{
    protected override SceneNavigator CreateNavigator() => new BuildingDoorNavigator(SceneName);
}
