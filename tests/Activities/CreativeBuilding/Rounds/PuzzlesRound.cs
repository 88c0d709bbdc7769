using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

sealed class PuzzlesRound() : BookRound(CreativeBuildingSet.PuzzlesName)
{
    protected override Tour NewTour() => new DoorTour(SceneName);
}
