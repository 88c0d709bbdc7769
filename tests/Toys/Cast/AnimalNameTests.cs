using Toybox.Toys.Animals;

namespace Toybox.Toys.Tests;

public sealed class AnimalNameTests
{
    [Theory]
    [InlineData("dog", "dog")]
    [InlineData("Puppies", "puppy")]
    [InlineData("baby dog", "puppy")]
    [InlineData("PugDogWhite", "white pug")]
    [InlineData("CatBlack", "black cat")]
    [InlineData("Polar Bears", "polar bear")]
    [InlineData("giraffe calf", "young giraffe")]
    [InlineData("WhaleCalf", "whale calf")]
    [InlineData("baby panda", "young panda")]
    [InlineData("ladybugs", "ladybird")]
    [InlineData("chickens", "hen")]
    [InlineData("T-Rex", "t-rex")]
    [InlineData("octopuses", "octopus")]
    [InlineData("ostriches", "ostrich")]
    [InlineData("budgies", "budgie")]
    [InlineData("brown rabbit", "rabbit")]
    public void Animals_are_found_by_synonyms_and_plurals(string synonym, string name)
    {
        Assert.Equal(name, AnimalNames.Resolve(synonym));
        Assert.Same(Toy.Animal(name), Toy.Animal(synonym));
    }

    [Fact]
    public void Unknown_animal_is_replaced_by_a_teddy_bear()
    {
        var log = new LogRecorder();

        Assert.Equal("teddy", AnimalNames.Resolve("gruffle"));

        Assert.Contains("gruffle", Assert.Single(log.Lines));
    }
}
