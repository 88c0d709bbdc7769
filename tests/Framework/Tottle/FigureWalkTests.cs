using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class FigureWalkTests : FigureWalkFixture
{
    [Theory]
    [InlineData(null)]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_walks_to_the_floor_below_its_target(Type? agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        Assert.True(SeekAndRecord(leo, AddSpot(4, y: 2), stoppingDistance: 0));
        Assert.Equal(1, leo.animator.WalkingSpeed);

        play.Wait(1);
        Assert.InRange(leo.Transform.Position.X, 1.5f, 2.1f);
        Assert.True(leo.Transform.Forward.X > .95f);

        play.WaitUntil(() => leo.IsIdle, timeout: 2);
        Assert.Equal("there, over", TakeEvents());
        Assert.Equal(0, leo.animator.WalkingSpeed);
        Assert.Equal(0, Vector3.Distance(new(4, 0, 0), leo.Transform.Position), .051f);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_turns_gradually_when_it_starts_to_walk(Type? agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        leo.Seek(AddSpot(4));
        for (int frame = 0; frame < 30; frame++)
        {
            var rotation = leo.Transform.Rotation;
            play.Wait(Time.FrameSeconds);
            Assert.InRange(Angle.Between(rotation, leo.Transform.Rotation), 0, 20);
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Running_figure_stops_at_a_distance_from_its_target(Type? agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType, x: 4);
        leo.Seek(AddSpot(-4), stoppingDistance: 1, doRun: true);
        Assert.Equal(2.5f, leo.animator.WalkingSpeed);

        double start = Time.Now;
        play.WaitUntil(() => leo.IsIdle);
        Assert.InRange(Time.Now - start, 1.3, 1.9);
        Assert.Equal(-3, leo.Transform.Position.X, .15f);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_that_is_close_enough_to_its_target_has_arrived_in_the_next_frame(Type? agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        Assert.True(SeekAndRecord(leo, AddSpot(-.5f), stoppingDistance: 1));

        play.Wait(Time.FrameSeconds);
        Assert.True(leo.IsIdle);
        Assert.Equal("there, over", TakeEvents());
    }

    [Fact]
    public void Figures_that_reach_the_same_target_at_once_step_apart()
    {
        float[] startPositions = [-3, 3, 4];
        MobbiTottle[] figures = [.. startPositions.Select(x => AddFigure<MobbiTottle>($"From {x}", agentType: null, x))];

        new SceneObject(name: "Place").Add<CrowdAvoidance>();
        play.Wait(1);

        foreach (var figure in figures) figure.Seek(AddSpot(0), stoppingDistance: 0);
        play.Wait(6);

        float[] positions = [.. figures.Select(static figure => figure.Transform.Position.X).Order()];
        Assert.True(positions[1] - positions[0] >= .75f);
        Assert.True(positions[2] - positions[1] >= .75f);
    }

    [Fact]
    public void Figure_steps_aside_at_once_for_another_one_that_is_attached_in_its_place()
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType: null, x: 2);
        var mia = AddFigure<MobbiTottle>("Mia", agentType: null, x: -3);
        new SceneObject(name: "Place").Add<CrowdAvoidance>();
        play.Wait(1);
        leo.Transform.Position = default;
        play.Wait(2);

        mia.AttachToPoint(TestFigures.CreateSeat("Seat", 0, y: 0));
        play.Wait(2.5f);

        Assert.True(MathF.Abs(leo.Transform.Position.X - mia.Transform.Position.X) >= .75f);
    }

    [Fact]
    public void Cancelled_walk_ends_immediately()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent));

        CancelWalk(leo);

        Assert.Equal("Idle", leo.StateName());
        AssertStopped(leo);
    }

    [Fact]
    public void Figure_without_an_agent_turns_after_a_cancelled_walk()
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType: null);

        CancelWalk(leo);

        Assert.Equal("TurnToObject", leo.StateName());
        AssertStopped(leo);
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_follows_a_path_once_or_repeatedly(Type agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        var agent = leo.Get<AiAgent>()!;
        agent.Path = [AddSpot(2, 3), AddSpot(2, 0, 3), AddSpot(-2, 0, 3)];
        Assert.True(leo.FollowPath(loop: false, stoppingDistance: .5f, doRun: true, () => events.Add("there")));

        play.WaitUntil(() => leo.Transform.Position.X > 1).WaitUntil(() => leo.IsIdle, timeout: 4);
        Assert.Equal("there", TakeEvents());
        Assert.Equal(0, Vector3.Distance(new(-2, 0, 3), leo.Transform.Position), .6f);

        // A new path is followed from its beginning.
        agent.Path = [AddSpot(2, 0, 3), AddSpot(-2, 0, 3)];
        leo.FollowPath(loop: true, stoppingDistance: .5f, doRun: true);
        for (int i = 0; i < 2; i++)
            play.WaitUntil(() => leo.Transform.Position.X > 1, timeout: 4).WaitUntil(() => leo.Transform.Position.X < -1, timeout: 4);
        Assert.Equal("FollowPath", leo.StateName());
    }

    [Fact]
    public void Seated_figure_can_walk_again_after_it_got_up()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent));
        var walker = leo.Get<NavmeshAiAgent>()!.agent;

        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        play.Wait(Time.FrameSeconds);
        Assert.False(walker.IsEnabled);

        leo.Detach();
        leo.Transform.Position = default;
        leo.TrySetState(new IdleState());
        play.Wait(Time.FrameSeconds);
        Assert.True(walker.IsEnabled);
    }

    [Fact]
    public void Legs_also_move_if_only_the_agent_of_an_idle_figure_gets_a_destination()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent));

        leo.Get<NavmeshAiAgent>()!.agent.Destination = new(3, 0, 0);
        play.Wait(1);

        Assert.True(leo.IsIdle);
        Assert.Equal(2, leo.animator.WalkingSpeed);
    }

    [Fact]
    public void Laughing_figure_does_not_continue_its_walk()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent));
        leo.Wander(duration: 1);
        play.WaitUntil(() => leo.IsIdle);

        leo.Laugh();
        play.Wait(.1f);
        var position = leo.Transform.Position;
        play.Wait(.5f);
        Assert.Equal(position, leo.Transform.Position);
    }

    bool SeekAndRecord(MobbiTottle figure, Transform target, float stoppingDistance, Func<bool>? cancelCondition = null) =>
        figure.Seek(target, stoppingDistance, doRun: false, doOnComplete: () => events.Add("there"), doAlways: () => events.Add("over"),
            cancelCondition);

    // Sends a figure to a spot, and cancels the walk after one second.
    void CancelWalk(MobbiTottle figure)
    {
        bool isCancelled = false;
        SeekAndRecord(figure, AddSpot(4), stoppingDistance: 0, cancelCondition: () => isCancelled);
        play.Wait(1);
        isCancelled = true;
        play.Wait(Time.FrameSeconds);
    }

    void AssertStopped(MobbiTottle figure)
    {
        Assert.Equal("over", TakeEvents());
        play.Wait(1);
        Assert.InRange(figure.Transform.Position.X, 1.5f, 2.1f);
    }
}
