using Toybox.Toys.Animals;

namespace Toybox.Toys.Tests;

public sealed class AnimalRecolouringTests
{
    [Fact]
    public void All_fur_changes_its_colour_and_nothing_else_does()
    {
        World.Start();
        SceneObject fox = Toy.Animal("fox").Instantiate();
        SceneObject other = Toy.Animal("fox").Instantiate();
        Colour[] ColoursOf(SceneObject animal) => animal.Require<RiggedModelRenderer>().Colours.ToArray();
        var natural = ColoursOf(fox);
        fox.Recolour(Palette.Plum);
        var dyed = ColoursOf(fox);
        Assert.Equal(natural.Select(colour => colour == natural[0] ? Palette.Plum : colour), dyed);
        Assert.True(dyed.Count(colour => colour == Palette.Plum) > 6);
        Assert.Equal(natural, ColoursOf(other));
        fox.Recolour(Palette.Lime);
        Assert.DoesNotContain(Palette.Plum, ColoursOf(fox));
    }
}
