using Toybox.Examples;

namespace Toybox.Examples.Tests;

public sealed class TrayAndPegsTests
{
    readonly Play play;

    public TrayAndPegsTests()
    {
        Examples.Register();
        play = Play.Open("Examples/TrayAndPegs");
    }

    PegBrick? On(string peg) => play.Find<Peg>(peg).brick.OrNone();

    [Fact]
    public void Two_fingers_drag_two_bricks_out_of_the_tray_at_once_and_each_lands_on_its_peg()
    {
        int one = play.Press("Brick 1 in the tray"), other = play.Press("Roof in the tray");
        play.Move(one, "Gate peg", .3f).Move(other, "Right tower peg", .3f);
        play.Release(one).Release(other).Run(1);
        foreach (var (name, peg) in new[] { ("Brick 1", "Gate peg"), ("Roof", "Right tower peg") })
            Assert.Equal((name, play.Find(peg).Transform.Position), (On(peg)!.Name, On(peg)!.Transform.Position));
    }

    [Fact]
    public void A_brick_that_is_dropped_beside_the_pegs_goes_home()
    {
        int before = Scenes.FindAll<PegBrick>().Count;
        play.Drag("Brick 2 in the tray", onto: "dog");
        Assert.Equal(before + 1, Scenes.FindAll<PegBrick>().Count);
        play.Run(1);
        Assert.Equal(before, Scenes.FindAll<PegBrick>().Count);
    }

    [Fact]
    public void Only_the_uppermost_brick_comes_off_its_tower()
    {
        play.Drag("Brick 1 in the tray", onto: "Gate peg").Run(1);
        play.Drag("Brick 4 in the tray", onto: "Brick 1 peg").Run(1);
        Assert.Equal("Brick 4", On("Brick 1 peg")!.Name);

        play.Drag("Brick 1", onto: "Right tower peg").Run(1);
        Assert.Equal("Brick 1", On("Gate peg")!.Name);
        play.Drag("Brick 4", onto: "Right tower peg").Run(1);
        Assert.Equal("Brick 4", On("Right tower peg")!.Name);
        Assert.Null(On("Brick 1 peg"));
    }
}
