using Mobbi;

namespace Toybox.Toys.Tests.Things;

public class ScrollingTests
{
    [Theory]
    [InlineData(35)]
    [InlineData(-35)]
    public void A_row_scrolls_either_way_without_gaps_and_changes_its_houses(float speed)
    {
        World.Start();
        var row = new SceneObject("Street").Add<ParallaxLayer>();
        row.backgrounds =
            row.Object.AddTiles(row.spriteWidth, (tile, _) => tile.AddRandomOption(mayBeEmpty: false, new("Shop"), new("School")));
        var houses = row.backgrounds[0].Object.GetInChildren<SceneryVariants>()!.randomObjects;
        var seen = new HashSet<SceneObject>();
        row.Speed = speed;
        for (int step = 0; step < 200; step++)
        {
            World.Simulate(.1f);
            float[] places = [.. row.backgrounds.Select(tile => tile.Transform.Position.X).Order()];
            Assert.InRange(places[1], -9.61f, 9.61f);
            Assert.Equal(19.2f, places[1] - places[0], .01f);
            Assert.Equal(19.2f, places[2] - places[1], .01f);
            seen.Add(Assert.Single(houses, house => house.IsActiveInHierarchy));
        }
        Assert.Equal(2, seen.Count);
    }
}
