namespace Mobbi.PlayHouse.Tests;

public sealed class KitchenTests : KitchenFixture
{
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
    public void The_arrows_lead_to_the_table_where_the_cook_serves_the_food_and_back() =>
        AssertFoodIsServedAtTable(goToTable: () => play.Tap("Right arrow"), goBack: () => play.Tap("Left arrow"));

    [Fact]
    public void Swipes_lead_to_the_table_where_the_cook_serves_the_food_and_back() =>
        AssertFoodIsServedAtTable(goToTable: () => SwipeOverBackground(-.4f), goBack: () => SwipeOverBackground(.4f));

    [Fact]
    public void A_second_tap_or_swipe_during_the_move_to_the_table_does_not_lead_out_of_the_kitchen()
    {
        play.Tap("Right arrow").Wait(.2f).Tap("Right arrow");
        SwipeOverBackground(-.4f);
        play.Wait(2);
        Assert.Equal(Area.Dining, room.ActiveArea);
        Assert.True(room.TransitionSettled);

        play.Tap("Left arrow").Wait(2);
        Assert.Equal(Area.Kitchen, room.ActiveArea);
    }

    void AssertFoodIsServedAtTable(Action goToTable, Action goBack)
    {
        var cook = FindStandingCook();
        var food = TestHouse.Find<CupboardActivity>().Food!;
        cook.Take(food);

        goToTable();
        play.Wait(2);
        Assert.Equal(Area.Dining, room.ActiveArea);
        play.WaitUntil(() => room.dinnerTableActivity.Food == food, timeout: 15);

        goBack();
        play.Wait(2);
        Assert.Equal(Area.Kitchen, room.ActiveArea);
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

    [Fact]
    public void When_the_cook_sits_down_at_the_table_the_other_parent_comes_into_the_kitchen()
    {
        var cook = FindStandingCook();
        var other = room.KitchenCharacters.Single(character => !character.IsChild && character != cook);
        Assert.False(other.IsVisible);

        cook.SitBehindDinnerTable();

        play.WaitUntil(() => cook.IsSittingBehindTable && other.IsVisible && !other.IsBusy, timeout: 15);
    }

    [Fact]
    public void A_dog_that_is_let_in_at_once_runs_to_the_door_first()
    {
        var dog = room.dog;
        play.Tap("Right arrow").WaitUntil(() => room.TransitionSettled);
        var hidingPlace = dog.Transform.Position;

        play.Tap(dog.door.Name);
        Assert.InRange(Vector3.Distance(hidingPlace, dog.Transform.Position), 0, 1);

        play.WaitUntil(() => !dog.IsOutside, timeout: 4);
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
}
