using Mobbi;

namespace Toybox.Toys.Tests.Things;

public sealed class ReleasedFoodTests
{
    readonly PlaySession play = PlaySession.Open<Canteen>();
    readonly Snack snack;
    readonly Oven oven;

    public ReleasedFoodTests()
    {
        snack = play.Find<Snack>("Snack");
        oven = play.Find<Oven>("Oven");
    }

    [Theory]
    [InlineData(-1.5f, 3, 2, "Eater")]
    [InlineData(1.5f, 3, 2, "Oven")]
    [InlineData(1, -3, .3f, "Oven")]
    [InlineData(1, 7, .15f, null)]
    public void Released_food_goes_to_the_nearest_place_unless_it_is_flicked(float x, float y, float seconds, string? receiver)
    {
        play.Touch("Snack").MoveTo(new Vector3(x, y, 0), seconds).Lift().Wait(8);
        Assert.Equal(receiver, snack.AliveOrNull()?.Transform.Parent!.Name);
    }

    [Fact]
    public void Food_is_destroyed_if_all_places_are_full()
    {
        var eater = play.Find<Eater>("Eater");
        eater.Object.AddChild("Bun");
        oven.Object.AddChild("Loaf");
        play.Drag("Snack", new Vector3(-6, 2, 0), holdSeconds: .3f).Wait(.1f);
        Assert.False(snack.IsAlive);
        Assert.False(eater.IsHolding);
    }

    [Fact]
    public void Character_holds_food_at_its_grip_and_the_player_can_take_it_away()
    {
        var cook = play.Find<ComplexCharacter>("Cook");
        snack.eaters.Add(cook);
        snack.HoldInHandsRef.LocalPosition = new(0, .4f, 0);
        play.Drag("Snack", new Vector3(-3, 6, 0), holdSeconds: .5f).Wait(1);
        Assert.Same(cook.ItemHoldParent, snack.Transform.Parent);
        Assert.Equal(0, Vector3.Distance(cook.ItemHoldParent!.Position, snack.HoldInHandsRef.Position), .01f);

        play.Drag("Snack", new Vector3(6, 2, 0), holdSeconds: .5f).Wait(1);
        Assert.Same(oven.Transform, snack.Transform.Parent);
    }
}
