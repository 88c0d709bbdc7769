namespace Mobbi.PlayHouse.Tests;

public sealed class MealTests : KitchenFixture
{
    [Fact]
    public void A_figure_in_front_of_an_empty_plate_thinks_of_food_until_some_is_served()
    {
        var thought = TestHouse.Find<FoodThought>().thought;
        play.Wait(4);
        Assert.False(thought.IsShown);

        play.Tap("Right arrow").Wait(2).WaitUntil(() => thought.IsShown, timeout: 8);

        room.dinnerTableActivity.AssignItem(TestHouse.Find<CupboardActivity>().Food!);
        play.Wait(.1f);
        Assert.False(thought.IsShown);
    }

    [Fact]
    public void A_figure_finishes_its_bite_even_if_it_is_tapped_repeatedly()
    {
        const int MaxTaps = 8;
        var food = ServeFoodAtTable();

        for (int tap = 0; tap < MaxTaps && food.servings == 3; tap++)
        {
            room.KitchenCharacters[0].OnTap(new());
            play.Wait(.5f);
        }

        Assert.Equal(2, food.servings);
    }

    [Fact]
    public void Food_taken_from_an_eating_figure_stays_whole_while_it_is_dragged()
    {
        var food = ServeFoodAtTable();
        room.dinnerTableActivity.OnTap();
        play.Wait(.2f);

        play.Touch(food.dragGrip!.Position).MoveTo(new Vector2(.5f, .85f) * Screen.Size).Wait(4);

        Assert.True(food.IsDragged);
        Assert.Equal(3, food.servings);
    }

    [Fact]
    public void A_dog_carried_away_on_its_way_to_food_leaves_the_food_touchable()
    {
        var food = ServeFoodAtTable();
        var dog = room.dog;
        play.Tap("Garden door").Wait(1);
        food.Transform.Parent = null;
        food.Transform.Position = new(2, 0, -2);
        dog.Eat(food);

        play.Wait(.1f).PickUp(dog);

        Assert.False(dog.IsEating);
        Assert.True(food.IsInteractable);
    }
}
