using Mobbi;

namespace Toybox.Toys.Tests.Things;

public sealed class DraggableFoodTests
{
    readonly PlaySession play = PlaySession.Open<Canteen>();
    readonly Snack snack;
    readonly Eater eater;
    readonly Oven oven;

    public DraggableFoodTests()
    {
        snack = play.Find<Snack>("Snack");
        eater = play.Find<Eater>("Eater");
        oven = play.Find<Oven>("Oven");
    }

    [Fact]
    public void Characters_and_ovens_get_ready_while_food_is_dragged_over_them()
    {
        var finger = play.Touch("Snack").MoveTo(PixelAt(-6, 2)).Wait(.1f);
        Assert.True(eater.IsHolding);
        Assert.True(DraggableFood.IsAnyDragged);

        finger.MoveTo(PixelAt(6, 2.5f)).Wait(.5f);
        Assert.True(oven.IsOpen);
        Assert.False(eater.IsHolding);
        Assert.Equal(2, snack.Transform.Position.Y, .01f);

        finger.MoveTo(PixelAt(-6, 2)).Lift().Wait(.1f);
        Assert.True(eater.IsHolding);
        Assert.False(oven.IsOpen);
        Assert.False(DraggableFood.IsAnyDragged);
        Assert.Same(eater.Transform, snack.Transform.Parent);
    }

    [Fact]
    public void Second_finger_has_no_effect_and_destroyed_food_ends_the_drag()
    {
        play.Touch("Snack").MoveTo(PixelAt(-6, 2));
        play.Touch(PixelAt(-6, 2.2f)).MoveTo(PixelAt(6, 2)).Lift().Wait(.1f);
        Assert.True(snack.IsDragged);
        Assert.True(eater.IsHolding);

        snack.Object.Destroy();
        play.Wait(.1f);
        Assert.False(eater.IsHolding);
        Assert.False(DraggableFood.IsAnyDragged);
    }

    static Vector2 PixelAt(float x, float y) => Camera.Main!.ToScreen(new(x, y, 0)).AsVector2();
}
