namespace Mobbi.Treehouse.Tests;

public sealed class CampFoodTests : CampfireVisit
{
    [Fact]
    public void Food_that_is_dragged_to_a_hand_is_eaten()
    {
        var food = OpenLarder();

        play.Drag(food.Name, Kid.FoodHoldPoint.Transform.Position, holdSeconds: .5f);

        Assert.Same(food, Assert.Single(Kid.HeldProps));
        play.WaitUntil(() => !food.IsAlive(), timeout: MealTime);
    }

    [Fact]
    public void A_figure_that_waits_for_food_does_not_take_the_guitar()
    {
        var food = OpenLarder();
        var guitar = camp.music.guitar;
        var hungryFigure = Kid;
        var finger = play.Touch(PixelOf(guitar.Transform.Position.Add(y: .3f)));
        food.FlyTo(hungryFigure.FoodHoldPoint);

        finger.MoveTo(PixelOf(hungryFigure.GuitarHoldPoint.Transform.Position), seconds: .2f).Wait(.3f).Lift();
        play.WaitUntil(() => !food.IsAlive(), timeout: MealTime);

        Assert.Null(guitar.AttachPoint);
    }

    [Fact]
    public void Food_that_has_come_down_is_visible_and_a_tap_brings_it_to_a_figure()
    {
        var food = LowerFoodInBasket();

        play.Tap(PixelOf(food.Transform.Position.Add(y: .3f)));

        play.WaitUntil(() => !food.IsAlive(), timeout: MealTime);
    }

    [Fact]
    public void Food_that_is_held_in_the_basket_stays_there_when_the_basket_is_tapped()
    {
        var food = LowerFoodInBasket();
        var winch = camp.larder.winch;
        var position = play.GetTouchPoint(food.Name);
        var finger = play.Touch(position).MoveTo(position + new Vector2(0, 40)).Wait(.1f);
        Assert.True(food.IsDragging);

        play.Tap(winch.Name).Wait(2);
        finger.Lift().Wait(1);

        Assert.Same(winch.winchAttachPoint, food.AttachPoint);
    }

    [Fact]
    public void No_figure_covers_the_lowered_basket()
    {
        var winch = camp.larder.winch;
        play.Tap(winch.Name).WaitUntil(() => !winch.IsMoving);
        var basketCentre = winch.Transform.Position.Add(y: .3f);

        play.Drag(Kid.Name, basketCentre).Wait(5);

        play.Tap(PixelOf(basketCentre)).WaitUntil(() => !winch.IsAtBottom(), timeout: 3);
    }

    [Fact]
    public void The_crank_raises_a_basket_that_is_on_the_ground()
    {
        var winch = camp.larder.winch;
        for (int i = 0; i < 3; i++) play.Tap(winch.coil!.Name).WaitUntil(() => !winch.IsMoving);
        Assert.Equal(winch.bottomPos.Position, winch.Transform.Position);

        play.Tap(winch.coil!.Name).WaitUntil(() => !winch.IsMoving);

        Assert.Equal(winch.topPos.Position, winch.Transform.Position);
    }

    /// <summary>Opens the larder, and returns the food behind its door.</summary>
    Food_EATH OpenLarder()
    {
        play.Tap("Larder door").WaitUntil(() => camp.larder.InfiniteFoodDoor.IsFullyOpen);
        return Assert.IsType<Food_EATH>(camp.larder.InfiniteFoodAttachPoint.Attached);
    }

    /// <summary>Lowers food from the larder in the basket, and returns the food.</summary>
    Food_EATH LowerFoodInBasket()
    {
        var winch = camp.larder.winch;
        var food = OpenLarder();
        play.Tap(food.Name).WaitUntil(() => winch.IsOccupied).WaitUntil(() => !winch.IsMoving);
        return food;
    }
}
