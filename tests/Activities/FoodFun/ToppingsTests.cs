namespace Mobbi.FoodFun.Tests;

public sealed class ToppingsTests
{
    static PizzaPuzzlesController Game => PizzaPuzzlesController.Instance!;

    [Fact]
    public void Packed_slots_hardly_overlap()
    {
        const float SmallRadius = PizzaPuzzlesController.SlotRadius;
        const float LargeRadius = SmallRadius * 1.35f;
        const float SpreadRadius = 150;
        // Minimum distance between two toppings, as a fraction of the sum of their radii. Below 1, because a small overlap is allowed.
        const float OverlapTolerance = .97f;
        GameRandom.Seed(3);
        for (int pizza = 0; pizza < 300; pizza++)
        {
            List<Circle> circles = [.. Enumerable.Range(0, 10).Select(_ => CreateRandomCircle())];

            CirclePacker.Pack(circles, iterations: 100);

            Assert.All(circles, circle => Assert.DoesNotContain(circles, other => other != circle && Overlap(circle, other)));
        }

        static Circle CreateRandomCircle() =>
            new(GameRandom.PointInCircle() * SpreadRadius, GameRandom.Happens(.5f) ? SmallRadius : LargeRadius, scale: 1);

        static bool Overlap(Circle circle, Circle other) =>
            Vector2.Distance(circle.Center, other.Center) < OverlapTolerance * (circle.Radius + other.Radius);
    }

    [Theory]
    [InlineData(0, 1, 10, 0, 0)]
    [InlineData(0, 3, 10, 0, 3)]
    [InlineData(3, 5, 10, 1, 2.5f)]
    [InlineData(3, 5, 7, 1, 3.5f)]
    public void The_second_column_of_toppings_hangs_lower_as_far_as_there_is_room(int index, int count, float height, float x, float y)
    {
        PizzaToppingsCustomLayoutGroup layout =
            new(AvailableSize: new(5, height), CellSize: new(2), Spacing: new(0, 1), Rows: 3, MaxSkewDistance: 1);

        Assert.Equal(new(x, y), layout.GetPosition(index, count));
    }

    [Fact]
    public void The_first_pizza_is_a_demonstration()
    {
        FoodFunTestScene.Open("Toppings").Wait(6);

        Assert.Equal(5, Game.ToppingsOnPizza.Count);
        Assert.Single(Game.ToppingsOnPizza, slot => slot.IsOccupied);
    }

    [Fact]
    public void Later_visits_begin_with_the_second_pizza()
    {
        OpenSecondPizza();

        Assert.Equal(1, Game.Level);
        Assert.Equal(6, Game.ToppingsOnPizza.Count(slot => slot is { IsActiveAndEnabled: true, IsOccupied: false }));
        Assert.Equal(2, Game.toppingContainer.Toppings.Count);
    }

    [Fact]
    public void A_topping_only_goes_onto_a_selected_slot_of_its_type()
    {
        var play = OpenSecondPizza();
        var topping = Game.toppingContainer.Toppings.Single(topping => topping.Type != Game.SelectedTopping!.Type);
        Vector3 besidePizza = new(5, 0, -6);

        play.Tap(topping).Wait(1).Carry(topping, besidePizza).Wait(1.5f);
        Assert.DoesNotContain(Game.ToppingsOnPizza, slot => slot.IsOccupied);

        var matchingSlot = Game.ToppingsOnPizza.First(slot => slot.Type == topping.Type);
        play.Tap(matchingSlot).Tap(topping).Wait(1);
        Assert.Same(matchingSlot, Game.ToppingsOnPizza.Single(slot => slot.IsOccupied));
    }

    [Fact]
    public void Toppings_and_slots_also_react_if_the_finger_slips()
    {
        var play = FoodFunTestScene.Open("Toppings").Wait(6);
        var slot = Game.ToppingsOnPizza.First(slot => !slot.IsOccupied && slot != Game.SelectedTopping);

        play.TapAndSlip(slot);
        Assert.Same(slot, Game.SelectedTopping);

        play.TapAndSlip(Game.toppingContainer.Toppings[0]).Wait(1);
        Assert.True(slot.IsOccupied);
    }

    [Fact]
    public void A_topping_can_be_dragged_as_soon_as_it_appears()
    {
        var play = FoodFunTestScene.Open("Toppings").Wait(6);
        var topping = Game.toppingContainer.Toppings[0];
        play.Tap(topping).WaitUntil(() => !topping.image.Object.IsActive).WaitUntil(() => topping.image.Object.IsActive);
        var slot = Game.ToppingsOnPizza.First(slot => !slot.IsOccupied && slot != Game.SelectedTopping);

        play.Carry(topping, slot.Transform.Position).Wait(1);

        Assert.True(slot.IsOccupied);
    }

    /// <summary>Completes the first pizza, then leaves and re-enters the game, which shows the second pizza.</summary>
    static PlaySession OpenSecondPizza()
    {
        var play = FoodFunTestScene.Open("Toppings").Wait(6);
        for (int freeSlots = 4; freeSlots > 0; freeSlots--) play.Tap(Game.toppingContainer.Toppings[0]).Wait(1);
        Assert.True(PizzaPuzzlesController.HasOnboarded);

        Game.HandleTransitionAway();
        play.Wait(.1f);
        Game.HandleTransitionIn();
        return play.Wait(6);
    }
}
