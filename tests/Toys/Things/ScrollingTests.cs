using Mobbi;

namespace Toybox.Toys.Tests.Things;

public class ScrollingTests
{
    [Theory]
    [InlineData(35)]
    [InlineData(-35)]
    public void Parallax_layer_scrolls_in_both_directions_without_gaps_and_changes_its_scenery(float speed)
    {
        World.Start();
        var layer = new SceneObject(name: "Street").Add<ParallaxLayer>();
        layer.backgrounds = layer.Object.AddTiles(layer.spriteWidth,
            static (tile, _) => tile.AddRandomOption(mayBeEmpty: false, new(name: "Shop"), new(name: "School")));
        var houses = layer.backgrounds[0].Object.GetInChildren<SceneryVariants>()!.randomObjects;
        var seen = new HashSet<SceneObject>();
        layer.Speed = speed;
        for (int step = 0; step < 200; step++)
        {
            World.Simulate(.1f);
            float[] positions = [.. layer.backgrounds.Select(static tile => tile.Transform.Position.X).Order()];
            Assert.InRange(positions[1], -9.61f, 9.61f);
            Assert.Equal(19.2f, positions[1] - positions[0], .01f);
            Assert.Equal(19.2f, positions[2] - positions[1], .01f);
            seen.Add(Assert.Single(houses, house => house.IsActiveInHierarchy));
        }
        Assert.Equal(2, seen.Count);
    }
}
