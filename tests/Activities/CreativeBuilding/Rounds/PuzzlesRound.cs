using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

/// <summary>Automated playthrough of the puzzle book that is connected to free building.</summary>
sealed class PuzzlesRound() : BookRound(CreativeBuildingSet.PuzzlesName)
{
    protected override Tour NewTour() => new DoorTour(SceneName);
}
