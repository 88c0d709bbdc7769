using static Mobbi.ConstructionSite.Tests.BuildActions;

namespace Mobbi.ConstructionSite.Tests;

public sealed class FinishedHouseTests
{
    [Fact]
    public void Leaving_during_the_celebration_starts_only_one_new_house()
    {
        var (play, controller, house) = DeliverHouse(seed: 1);
        PlaceFirstBricks(play, house, count: house.BrickPositions.Count);
        Assert.True(house.IsBuildComplete);

        play.Tap("Right arrow").Wait(1.5f).Tap("Left arrow").WaitUntil(() => controller.ActiveBuild is not null);
        var nextHouse = controller.ActiveBuild;
        play.Wait(8);

        Assert.Same(nextHouse, controller.ActiveBuild);
    }
}
