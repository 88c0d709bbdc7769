using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class WalkingFigureTests
{
    sealed class Guest : AbstractCameoTottle
    {
        public readonly List<string> events = [];

        protected override void WhenReadyToInteract() => events.Add($"ready {StateName}");

        public string StateName => CurrentState!.GetType().Name;
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];

    public WalkingFigureTests() => new SceneObject(name: "Ground").Add<WalkArea>();

    string TakeEvents() => events.JoinAndClear();

    T AddFigure<T>(string name, Type? agentType, float x = 0) where T : MobbiTottle, new()
    {
        var figure = TestFigures.Create<T>(name, x, configure: sceneObject =>
        {
            if (agentType == typeof(NavmeshAiAgent)) sceneObject.Add<NavmeshAiAgent>();
            if (agentType == typeof(SteeredAiAgent)) sceneObject.Add<SteeredAiAgent>(steered => steered.IgnoreBounds = true);
        });
        play.Wait(Time.FrameSeconds);
        return figure;
    }

    static Transform AddSpot(float x, float y = 0, float z = 0)
    {
        var target = new SceneObject(name: "Spot").Transform;
        target.Position = new(x, y, z);
        return target;
    }

    /// <summary>Adds a guest to the test scene that has been reset and waits to enter.</summary>
    Guest AddWaitingGuest()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent), -4);
        guest.ResetCameo();
        return guest;
    }

    static Transform AddGuestTarget(bool isSeat) => isSeat ? TestFigures.CreateSeat("Seat", 0).Transform : AddSpot(0);

    [Theory]
    [InlineData(null)]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_walks_or_runs_to_its_target(Type? agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        // The target is above the floor.
        Assert.True(leo.Seek(AddSpot(4, 2), stoppingDistance: 0, doRun: false, doOnComplete: () => events.Add("there"),
            doAlways: () => events.Add("over")));
        Assert.Equal(1, leo.animator.WalkingSpeed);

        play.Wait(1);
        Assert.InRange(leo.Transform.Position.X, 1.5f, 2.1f);
        Assert.True(leo.Transform.Forward.X > .95f);

        play.WaitUntil(() => leo.IsIdle, timeout: 2);
        Assert.Equal("there, over", TakeEvents());
        Assert.Equal(0, leo.animator.WalkingSpeed);
        Assert.Equal(0, Vector3.Distance(new(4, 0, 0), leo.Transform.Position), .051f);

        leo.Seek(AddSpot(-4), stoppingDistance: 1, doRun: true);
        Assert.Equal(2.5f, leo.animator.WalkingSpeed);

        double start = Time.Now;
        play.WaitUntil(() => leo.IsIdle);
        Assert.InRange(Time.Now - start, 1.3, 1.9);
        Assert.Equal(-3, leo.Transform.Position.X, .15f);

        Assert.True(leo.Seek(AddSpot(-3.5f), stoppingDistance: 1, doOnComplete: () => events.Add("there"),
            doAlways: () => events.Add("over")));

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

    [Theory]
    [InlineData(false, "TurnToObject")]
    [InlineData(true, "Idle")]
    public void Walk_can_be_cancelled(bool hasAgent, string expectedState)
    {
        var leo = AddFigure<MobbiTottle>("Leo", hasAgent ? typeof(NavmeshAiAgent) : null);
        bool isCancelled = false;

        leo.Seek(AddSpot(4), stoppingDistance: 0, doRun: false, doOnComplete: () => events.Add("there"),
            doAlways: () => events.Add("over"), cancelCondition: () => isCancelled);
        play.Wait(1);
        isCancelled = true;
        play.Wait(Time.FrameSeconds);
        Assert.Equal(expectedState, leo.StateName());
        Assert.Equal("over", TakeEvents());

        play.Wait(1);
        Assert.InRange(leo.Transform.Position.X, 1.5f, 2.1f);
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_flees_to_the_requested_distance(Type agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        var ghost = AddSpot(-.5f, 5);
        Assert.True(leo.Flee(ghost, safeDistance: 3, doRun: true, () => events.Add("safe")));

        play.WaitUntil(() => leo.IsIdle, timeout: 3);
        Assert.Equal(3, Vector3.Distance(leo.Transform.Position, new(-.5f, 0, 0)), .15f);

        Assert.True(leo.Flee(ghost, safeDistance: 2, doRun: true, () => events.Add("safe")));

        play.Wait(Time.FrameSeconds);
        Assert.Equal("safe, safe", TakeEvents());
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_wanders_for_the_requested_time(Type agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        var startPosition = leo.Transform.Position;

        Assert.True(leo.Wander(duration: 2));

        play.WaitUntil(() => Vector3.Distance(startPosition, leo.Transform.Position) > .2f, timeout: 1.9f);
        Assert.Equal("Wander", leo.StateName());

        play.Wait(2);
        Assert.True(leo.IsIdle);
    }

    [Fact]
    public void Figure_without_an_agent_cannot_wander() => Assert.False(AddFigure<MobbiTottle>("Mia", agentType: null, -3).Wander());

    [Fact]
    public void Fleeing_figure_stays_inside_the_view()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent), 5);
        Assert.True(leo.Flee(AddSpot(4.5f), safeDistance: 3, doRun: true));
        play.WaitUntil(() => leo.IsIdle, timeout: 3);
        Assert.InRange(leo.Transform.Position.X, 5, 6);
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figures_at_the_same_position_can_flee_from_each_other(Type agentType)
    {
        MobbiTottle leo = AddFigure<MobbiTottle>("Leo", agentType);
        MobbiTottle mia = AddFigure<MobbiTottle>("Mia", agentType);
        Assert.True(leo.Flee(mia.Transform, safeDistance: 1.5f, doRun: true));
        Assert.True(mia.Flee(leo.Transform, safeDistance: 1.5f, doRun: true));
        play.WaitUntil(() => leo.IsIdle && mia.IsIdle, timeout: 3);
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

    SteeredAiAgent AddSteeredAgent(AiAgent.SteeringBehavior behaviour, Transform seekTarget)
    {
        var agent = AddFigure<MobbiTottle>("Leo", typeof(SteeredAiAgent)).Get<SteeredAiAgent>()!;
        agent.Behavior = behaviour;
        agent.SeekTarget = seekTarget;
        return agent;
    }

    [Fact]
    public void Seeking_agent_accelerates_gradually_towards_its_target()
    {
        const float MaxSpeed = 5;
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10, 4));
        for (int i = 0; i < 15; i++)
        {
            var oldVelocity = agent.Velocity;
            agent.UpdateBehavior();
            Assert.True(agent.Velocity.Length() <= MaxSpeed);
            Assert.True(Vector3.Distance(oldVelocity, agent.Velocity) <= 1.001f);
        }

        Assert.True(Vector3.Distance(new(1, 0, 0), agent.Velocity / MaxSpeed) < .05f);
    }

    [Fact]
    public void Arriving_agent_stops_at_its_target()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Arrive, AddSpot(2));
        agent.ResetVelocityAndPosition(new(5, 0, 0), default);

        for (int i = 0; i < 300; i++) agent.UpdateBehavior();

        Assert.Equal(0, Vector3.Distance(agent.SeekTarget!.Position, agent.Position) + agent.Velocity.Length(), .05f);
    }

    [Fact]
    public void Agent_steers_around_an_obstacle_ahead_but_not_around_one_behind()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10));
        agent.GroundY = 2;
        agent.ResetVelocityAndPosition(new(5, 0, 0), default);
        var tree = AddSpot(-1, z: .1f).Add<AgentObstacle>(tree => tree.radius = 1);
        agent.AddObstacles([tree]);

        agent.UpdateBehavior();
        Assert.Equal(new Vector3(5, 0, 0), agent.Velocity);

        tree.Transform.Position = new(2, 0, .1f);
        agent.UpdateBehavior();
        Assert.True(agent.Velocity.Z < -.3f);
    }

    [Fact]
    public void Obstacle_is_added_only_once()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10));
        var tree = AddSpot(-1).Add<AgentObstacle>();
        agent.AddObstacles([tree, tree]);
        Assert.Single(agent.obstacles);
    }

    [Fact]
    public void Agent_bounces_or_wraps_around_at_the_edge_of_its_bounds()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10));
        agent.IgnoreBounds = false;
        agent.Bounds = new SceneObject(name: "Meadow").Add<AgentBounds>(meadow => meadow.width = 4);

        agent.ResetVelocityAndPosition(new(5, 0, 0), new(1.99f, 0, 0));
        agent.UpdateBehavior();
        Assert.Equal(2, agent.Position.X);
        Assert.Equal(-5, agent.Velocity.X);

        agent.EdgeBehavior = AgentBounds.EdgeBehavior.Wrap;
        agent.ResetVelocityAndPosition(new(5, 0, 0), new(1.99f, 0, 0));
        agent.UpdateBehavior();
        Assert.Equal(-2, agent.Position.X);
        Assert.Equal(5, agent.Velocity.X);
    }

    [Fact]
    public void Flock_stays_together()
    {
        List<SteeredAiAgent> flock =
            [.. new[] { -3, 0, 3 }.Select(x => AddFigure<MobbiTottle>($"Sheep {x}", typeof(SteeredAiAgent), x).Get<SteeredAiAgent>()!)];
        foreach (var sheep in flock)
        {
            sheep.Behavior = AiAgent.SteeringBehavior.Flock;
            sheep.MaxSpeed = 2;
            sheep.AddFlockingTargets(flock);
        }
        for (int i = 0; i < 300; i++)
        {
            World.Step();
            foreach (var sheep in flock) sheep.UpdateBehavior();
        }

        Assert.All(flock, sheep => Assert.InRange(flock.Max(other => Vector3.Distance(sheep.Position, other.Position)), .5f, 6.5f));
    }

    [Fact]
    public void Guest_finishes_its_queued_actions_before_it_leaves()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent));
        Assert.True(guest.WaveAt(null));
        guest.WhenIdle(() => guest.WaveAt(null));
        guest.ExitScene(AddSpot(3), doRun: true, immediate: false);
        play.WaitUntil(() => !guest.Object.IsActive, timeout: 8);
    }

    [Fact]
    public void Guest_that_is_reset_on_its_way_out_can_enter_again()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent));
        guest.ExitScene(AddSpot(5), doRun: false, immediate: false);
        play.Wait(.5f);
        guest.ResetCameo();

        guest.EnterScene(AddSpot(0), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 8);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Guest_is_ready_once_it_has_reached_its_place(bool isSitting)
    {
        var guest = AddWaitingGuest();
        Assert.False(guest.TrySetState(new IdleState()));
        Assert.False(guest.Object.IsActive);

        guest.EnterScene(AddGuestTarget(isSitting), doRun: false);
        Assert.True(guest.IsEntering);
        Assert.False(guest.IsTouchable);
        Assert.False(guest.IsReadyToInteract);

        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5);
        Assert.Equal(["ready IdleState"], guest.events);
        Assert.Equal(isSitting, guest.IsSitting);
        Assert.True(guest.IsTouchable);
    }

    [Fact]
    public void Guest_reports_a_timeout_eight_seconds_after_the_last_reset()
    {
        var guest = AddWaitingGuest();
        guest.OnTimeout = _ => guest.events.Add("timeout");
        guest.EnterScene(AddGuestTarget(isSeat: false), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5).Wait(5);
        guest.ResetTimeout();
        play.Wait(7.9f);
        Assert.Single(guest.events);

        play.Wait(.2f);
        Assert.Equal("timeout", guest.events[^1]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Guest_cannot_be_touched_while_it_leaves(bool isSitting)
    {
        var guest = AddWaitingGuest();
        guest.EnterScene(AddGuestTarget(isSitting), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5);

        guest.ExitScene(AddSpot(-4), doRun: true, immediate: false);
        Assert.True(guest.IsExiting);
        Assert.True(guest.IsTransitioning);
        Assert.False(guest.IsTouchable);

        play.WaitUntil(() => !guest.Object.IsActive, timeout: 5);
        Assert.False(guest.IsTransitioning);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Entering_guest_can_be_sent_away_immediately(bool isSitting)
    {
        var guest = AddWaitingGuest();
        guest.EnterScene(AddGuestTarget(isSitting), doRun: false);
        play.Wait(.5f);

        guest.ExitScene(AddSpot(-4), doRun: false, immediate: true);
        Assert.Equal("SeekState", guest.StateName);

        play.WaitUntil(() => !guest.Object.IsActive, timeout: 3);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Guest_can_be_sent_away_while_it_is_above_the_floor(bool isSitting)
    {
        var guest = AddWaitingGuest();
        guest.EnterScene(AddGuestTarget(isSitting), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5);
        guest.Detach();
        guest.Transform.Position += Vector3.UnitY;

        guest.ExitScene(AddSpot(-4), doRun: true, immediate: true);

        play.WaitUntil(() => !guest.Object.IsActive, timeout: 8);
    }

    /// <summary>Adds a trigger collider that notifies the <see cref="TottleCollisionHandler"/> of nearby figures.</summary>
    static void AddCollisionTrigger(MobbiTottle figure)
    {
        figure.Object.Add<BoxCollider>(box =>
        {
            box.IsTrigger = true;
            box.Size = new(1.5f);
        });
        figure.Object.Add<PhysicsBody>(body => body.IsDynamic = false);
    }

    [Theory]
    [InlineData(true, "Leo meets Mia, Leo is back")]
    [InlineData(false, "Leo meets Mia")]
    public void Crowded_figure_steps_aside_if_it_can_walk(bool canWalk, string expectedEvents)
    {
        var leo = AddFigure<MobbiTottle>("Leo", canWalk ? typeof(NavmeshAiAgent) : null);
        AddCollisionTrigger(leo);
        var handler = leo.Object.Add<TottleCollisionHandler>();
        handler.OnTottleCollision += other => events.Add($"Leo meets {other.Name}");
        handler.OnFleeComplete += figure => events.Add($"{figure.Name} is back");
        var mia = AddFigure<MobbiTottle>("Mia", agentType: null, 3);

        // Mia has left before Leo is idle.
        leo.Celebrate();
        mia.Transform.Position = new(.6f, 0, 0);
        play.Wait(.2f);
        mia.Transform.Position = new(3, 0, 0);
        play.Wait(1.5f);
        Assert.Equal("", TakeEvents());

        mia.Transform.Position = new(.6f, 0, 0);
        play.Wait(3);
        Assert.Equal(expectedEvents, TakeEvents());
        if (canWalk) Assert.InRange(Vector3.Distance(leo.Transform.Position, mia.Transform.Position), 1.4f, 1.8f);

        handler.ShouldIgnoreCollisions = true;
        mia.Transform.Position = new(5, 0, 0);
        play.Wait(.1f);
        mia.Transform.Position = leo.Transform.Position;
        play.Wait(1);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Figure_that_was_crowded_by_a_stranger_and_then_by_a_friend_does_not_flee_from_the_friend()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent));
        AddCollisionTrigger(leo);
        leo.Object.Add<FriendOfTom>();
        var mia = AddFigure<MobbiTottle>("Mia", agentType: null, 3);
        var tom = AddFigure<MobbiTottle>("Tom", agentType: null, -3);
        var position = leo.Transform.Position;

        leo.Celebrate();
        mia.Transform.Position = new(.6f, 0, 0);
        play.Wait(.1f);
        mia.Transform.Position = new(3, 0, 0);
        tom.Transform.Position = new(-.6f, 0, 0);
        play.Wait(3);

        Assert.Equal(position, leo.Transform.Position);
    }

    sealed class FriendOfTom : TottleCollisionHandler
    {
        protected override bool ShouldFleeOnCollision(MobbiTottle other) => other.Name != "Tom";
    }
}
