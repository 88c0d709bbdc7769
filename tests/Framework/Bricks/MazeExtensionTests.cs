using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Framework.Tests;

public sealed class MazeExtensionTests
{
    public MazeExtensionTests() => World.Start();

    [Fact]
    public void Wall_pictures_are_picked_by_their_weights()
    {
        Texture[] pictures = [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];
        List<WeightedObstacle> theme = [new(10, pictures[0]), new(0, pictures[1]), new(90, pictures[2])];
        var picked = Enumerable.Range(0, 1000).Select(_ => theme.RandomWeightedSprite(100)).ToArray();
        Assert.InRange(picked.Count(picture => picture == pictures[0]), 60, 140);
        Assert.DoesNotContain(pictures[1], picked);
        Assert.Throws<ArgumentOutOfRangeException>(() => theme.GetRange(0, 2).RandomWeightedSprite(1_000_000_000));
    }

    [Fact]
    public void List_returns_and_removes_its_first_element_or_returns_the_alternative()
    {
        List<string> list = ["a", "b"];
        Assert.Equal("a", list.FirstOrAlternative(() => "c"));
        Assert.Equal("b", list.FirstOrAlternative(() => "c"));
        Assert.Equal("c", list.FirstOrAlternative(() => "c"));
        Assert.Empty(list);
    }
}
