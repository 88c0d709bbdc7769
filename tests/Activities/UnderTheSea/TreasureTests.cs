namespace Mobbi.UnderTheSea.Tests;

public sealed class TreasureTests
{
    readonly Play play = Sea.ArriveAt("Treasure");

    static SubmarineController Submarine => SubmarineController.Instance;

    static SubmarineActivityController Hunt => SubmarineActivityController.Instance;

    [Fact]
    public void Whoever_leaves_in_the_middle_of_a_dive_finds_the_submarine_at_the_pier_over_one_cave()
    {
        play.RunUntil(static () => Submarine.Crew.Any() && Submarine.lid.Opening == SubmarineLid.fullyOpenLidAngle).Run(1);
        Submarine.lid.CloseLid();
        play.RunUntil(static () => Submarine.Transform.Position.Y < -6);

        play.Tap("Left arrow").Run(3).Tap("Right arrow").Run(3);

        var eye = Submarine.subCamController.placeCamera;
        Assert.False(Submarine.IsAway);
        Assert.Equal(Submarine.dockingRef.Position, Submarine.Transform.Position);
        Assert.InRange(Vector3.Distance(eye.Rest.Position, eye.Pose.Position), 0, .01f);
        Assert.Single(Hunt.caveGenerator.Transform.Children, static child => child.Name == "Cave");
        Assert.Equal(10, Hunt.caveGenerator.Coins.Count);
    }

    [Fact]
    public void Two_coins_that_are_found_at_once_are_counted_in_turn_and_both_shine()
    {
        Hunt.CollectCoin(Hunt.caveGenerator.Coins[0]);
        Hunt.CollectCoin(Hunt.caveGenerator.Coins[1]);
        play.Run(5);
        Assert.Equal([1, 1, .3f], Hunt.coinPanel.CoinIcons.Take(3).Select(static icon => icon.Alpha));
    }
}
