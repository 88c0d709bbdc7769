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

    [Fact]
    public void A_brick_dropped_from_above_lands_on_an_empty_carriage()
    {
        var play = OpenStation("Build");
        var carriage = Train.carriages[2].Transform.Position;

        play.Drag("Brick menu item", to: carriage + new Vector3(0, 3, 0)).Wait(2);

        Assert.Contains(BrickBuilding.Instance.AnchoredKiroBricks.Except(Train.CarriageBricks),
            brick => MathF.Abs(brick.Transform.Position.X - carriage.X) < 1);
    }

    [Fact]
    public void A_brick_cannot_be_pulled_out_from_under_another_one_while_the_train_moves()
    {
        var play = OpenStation("Build");
        var carriage = Train.carriages[2].Transform.Position;
        play.Drag("Brick menu item", to: carriage + new Vector3(0, 3, 0)).Wait(2);
        play.Drag("Brick menu item", to: carriage + new Vector3(0, 4, 0)).Wait(2);
        var lowerBrick = BrickBuilding.Instance.AnchoredKiroBricks.OfType<TrainBrick>()
            .Where(brick => MathF.Abs(brick.Transform.Position.X - carriage.X) < 1).MinBy(static brick => brick.Transform.Position.Y)!;

        Train.TeleportTo(Train.Transform.Position.X - 2);

        Assert.False(lowerBrick.IsTopBrick());
    }

    [Fact]
    public void A_brick_dropped_behind_the_train_does_not_lie_on_the_rails()
    {
        var play = OpenStation("Build");
        var lastCarriage = Train.carriages[2].Transform.Position;

        play.Drag("Brick menu item", to: lastCarriage + new Vector3(-2.6f, 1, 0)).Wait(2);

        Assert.All(BrickBuilding.Instance.LooseBricks, static brick => Assert.True(brick.Transform.Position.Z < -1));
    }
}
