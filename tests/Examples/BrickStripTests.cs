/*
 * Follows bricks from the menu strip into the scene and out again. An arch dragged onto the base
 * is anchored, a cone that is only tapped stays loose, and the vacuum takes both but leaves the
 * friend on the ground.
 */
using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples.Tests;

public sealed class BrickStripTests
{
    [Fact]
    public void Bricks_come_out_of_the_strip_carry_friends_and_are_sucked_away()
    {
        Examples.Register();
        var play = Play.Open("Examples/Bricks/Strip").Run(.5f);
        var building = BrickBuilding.Instance!;
        int before = building.AnchoredKiroBricks.Count;
        play.Drag("Arch in the menu", onto: "Base", holdFor: .5f).Run(.5f);
        Assert.Equal(before + 1, building.AnchoredKiroBricks.Count);
        // The brick anchored last is at the end of the list.
        var arch = building.AnchoredKiroBricks[^1];
        Assert.Equal("Arch", arch.Name);
        play.Tap("Cone in the menu").Run(2);
        Assert.Equal("Cone", Assert.Single(building.LooseBricks).Name);

        var friend = Scenes.FindAll<MobbiTottle>().First();
        play.Drag(friend.Name, to: arch.attachpoints[0].Transform.Position.Add(y: 1), holdFor: .5f).Run(.5f);
        Assert.Same(arch, friend.GetAbove<KiroBrick>());
        play.Tap("Vacuum").Run(6);
        Assert.Equal("Base", Assert.Single(building.AnchoredKiroBricks).Name);
        // One brick in the whole scene, so the loose cone is gone too.
        Assert.Single(Scenes.FindAll<KiroBrick>());
        Assert.Equal(0, friend.Transform.Position.Y);
    }
}
