namespace Mobbi.PlayHouse.Tests;

public sealed class KitchenTests
{
    readonly PlaySession play = TestHouse.Open("Kitchen").Wait(2);
    readonly KitchenController room = TestHouse.Find<KitchenController>();

    [Fact]
    public void The_player_arrives_in_the_half_that_is_next_to_the_previous_room()
    {
        Assert.Equal(Area.Kitchen, room.ActiveArea);

        play.GoToNeighbour(1).GoToNeighbour(-1);
        Assert.Equal(Area.Dining, room.ActiveArea);

        play.GoToNeighbour(-1).GoToNeighbour(1);
        Assert.Equal(Area.Kitchen, room.ActiveArea);
    }

    [Fact]
    public void Taps_on_a_child_make_it_fetch_and_wash_and_serve_food()
    {
        var child = room.KitchenCharacters[0];
        var sink = TestHouse.Find<SinkActivity>();

        TapChildAndWait();
        var food = child.Food!;

        TapChildAndWait();
        Assert.Equal(food, sink.Food);
        Assert.True(food.IsReadyToServe);
        Assert.DoesNotContain(sink.faucets, faucet => faucet.IsFlowing);

        TapChildAndWait();
        TapChildAndWait();
        Assert.Equal(food, room.dinnerTableActivity.Food);

        void TapChildAndWait()
        {
            child.OnTap(new());
            play.WaitUntil(() => !child.IsBusy);
        }
    }

    [Fact]
    public void A_cook_who_serves_food_gets_past_the_waiting_children_at_once()
    {
        var cook = FindStandingCook();
        cook.Take(TestHouse.Find<CupboardActivity>().Food!);

        cook.ServeFood();

        play.WaitUntil(() => room.dinnerTableActivity.Food is not null, timeout: 6);
    }

    [Fact]
    public void A_dropped_figure_does_not_block_a_cook_who_fetches_food()
    {
        var child = room.KitchenCharacters[1];
        var cook = room.KitchenCharacters[3];
        GoToTable();
        play.Carry(child, new(5.3f, 0, child.zPos)).Wait(1.5f);
        play.Carry(cook, new(8.2f, 0, cook.zPos)).Tap("Fridge door").Wait(2.5f);

        cook.GoToActivity(TestHouse.Find<FridgeActivity>());

        play.WaitUntil(() => cook.Food is not null, timeout: 8);
    }

    [Fact]
    public void An_idle_player_is_invited_but_not_while_dragging_a_figure()
    {
        bool isInvited = false;
        foreach (var element in Scenes.FindAll<TimeOutPromptElement>()) element.DoPrompt = () => isInvited = true;

        var finger = play.PickUp(room.KitchenCharacters[0]);
        play.Wait(12);
        Assert.False(isInvited);

        finger.Lift().WaitUntil(() => isInvited, timeout: 10);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_arrow_and_a_swipe_both_lead_to_the_table_where_the_cook_serves_the_food(bool swipes)
    {
        var cook = FindStandingCook();
        var food = TestHouse.Find<CupboardActivity>().Food!;
        cook.Take(food);

        MoveCamera("Right arrow", swipeDistance: -.4f);
        Assert.Equal(Area.Dining, room.ActiveArea);
        play.WaitUntil(() => room.dinnerTableActivity.Food == food, timeout: 15);

        MoveCamera("Left arrow", swipeDistance: .4f);
        Assert.Equal(Area.Kitchen, room.ActiveArea);

        void MoveCamera(string arrow, float swipeDistance)
        {
            if (swipes) SwipeOverBackground(swipeDistance);
            else play.Tap(arrow);
            play.Wait(2);
        }
    }

    [Fact]
    public void A_figure_dropped_onto_another_one_does_not_hide_it()
    {
        const float MinDistance = .7f;
        var child = room.KitchenCharacters[0];
        var other = room.KitchenCharacters[1];
        GoToTable();

        foreach (var character in new[] { child, other }) play.Carry(character, new(7.8f, 0, character.zPos)).Wait(2);

        Assert.True(MathF.Abs(child.Transform.Position.X - other.Transform.Position.X) > MinDistance);
    }

    [Fact]
    public void At_the_table_taps_alone_get_food_baked_and_served_and_the_baker_stays_on_the_screen()
    {
        const int MaxTaps = 5;
        var table = room.dinnerTableActivity;
        var baker = room.KitchenCharacters[2];
        GoToTable();

        for (int tap = 0; tap < MaxTaps && table.Food is null; tap++)
        {
            play.Tap(baker.Transform.Position.Add(y: .9f)).Wait(7);
            Assert.True(baker.IsVisible);
        }

        Assert.True(table.Food is { IsReadyToServe: true });
    }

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

    KitchenCharacter FindStandingCook() => room.KitchenCharacters.Last(static character => character.Seat is null);

    /// <summary>Moves the camera to the dining area, and waits until the whole family sits at the table.</summary>
    void GoToTable() => play.Tap("Right arrow").Wait(2)
        .WaitUntil(() => room.KitchenCharacters.All(static character => character.IsSittingBehindTable));

    FoodItem ServeFoodAtTable()
    {
        GoToTable();
        var food = TestHouse.Find<CupboardActivity>().Food!;
        room.dinnerTableActivity.AssignItem(food);
        return food;
    }

    void SwipeOverBackground(float distance)
    {
        const int StepCount = 10;
        PointerEvent pointer = new() { Position = Screen.Size / 2 };
        var transitions = TransitionSystem.Instance!;
        transitions.OnPointerDown(pointer);
        transitions.OnBeginDrag(pointer);
        for (int step = 0; step < StepCount; step++)
        {
            pointer.Position += new Vector2(distance * Screen.Width / StepCount, 0);
            transitions.OnDrag(pointer);
            play.Wait(.02f);
        }
        transitions.OnPointerUp(pointer);
    }
}
