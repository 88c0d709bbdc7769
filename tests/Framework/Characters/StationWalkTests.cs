using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class StationWalkTests : ShopkeeperFixture
{
    /// <summary>Duration of a quarter turn, in seconds.</summary>
    const float TurnSeconds = .5f;

    [Fact]
    public void Character_walks_to_a_station()
    {
        var counter = AddCounter(3);

        keeper.GoToStation(counter);
        play.Wait(.5f);
        Assert.Same(counter, keeper.destinationStation);
        Assert.Equal(2, keeper.CurrentWalkSpeed, .1f);

        play.WaitUntil(() => keeper.Transform.Position.X == 3, timeout: 5).Wait(.1f);
        Assert.Null(keeper.destinationStation);
    }

    [Fact]
    public void Character_turns_like_the_floor_mark_of_a_station_before_it_reports_its_arrival()
    {
        var arrived = new List<ComplexCharacter>();
        var counter = AddCounter(3, markAngle: 180);
        counter.OnCharacterArrive += (_, character) => arrived.Add(character);
        keeper.GoToStation(counter);

        play.WaitUntil(() => keeper.Transform.Position.X == 3, timeout: 5).Wait(.9f * TurnSeconds);
        Assert.Empty(arrived);
        Assert.True(keeper.YawOf() > 150);

        play.Wait(.2f * TurnSeconds);
        Assert.Equal([keeper], arrived);
        Assert.Equal(180, keeper.YawOf().Rounded());
        Assert.Null(keeper.destinationStation);
    }

    [Fact]
    public void Character_does_not_turn_at_a_station_without_a_floor_mark()
    {
        var arrived = new List<ComplexCharacter>();
        var counter = AddCounter(2);
        counter.OnCharacterArrive += (_, character) => arrived.Add(character);
        keeper.GoToStation(counter);
        play.WaitUntil(() => keeper.Transform.Position.X == 2, timeout: 5).Wait(.05f);
        Assert.Equal([keeper], arrived);
    }

    [Fact]
    public void New_walk_replaces_the_previous_one()
    {
        var events = new List<string>();
        keeper.GoToPosition(new(4, 0, 0), () => events.Add("right"));
        play.Wait(.5f);

        keeper.GoToPosition(new(-1, 0, 0), () =>
        {
            events.Add("left");
            keeper.GoToPosition(new(0, 0, 0), () => events.Add("middle"));
        });
        play.Wait(4);

        Assert.Equal(["left", "middle"], events);
        Assert.Equal(default, keeper.Transform.Position);
    }

    [Fact]
    public void Another_task_stops_a_walk_to_a_station()
    {
        keeper.GoToStation(AddCounter(4));
        play.Wait(.5f);
        keeper.StartOtherTask();
        play.Wait(.1f);
        float stopX = keeper.Transform.Position.X;

        play.Wait(1);

        Assert.Equal(stopX, keeper.Transform.Position.X);
        Assert.Equal(0, keeper.CurrentWalkSpeed);
        Assert.Null(keeper.destinationStation);
    }

    [Fact]
    public void Drag_ends_a_walk_and_prevents_a_new_one()
    {
        int arrivals = 0;
        keeper.GoToPosition(new(4, 0, 0), () => arrivals++);
        play.Wait(.5f);

        var finger = play.Touch("Keeper").MoveTo(Pointers.Fingers[0].Position + new Vector2(-200, 0));
        Assert.True(keeper.Agent is { IsEnabled: false, Priority: 0 });

        keeper.GoToPosition(new(4, 0, 0));
        finger.Lift().Wait(2);
        Assert.Equal(0, arrivals);
        Assert.True(keeper.Agent.IsEnabled);
        Assert.True(keeper.Transform.Position.X < 0);
    }

    [Fact]
    public void Character_that_is_deactivated_on_its_way_to_a_station_does_not_continue()
    {
        keeper.GoToStation(AddCounter(4));
        play.Wait(.5f);
        keeper.Object.IsActive = false;
        play.Wait(.1f);
        keeper.Object.IsActive = true;
        float stopX = keeper.Transform.Position.X;
        play.Wait(2);

        Assert.Equal(stopX, keeper.Transform.Position.X);
        Assert.Null(keeper.destinationStation);
    }

    static Station AddCounter(float x, float? markAngle = null)
    {
        var counter = new SceneObject(name: "Counter") { Transform = { Position = new(x, 0, 0) } };
        Transform? floorMark = markAngle is null ? null
            : counter.AddChild("Floor mark", default, new(0, markAngle.Value, 0)).Transform;
        return counter.Add<Station>(station => station.FloorMark = floorMark);
    }
}
