namespace Mobbi.PlayHouse.Tests;

public sealed class KitchenTests
{
    readonly PlaySession play = House.Open("Kitchen").Run(2);
    readonly KitchenController room = House.The<KitchenController>();

    [Fact]
    public void The_child_arrives_in_the_half_that_lies_towards_the_room_before()
    {
        Assert.Equal(Area.Kitchen, room.ActiveArea);
        play.GoToNeighbour(1).GoToNeighbour(-1);
        Assert.Equal(Area.Dining, room.ActiveArea);
        play.GoToNeighbour(-1).GoToNeighbour(1);
        Assert.Equal(Area.Kitchen, room.ActiveArea);
    }

    [Fact]
    public void Taps_on_a_child_make_it_fetch_food_wash_it_and_serve_it()
    {
        var child = room.KitchenCharacters[0];
        var sink = House.The<SinkActivity>();
        TapAndWait();
        var food = child.Food!;
        TapAndWait();
        Assert.Equal(food, sink.Food);
        Assert.True(food.IsReadyToServe);
        Assert.DoesNotContain(sink.faucets, faucet => faucet.IsFlowing);
        TapAndWait();
        TapAndWait();
        Assert.Equal(food, room.dinnerTableActivity.Food);

        void TapAndWait()
        {
            child.OnTap(new());
            play.RunUntil(() => !child.IsBusy);
        }
    }

    [Fact]
    public void Whoever_serves_food_gets_past_the_waiting_children_at_once()
    {
        var cook = room.KitchenCharacters.Last(static character => character.Seat is null);
        cook.Take(House.The<CupboardActivity>().Food!);
        cook.ServeFood();
        play.RunUntil(() => room.dinnerTableActivity.Food is not null, 6);
    }

    [Fact]
    public void Nobody_who_was_put_down_in_the_way_holds_up_whoever_fetches_food()
    {
        play.Tap("Right arrow").Run(2).RunUntil(() => room.KitchenCharacters.All(static character => character.IsSittingBehindTable));
        var child = room.KitchenCharacters[1];
        var cook = room.KitchenCharacters[3];
        play.Carry(child, new(5.3f, 0, child.zPos)).Run(1.5f).Carry(cook, new(8.2f, 0, cook.zPos)).Tap("Fridge door").Run(2.5f);
        cook.GoToActivity(House.The<FridgeActivity>());
        play.RunUntil(() => cook.Food is not null, 8);
    }

    [Fact]
    public void A_child_is_invited_when_it_does_nothing_but_not_while_it_carries_somebody_about()
    {
        bool isInvited = false;
        foreach (var element in Scenes.FindAll<TimeOutPromptElement>()) element.DoPrompt = () => isInvited = true;
        int pointerId = play.Lift(room.KitchenCharacters[0]);
        play.Run(12);
        Assert.False(isInvited);
        play.Release(pointerId).RunUntil(() => isInvited, 10);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Arrow_and_swipe_lead_to_the_table_and_whoever_holds_food_serves_it_there(bool swipes)
    {
        var cook = room.KitchenCharacters.Last(static character => character.Seat is null);
        var food = House.The<CupboardActivity>().Food!;
        cook.Take(food);
        GoOn("Right arrow", -.4f);
        Assert.Equal(Area.Dining, room.ActiveArea);
        play.RunUntil(() => room.dinnerTableActivity.Food == food, 15);
        GoOn("Left arrow", .4f);
        Assert.Equal(Area.Kitchen, room.ActiveArea);

        void GoOn(string arrow, float way)
        {
            if (swipes) SwipeOverTheBackground(way);
            else play.Tap(arrow);
            play.Run(2);
        }

        void SwipeOverTheBackground(float way)
        {
            PointerEvent pointer = new() { Position = Screen.Size / 2 };
            var row = TransitionSystem.Instance!;
            row.OnPointerDown(pointer);
            row.OnBeginDrag(pointer);
            for (int step = 0; step < 10; step++)
            {
                pointer.Position += new Vector2(way * Screen.Width / 10, 0);
                row.OnDrag(pointer);
                play.Run(.02f);
            }
            row.OnPointerUp(pointer);
        }
    }

    [Fact]
    public void Whoever_is_put_down_where_somebody_stands_does_not_hide_him()
    {
        play.Tap("Right arrow").Run(2).RunUntil(() => room.KitchenCharacters.All(static character => character.IsSittingBehindTable));
        var child = room.KitchenCharacters[0];
        var other = room.KitchenCharacters[1];
        foreach (var character in new[] { child, other }) play.Carry(character, new(7.8f, 0, character.zPos)).Run(2);
        Assert.True(MathF.Abs(child.Transform.Position.X - other.Transform.Position.X) > .7f);
    }

    [Fact]
    public void At_the_table_too_taps_alone_get_food_baked_and_served_and_the_baker_stays_in_the_picture()
    {
        var table = room.dinnerTableActivity;
        var baker = room.KitchenCharacters[2];
        play.Tap("Right arrow").Run(2).RunUntil(() => room.KitchenCharacters.All(static character => character.IsSittingBehindTable));
        for (int i = 0; i < 5 && table.Food is null; i++)
        {
            play.Tap(House.PixelOf(baker.Transform.Position.Add(y: .9f))).Run(7);
            Assert.True(baker.IsVisible);
        }
        Assert.True(table.Food is { IsReadyToServe: true });
    }

    [Fact]
    public void Somebody_at_the_empty_plate_thinks_of_food_until_there_is_some()
    {
        var thought = House.The<FoodThought>().thought;
        play.Run(4);
        Assert.False(thought.IsShown);
        play.Tap("Right arrow").Run(2).RunUntil(() => thought.IsShown, 8);
        room.dinnerTableActivity.AssignItem(House.The<CupboardActivity>().Food!);
        play.Run(.1f);
        Assert.False(thought.IsShown);
    }

    [Fact]
    public void Food_that_is_taken_from_an_eater_stays_whole_under_the_finger()
    {
        var food = FoodOnTheTable();
        room.dinnerTableActivity.OnTap();
        play.Run(.2f);
        int pointerId = play.Press(House.PixelOf(food.draggingRef!.Position));
        play.Move(pointerId, new Vector2(.5f, .85f) * Screen.Size).Run(4);
        Assert.True(food.IsDragged);
        Assert.Equal(3, food.Servings);
    }

    [Fact]
    public void A_dog_that_is_carried_off_on_its_way_to_food_leaves_the_food_to_fingers()
    {
        var food = FoodOnTheTable();
        var dog = room.dog;
        play.Tap("Garden door").Run(1);
        food.Transform.Parent = null;
        food.Transform.Position = new(2, 0, -2);
        dog.Eat(food);
        play.Run(.1f).Lift(dog);
        Assert.False(dog.IsEating);
        Assert.True(food.Interactable);
    }

    [Fact]
    public void Whoever_eats_gets_his_bite_down_however_often_he_is_tapped()
    {
        var food = FoodOnTheTable();
        for (int i = 0; i < 8 && food.Servings == 3; i++)
        {
            room.KitchenCharacters[0].OnTap(new());
            play.Run(.5f);
        }
        Assert.Equal(2, food.Servings);
    }

    FoodItem FoodOnTheTable()
    {
        play.Tap("Right arrow").Run(2).RunUntil(() => room.KitchenCharacters.All(character => character.IsSittingBehindTable));
        var food = House.The<CupboardActivity>().Food!;
        room.dinnerTableActivity.AssignItem(food);
        return food;
    }
}
