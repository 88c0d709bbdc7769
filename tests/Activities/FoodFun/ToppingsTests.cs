namespace Toybox.FoodFun.Tests;

public sealed class ToppingsTests
{
    static PizzaPuzzlesController Game => PizzaPuzzlesController.Instance!;

    [Fact]
    public void Packed_slots_hardly_overlap()
    {
        GameRandom.Seed(3);
        for (int pizza = 0; pizza < 300; pizza++)
        {
            List<Circle> circles = [.. Enumerable.Range(0, 10)
                .Select(_ => new Circle(GameRandom.PointInCircle() * 150, GameRandom.Happens(.5f) ? 122.5f : 165.375f, 1))];
            CirclePacker.Pack(circles, 100);
            Assert.All(circles, circle => Assert.DoesNotContain(circles,
                other => other != circle && Vector2.Distance(circle.Center, other.Center) < .97f * (circle.Radius + other.Radius)));
        }
    }

    [Theory]
    [InlineData(0, 1, 10, 0, 0)]
    [InlineData(0, 3, 10, 0, 3)]
    [InlineData(3, 5, 10, 1, 2.5f)]
    [InlineData(3, 5, 7, 1, 3.5f)]
    public void The_second_column_of_toppings_hangs_lower_as_far_as_there_is_room(int index, int count, float height, float x, float y) =>
        Assert.Equal(new(x, y),
            new PizzaToppingsCustomLayoutGroup(new(5, height), new(2), new(0, 1), Rows: 3, MaxSkewDistance: 1).GetPosition(index, count));

    [Fact]
    public void The_first_pizza_is_a_demonstration_and_later_visits_begin_with_the_second_pizza()
    {
        var play = Visits.Open("Toppings").Wait(6);
        Assert.Equal([true, false, false, false, false], Game.ToppingsOnPizza.Select(slot => slot.IsOccupied).OrderDescending());
        for (int left = 4; left > 0; left--) play.Tap(Game.toppingContainer.Toppings[0]).Wait(1);
        Assert.True(PizzaPuzzlesController.HasOnboarded);

        Game.HandleTransitionAway();
        play.Wait(.1f);
        Game.HandleTransitionIn();
        play.Wait(6);
        Assert.Equal((1, 6, 2), (Game.Level, Game.ToppingsOnPizza.Count(slot => slot is { IsActiveAndEnabled: true, IsOccupied: false }),
            Game.toppingContainer.Toppings.Count));

        var unselected = Game.toppingContainer.Toppings.Single(topping => topping.Type != Game.SelectedTopping!.Type);
        play.Tap(unselected).Wait(1).Carry(unselected, new(5, 0, -6)).Wait(1.5f);
        Assert.DoesNotContain(Game.ToppingsOnPizza, slot => slot.IsOccupied);
        var slot = Game.ToppingsOnPizza.First(slot => slot.Type == unselected.Type);
        play.Tap(slot).Tap(unselected).Wait(1);
        Assert.Same(slot, Game.ToppingsOnPizza.Single(slot => slot.IsOccupied));
    }
}
