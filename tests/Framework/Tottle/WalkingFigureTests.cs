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

    public WalkingFigureTests() => new SceneObject("Ground").Add<WalkArea>();

    string TakeEvents() => events.JoinAndClear();

    T AddFigure<T>(string name, Type? agent, float x = 0) where T : MobbiTottle, new()
    {
        var figure = TestFigures.Create<T>(name, x, configure: sceneObject =>
        {
            if (agent == typeof(NavmeshAiAgent)) sceneObject.Add<NavmeshAiAgent>();
            if (agent == typeof(SteeredAiAgent)) sceneObject.Add<SteeredAiAgent>(steered => steered.IgnoreBounds = true);
        });
        play.Wait(Time.FrameSeconds);
        return figure;
    }

    static Transform AddSpot(float x, float y = 0, float z = 0)
    {
        var target = new SceneObject("Spot").Transform;
        target.Position = new(x, y, z);
        return target;
    }

    [Theory]
    [InlineData(null)]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void It_gets_right_there_and_runs_if_it_must(Type? agent)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agent);
        // What it wants hangs in the air.
        Assert.True(leo.Seek(AddSpot(4, 2), 0, doRun: false, () => events.Add("there"), () => events.Add("over")));
        Assert.Equal(1, leo.animator.WalkingSpeed);
        play.Wait(1);
        Assert.InRange(leo.Transform.Position.X, 1.5f, 2.1f);
        Assert.True(leo.Transform.Forward.X > .95f);
        play.WaitUntil(() => leo.IsIdle, atMost: 2);
        Assert.Equal("there, over", TakeEvents());
        Assert.Equal(0, leo.animator.WalkingSpeed);
        Assert.Equal(0, Vector3.Distance(new(4, 0, 0), leo.Transform.Position), .051f);

        leo.Seek(AddSpot(-4), 1, doRun: true);
        Assert.Equal(2.5f, leo.animator.WalkingSpeed);
        double start = Time.Now;
        play.WaitUntil(() => leo.IsIdle);
        Assert.InRange(Time.Now - start, 1.3, 1.9);
        Assert.Equal(-3, leo.Transform.Position.X, .15f);

        Assert.True(leo.Seek(AddSpot(-3.5f), 1, doOnComplete: () => events.Add("there"), doAlways: () => events.Add("over")));
        play.Wait(Time.FrameSeconds);
        Assert.True(leo.IsIdle);
        Assert.Equal("there, over", TakeEvents());
    }

    [Fact]
    public void Two_who_come_to_the_same_spot_at_once_step_out_of_each_other()
    {
        float[] starts = [-3, 3, 4];
        MobbiTottle[] figures = [.. starts.Select(x => AddFigure<MobbiTottle>($"From {x}", null, x))];
        new SceneObject("Place").Add<CrowdAvoidance>();
        play.Wait(1);

        foreach (var figure in figures) figure.Seek(AddSpot(0), 0);
        play.Wait(6);

        float[] places = [.. figures.Select(static figure => figure.Transform.Position.X).Order()];
        Assert.True(places[1] - places[0] >= .75f && places[2] - places[1] >= .75f);
    }

    [Theory]
    [InlineData(false, "TurnToObject")]
    [InlineData(true, "Idle")]
    public void It_can_be_called_off(bool hasAgent, string then)
    {
        var leo = AddFigure<MobbiTottle>("Leo", hasAgent ? typeof(NavmeshAiAgent) : null);
        bool isOff = false;
        leo.Seek(AddSpot(4), 0, false, () => events.Add("there"), () => events.Add("over"), () => isOff);
        play.Wait(1);
        isOff = true;
        play.Wait(Time.FrameSeconds);
        Assert.Equal(then, leo.StateName());
        Assert.Equal("over", TakeEvents());
        play.Wait(1);
        Assert.InRange(leo.Transform.Position.X, 1.5f, 2.1f);
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void It_flees_far_enough_and_strolls_for_a_while(Type agent)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agent);
        var ghost = AddSpot(-.5f, 5);
        Assert.True(leo.Flee(ghost, 3, true, () => events.Add("safe")));
        play.WaitUntil(() => leo.IsIdle, atMost: 3);
        Assert.Equal(3, Vector3.Distance(leo.Transform.Position, new(-.5f, 0, 0)), .15f);
        Assert.True(leo.Flee(ghost, 2, true, () => events.Add("safe")));
        play.Wait(Time.FrameSeconds);
        Assert.Equal("safe, safe", TakeEvents());

        var previous = leo.Transform.Position;
        Assert.True(leo.Wander(2));
        play.WaitUntil(() => Vector3.Distance(previous, leo.Transform.Position) > .2f, atMost: 1.9f);
        Assert.Equal("Wander", leo.StateName());
        play.Wait(2);
        Assert.True(leo.IsIdle && !AddFigure<MobbiTottle>("Mia", null, -3).Wander());
    }

    [Fact]
    public void It_does_not_flee_out_of_the_picture()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent), 5);
        Assert.True(leo.Flee(AddSpot(4.5f), 3, doRun: true));
        play.WaitUntil(() => leo.IsIdle, atMost: 3);
        Assert.InRange(leo.Transform.Position.X, 5, 6);
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Two_in_one_spot_get_away_from_each_other(Type agent)
    {
        MobbiTottle leo = AddFigure<MobbiTottle>("Leo", agent);
        MobbiTottle mia = AddFigure<MobbiTottle>("Mia", agent);
        Assert.True(leo.Flee(mia.Transform, 1.5f, true) && mia.Flee(leo.Transform, 1.5f, true));
        play.WaitUntil(() => leo.IsIdle && mia.IsIdle, atMost: 3);
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void It_follows_a_path_once_or_for_ever(Type kind)
    {
        var leo = AddFigure<MobbiTottle>("Leo", kind);
        var agent = leo.Get<AiAgent>()!;
        agent.Path = [AddSpot(2, 3), AddSpot(2, 0, 3), AddSpot(-2, 0, 3)];
        Assert.True(leo.FollowPath(loop: false, .5f, doRun: true, () => events.Add("there")));
        play.WaitUntil(() => leo.Transform.Position.X > 1).WaitUntil(() => leo.IsIdle, atMost: 4);
        Assert.Equal("there", TakeEvents());
        Assert.Equal(0, Vector3.Distance(new(-2, 0, 3), leo.Transform.Position), .6f);

        // Another one begins at its beginning.
        agent.Path = [AddSpot(2, 0, 3), AddSpot(-2, 0, 3)];
        leo.FollowPath(loop: true, .5f, doRun: true);
        for (int i = 0; i < 2; i++) play.WaitUntil(() => leo.Transform.Position.X > 1, 4).WaitUntil(() => leo.Transform.Position.X < -1, 4);
        Assert.Equal("FollowPath", leo.StateName());
    }

    [Fact]
    public void Whoever_is_carried_or_busy_does_not_walk_on()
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

        // An idle figure whom somebody sends off moves its legs, and ends its stroll.
        walker.Destination = new(3, 0, 0);
        play.Wait(1);
        Assert.True(leo.IsIdle);
        Assert.Equal(2, leo.animator.WalkingSpeed);
        leo.Wander(1);
        play.WaitUntil(() => leo.IsIdle);
        leo.Laugh();
        play.Wait(.1f);
        var position = leo.Transform.Position;
        play.Wait(.5f);
        Assert.Equal(position, leo.Transform.Position);
    }

    [Fact]
    public void Forces_steer_it()
    {
        var agent = AddFigure<MobbiTottle>("Leo", typeof(SteeredAiAgent)).Get<SteeredAiAgent>()!;
        agent.Behavior = AiAgent.SteeringBehavior.Seek;
        agent.SeekTarget = AddSpot(10, 4);
        for (int i = 0; i < 15; i++)
        {
            var previous = agent.Velocity;
            agent.UpdateBehavior();
            Assert.True(agent.Velocity.Length() <= 5 && Vector3.Distance(previous, agent.Velocity) <= 1.001f);
        }
        Assert.Equal(new(1, 0, 0), agent.Velocity / 5, (one, other) => Vector3.Distance(one, other) < .05f);
        // Slowly at the end, and never up to the clouds.
        agent.Behavior = AiAgent.SteeringBehavior.Arrive;
        agent.SeekTarget = AddSpot(agent.Position.X + 2);
        for (int i = 0; i < 300; i++) agent.UpdateBehavior();
        Assert.Equal(0, Vector3.Distance(agent.SeekTarget.Position, agent.Position) + agent.Velocity.Length(), .05f);

        // Around a tree on the way, to its far side, but not around one behind.
        agent.GroundY = 2;
        agent.ResetVelocityAndPosition(new(5, 0, 0), default);
        (agent.Behavior, agent.SeekTarget) = (AiAgent.SteeringBehavior.Seek, AddSpot(10));
        var tree = AddSpot(-1, z: .1f).Add<AgentObstacle>(tree => tree.radius = 1);
        agent.AddObstacles([tree, tree]);
        agent.UpdateBehavior();
        Assert.Equal(new Vector3(5, 0, 0), agent.Velocity);
        Assert.Single(agent.obstacles);
        tree.Transform.Position = new(2, 0, .1f);
        agent.UpdateBehavior();
        Assert.True(agent.Velocity.Z < -.3f);

        agent.IgnoreBounds = false;
        agent.Bounds = new SceneObject("Meadow").Add<AgentBounds>(meadow => meadow.width = 4);
        agent.RemoveObstacle(tree);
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
    public void A_flock_stays_together()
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
    public void A_guest_who_still_has_something_to_do_first_leaves_after_that()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent));
        Assert.True(guest.WaveAt(null));
        guest.WhenIdle(() => guest.WaveAt(null));
        guest.ExitScene(AddSpot(3), doRun: true, immediate: false);
        play.WaitUntil(() => !guest.Object.IsActive, atMost: 8);
    }

    [Fact]
    public void A_guest_who_is_put_away_on_the_way_out_can_come_again()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent));
        guest.ExitScene(AddSpot(5), doRun: false, immediate: false);
        play.Wait(.5f);
        guest.ResetCameo();

        guest.EnterScene(AddSpot(0), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, atMost: 8);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_guest_comes_stays_and_leaves(bool sits)
    {
        var door = AddSpot(-4);
        var target = sits ? TestFigures.CreateSeat("Seat", 0).Transform : AddSpot(0);
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent), -4);
        guest.OnTimeout = _ => guest.events.Add("timeout");
        guest.ResetCameo();
        Assert.False(guest.TrySetState(new IdleState()) || guest.Object.IsActive);

        guest.EnterScene(target, doRun: false);
        Assert.True(guest.IsEntering);
        Assert.False(guest.IsTouchable);
        Assert.False(guest.IsReadyToInteract);
        play.WaitUntil(() => guest.IsReadyToInteract, atMost: 5);
        Assert.Equal("ready IdleState", string.Join(", ", guest.events));
        Assert.Equal(sits, guest.IsSitting);
        Assert.True(guest.IsTouchable);
        play.Wait(5);
        guest.ResetTimeout();
        play.Wait(7.9f);
        Assert.Single(guest.events);
        play.Wait(.2f);
        Assert.Equal("timeout", guest.events[^1]);

        guest.ExitScene(door, doRun: true, immediate: false);
        Assert.True(guest.IsExiting && guest.IsTransitioning && !guest.IsTouchable);
        play.WaitUntil(() => !guest.Object.IsActive, atMost: 5);
        Assert.False(guest.IsTransitioning);

        guest.EnterScene(target, doRun: false);
        play.Wait(.5f);
        guest.ExitScene(door, false, immediate: true);
        Assert.Equal("SeekState", guest.StateName);
        play.WaitUntil(() => !guest.Object.IsActive, atMost: 3);

        // A finger holds him up when he is sent away.
        guest.EnterScene(target, doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, atMost: 5);
        guest.Detach();
        guest.Transform.Position += Vector3.UnitY;
        guest.ExitScene(door, doRun: true, immediate: true);
        play.WaitUntil(() => !guest.Object.IsActive, atMost: 8);
    }

    [Theory]
    [InlineData(true, "Leo meets Mia, Leo is back")]
    [InlineData(false, "Leo meets Mia")]
    public void Whoever_is_crowded_steps_aside(bool canWalk, string says)
    {
        var leo = AddFigure<MobbiTottle>("Leo", canWalk ? typeof(NavmeshAiAgent) : null);
        leo.Object.Add<BoxCollider>(room => (room.IsTrigger, room.Size) = (true, new(1.5f)));
        leo.Object.Add<PhysicsBody>(body => body.IsDynamic = false);
        var handler = leo.Object.Add<TottleCollisionHandler>();
        handler.OnTottleCollision += other => events.Add($"Leo meets {other.Name}");
        handler.OnFleeComplete += figure => events.Add($"{figure.Name} is back");

        var mia = AddFigure<MobbiTottle>("Mia", null, 3);
        // She is gone before he has time for her.
        leo.Celebrate();
        mia.Transform.Position = new(.6f, 0, 0);
        play.Wait(.2f);
        mia.Transform.Position = new(3, 0, 0);
        play.Wait(1.5f);
        Assert.Equal("", TakeEvents());

        mia.Transform.Position = new(.6f, 0, 0);
        play.Wait(3);
        Assert.Equal(says, TakeEvents());
        if (canWalk) Assert.InRange(Vector3.Distance(leo.Transform.Position, mia.Transform.Position), 1.4f, 1.8f);
        handler.ShouldIgnoreCollisions = true;
        mia.Transform.Position = new(5, 0, 0);
        play.Wait(.1f);
        mia.Transform.Position = leo.Transform.Position;
        play.Wait(1);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Who_is_crowded_by_a_stranger_and_then_by_a_friend_does_not_flee_from_the_friend()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent));
        leo.Object.Add<BoxCollider>(room => (room.IsTrigger, room.Size) = (true, new(1.5f)));
        leo.Object.Add<PhysicsBody>(body => body.IsDynamic = false);
        leo.Object.Add<FriendOfTom>();
        var mia = AddFigure<MobbiTottle>("Mia", null, 3);
        var tom = AddFigure<MobbiTottle>("Tom", null, -3);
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
