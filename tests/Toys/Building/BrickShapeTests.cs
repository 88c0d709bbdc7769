using Toybox.Toys.Building;

namespace Toybox.Toys.Tests;

public sealed class BrickShapeTests
{
    [Fact]
    public void Other_bricks_fit_on_visible_and_invisible_pegs_but_not_on_smooth_places()
    {
        var shape = new BrickShape("Head", pegs: "o-.", layers: 2, draw: static (_, _) => { });
        Assert.Equal(shape.Holes.Take(2), shape.Pegs);
    }
}
