using Mobbi;

namespace Toybox.Examples.Tests;

public sealed class BrickStripTests
{
    [Fact]
    public void Bricks_come_out_of_the_strip_stay_on_the_plate_and_are_sucked_away()
    {
        Examples.Register();
        var play = Play.Open("Examples/Bricks/Strip");
        var building = BrickBuilding.Instance!;
        int before = building.AnchoredKiroBricks.Count;
        play.Drag("Arch 4", onto: "Base", holdFor: .5f).Run(.5f);
        Assert.Equal(before + 1, building.AnchoredKiroBricks.Count);
        Assert.Equal("Arch", building.AnchoredKiroBricks[^1].Name);
        play.Tap("Cone 6").Run(2);
        Assert.Equal("Cone", Assert.Single(building.LooseBricks).Name);
        play.Tap("Vacuum").Run(6);
        Assert.Equal("Base", Assert.Single(building.AnchoredKiroBricks).Name);
        Assert.Single(Scenes.FindAll<KiroBrick>());
    }
}
