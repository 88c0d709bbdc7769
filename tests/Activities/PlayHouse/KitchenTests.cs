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
