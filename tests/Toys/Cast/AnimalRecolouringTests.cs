using Toybox.Toys.Animals;

namespace Toybox.Toys.Tests;

public sealed class AnimalRecolouringTests
{
    [Fact]
    public void Recolouring_changes_only_the_fur_of_one_animal()
    {
        World.Start();
        SceneObject fox = Toy.Animal("fox").Instantiate();
        SceneObject other = Toy.Animal("fox").Instantiate();
        var original = GetColours(fox);

        fox.Recolour(Palette.Plum);

        var recoloured = GetColours(fox);
        Assert.Equal(original.Select(colour => colour == original[0] ? Palette.Plum : colour), recoloured);
        Assert.True(recoloured.Count(static colour => colour == Palette.Plum) > 6);
        Assert.Equal(original, GetColours(other));

        fox.Recolour(Palette.Lime);

        Assert.DoesNotContain(Palette.Plum, GetColours(fox));
    }

    static Colour[] GetColours(SceneObject animal) => animal.Require<RiggedModelRenderer>().Colours.ToArray();
}
