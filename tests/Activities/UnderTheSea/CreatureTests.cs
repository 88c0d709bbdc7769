namespace Mobbi.UnderTheSea.Tests;

public sealed class CreatureTests
{
    [Fact]
    public void What_a_child_has_left_lying_about_is_still_there_after_a_visit_next_door()
    {
        var play = Sea.ArriveAt("Creature");
        foreach (string button in (string[])["Fin button", "Eye button", "Tail button"]) play.Tap(button).Run(1);
        play.Run(5);
        var bricks = BrickBuilding.Instance!.LooseBricks.ToArray();
        Assert.Equal(3, bricks.Length);
        Visit.Current!.MoveOn();
        play.Run(4);
        Assert.NotEqual(bricks[0].Object.Scene, Scenes.Shown);
        Visit.Current.MoveOn(-1);
        play.Run(4);
        Assert.Equal(bricks, BrickBuilding.Instance!.LooseBricks);
        Assert.All(bricks, static brick => Assert.True(brick.IsAlive));
    }
}
