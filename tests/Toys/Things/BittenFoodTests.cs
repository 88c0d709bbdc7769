namespace Toybox.Toys.Tests.Things;

public sealed class BittenFoodTests
{
    [Theory]
    [InlineData(nameof(Toy.Apple))]
    [InlineData(nameof(Toy.Burger))]
    [InlineData(nameof(Toy.Doughnut))]
    [InlineData(nameof(Toy.IceLolly))]
    [InlineData(nameof(Toy.CakeSlice))]
    [InlineData(nameof(Toy.PizzaSlice))]
    [InlineData(nameof(Toy.Sandwich))]
    [InlineData(nameof(Toy.Carrot))]
    public void Food_becomes_smaller_with_every_bite(string factory)
    {
        var method = typeof(Toy).GetMethod(factory)!;
        float[] volumes = [.. Enumerable.Range(0, 4).Select(bites => CreateFood(bites).Model!.MeasureVolume())];
        Assert.Equal(volumes.OrderDescending(), volumes);
        Assert.Equal(4, volumes.Distinct().Count());
        Assert.True(volumes[3] > 0, string.Join(" ", volumes));

        Toy CreateFood(int bites) => (Toy)method.Invoke(null,
            [.. method.GetParameters().Select(parameter => parameter.Name == "bites" ? bites : parameter.DefaultValue)])!;
    }

    [Fact]
    public void Eaten_food_shows_the_model_for_its_number_of_bites()
    {
        World.Start();
        var apple = Toy.Apple().Instantiate();
        var food = apple.Add<Mobbi.Props.Food>();
        apple.Add<BiteStages>(static stages => stages.getToy = static bites => Toy.Apple(bites: bites));
        for (int bites = 0; bites < 3; bites++)
        {
            food.NumBitesTaken = bites;
            World.Step();
            Assert.Same(Toy.Apple(bites: bites).Model, apple.GetInChildren<ModelRenderer>()!.Model);
        }
    }
}
