namespace Mobbi.NumberTrain.Tests;

public sealed class BuildingStationTests : TrainFixture
{
    [Fact]
    public void A_rider_shows_how_to_build_and_carries_a_brick_to_the_train()
    {
        var play = OpenStation("Build");
        var building = BrickBuilding.Instance;
        int initialBrickCount = building.AnchoredKiroBricks.Count;

        play.WaitUntil(() => Leo.pickUpBrickParent.GetInChildren<KiroBrick>() is not null, timeout: 5).Wait(2);

        var carriedBrick = Leo.pickUpBrickParent.GetInChildren<KiroBrick>()!;
        Assert.InRange(carriedBrick.Transform.Position.X - Leo.Transform.Position.X, -1, 1);
        play.WaitUntil(() => building.AnchoredKiroBricks.Count > initialBrickCount, timeout: 8);

        play.WaitUntil(() => !Leo.IsBusy);
        Assert.True(Leo.Transform.Forward.Z < 0, "The rider stands with its back to the player.");
    }
}
