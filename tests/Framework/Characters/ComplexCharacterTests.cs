using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ComplexCharacterTests
{
    sealed class Shopkeeper : ComplexCharacter
    {
        public new Station? destinationStation => base.destinationStation;

        public Walker Agent => navMeshAgent!;

        public void StartOtherTask() => taskToken.StartNew();
    }

    sealed class Cup : Component, IHoldable, ISnappable
    {
        Transform IHoldable.Transform { get => Transform; set { } }

        public Transform HoldInHandsRef { get; set; } = null!;

        public Transform transform => Transform;

        public BaseSnapHole? SnapHole { get; set; }
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly Shopkeeper keeper;

    public ComplexCharacterTests() => keeper = Farm.Add<Shopkeeper>("Keeper", configure: keeper =>
    {
        keeper.Object.Add<Walker>();
        keeper.ItemHoldParent = keeper.Object.AddChild("Hands", new(0, .7f, .4f), new(0, 40, 0)).Transform;
        keeper.faceExpressionTracker = keeper.Object.AddChild("Mark").Transform;
    });

    Station AddCounter(float x, float? angle = null) => new SceneObject("Counter") { Transform = { Position = new(x, 0, 0) } }.Add<Station>(
        station => station.FloorMark = angle is null ? null
            : station.Object.AddChild("Floor mark", default, new(0, angle.Value, 0)).Transform);

    [Fact]
    public void At_a_station_it_turns_as_the_floor_mark_does_and_then_says_that_it_is_there()
    {
        var arrived = new List<ComplexCharacter>();
        var counter = AddCounter(3, angle: 180);
        counter.OnCharacterArrive += (_, character) => arrived.Add(character);
        keeper.GoToStation(counter);
        play.Wait(.5f);
        Assert.Same(counter, keeper.destinationStation);
        Assert.Equal(2, keeper.CurrentWalkSpeed, .1f);
        play.WaitUntil(() => keeper.Transform.Position.X == 3, 5);
        // A quarter turn takes half a second.
        play.Wait(.45f);
        Assert.Empty(arrived);
        Assert.True(keeper.YawOf() > 150);
        play.Wait(.1f);
        Assert.Equal([keeper], arrived);
        Assert.Equal(180, keeper.YawOf().Rounded());
        Assert.Null(keeper.destinationStation);

        // Without a mark there is nothing to turn to.
        counter = AddCounter(2);
        counter.OnCharacterArrive += (_, character) => arrived.Add(character);
        keeper.GoToStation(counter);
        play.WaitUntil(() => keeper.Transform.Position.X == 2, 5).Wait(.05f);
        Assert.Equal(2, arrived.Count);
    }

    [Fact]
    public void The_newest_walk_wins_and_a_finger_ends_them_all()
    {
        var told = new List<string>();
        keeper.GoToPosition(new(4, 0, 0), () => told.Add("right"));
        play.Wait(.5f);
        keeper.GoToPosition(new(-1, 0, 0), () =>
        {
            told.Add("left");
            keeper.GoToPosition(new(0, 0, 0), () => told.Add("middle"));
        });
        play.Wait(4);
        Assert.Equal(["left", "middle"], told);
        Assert.Equal(default, keeper.Transform.Position);

        // Whatever else it does, it stops for that.
        keeper.GoToStation(AddCounter(4));
        play.Wait(.5f);
        keeper.StartOtherTask();
        play.Wait(.1f);
        float stop = keeper.Transform.Position.X;
        play.Wait(1);
        Assert.Equal(stop, keeper.Transform.Position.X);
        Assert.Equal(0, keeper.CurrentWalkSpeed);
        Assert.Null(keeper.destinationStation);
        keeper.Transform.Position = default;

        keeper.GoToPosition(new(4, 0, 0), () => told.Add("right"));
        play.Wait(.5f);
        int pointerId = play.Press("Keeper");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(-200, 0));
        Assert.True(keeper.Agent is { IsEnabled: false, Priority: 0 });
        keeper.GoToPosition(new(4, 0, 0));
        play.Release(pointerId).Wait(2);
        Assert.Equal(2, told.Count);
        Assert.True(keeper.Agent.IsEnabled);
        Assert.True(keeper.Transform.Position.X < 0);
    }

    [Fact]
    public void Whoever_was_switched_off_on_his_way_stands_there_and_has_time()
    {
        keeper.GoToStation(AddCounter(4));
        play.Wait(.5f);
        keeper.Object.IsActive = false;
        play.Wait(.1f);
        keeper.Object.IsActive = true;
        float stop = keeper.Transform.Position.X;
        play.Wait(2);
        Assert.Equal(stop, keeper.Transform.Position.X);
        Assert.Null(keeper.destinationStation);
    }

    [Fact]
    public void It_takes_a_thing_by_its_grip_and_puts_it_down()
    {
        var cup = new SceneObject("Cup").Add<Cup>();
        cup.HoldInHandsRef = cup.Object.AddChild("Grip", new(.2f, .1f, 0), new(0, 90, 0)).Transform;
        cup.SnapHole = cup.Object.AddChild("Hole").Add<BaseSnapHole>();
        var shelf = Farm.CreatePeg<BaseSnapPeg>("Shelf", 2);
        shelf.Attach(cup);

        keeper.AssignItem(cup);
        Assert.True(shelf.AttachedItem is null && cup.SnapHole.AttachedPeg is null && keeper.animator!.GetBool("isHoldingItem"));
        Assert.Equal(0, Vector3.Distance(keeper.ItemHoldParent!.Position, cup.HoldInHandsRef.Position), 1e-4f);
        Assert.Equal(0, Angle.Between(keeper.ItemHoldParent.Rotation, cup.HoldInHandsRef.Rotation), .01f);
        keeper.ReleaseItem();
        Assert.True(cup.Transform.Parent is null && !keeper.animator!.GetBool("isHoldingItem"));
        keeper.ReleaseItem();
    }

    [Fact]
    public void An_expression_lasts_until_its_time_is_over_or_another_one_comes()
    {
        var mark = keeper.faceExpressionTracker!;
        keeper.SetExpression(1, HumanExpression.Sad);
        play.Wait(.9f);
        keeper.SetExpression(1, HumanExpression.Happy);
        play.Wait(.9f);
        Assert.Equal(HumanExpression.Happy, mark.LocalPosition);
        play.Wait(.2f);
        mark.LocalPosition = HumanExpression.Smiling;
        play.Wait(.1f);
        Assert.Equal(HumanExpression.Smiling, mark.LocalPosition);
    }
}
