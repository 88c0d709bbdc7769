using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Mobbi.Tottle.Update2024;
using static Mobbi.Props.HoldPosition;
using Falling = Mobbi.Tottle.States.Update2024.FallingWithBalloonState;
using Floating = Mobbi.Tottle.States.Update2024.FloatWithBalloonState;

namespace Toybox.Framework.Tests;

public sealed class BalloonFigureTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];
    readonly BaseProp red = TestFigures.CreateProp<Balloon>("Red", x: 4);
    readonly BaseProp blue = TestFigures.CreateProp<Balloon>("Blue", x: 5);


    MobbiTottle AddFigure(Action<SceneObject> configure)
    {
        var figure = TestFigures.Create<MobbiTottle>("Leo", configure: configure);
        foreach (var balloon in new[] { red, blue }) balloon.AddAttachPoints([figure.Hand(LeftHand), figure.Hand(RightHand)]);
        play.Wait(Time.FrameSeconds);
        return figure;
    }

    static (float Left, float Right) Arms(MobbiTottle figure) => (figure.animator.GetFloat(AnimationId.LeftArmLiftAmountId),
        figure.animator.GetFloat(AnimationId.RightArmLiftAmountId));

    [Fact]
    public void One_balloon_is_held_and_two_lift_it()
    {
        var leo = AddFigure(sceneObject => sceneObject.Add<BalloonHoldingBehavior>());
        leo.Get<BalloonHoldingBehavior>()!.OnFloatBegin += _ => events.Add("up");
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        leo.Hand(LeftHand).Attach(red);
        play.Wait(.3f);
        Assert.Equal("IdleWithBalloon", leo.StateName());
        Assert.Equal((1, 0), Arms(leo));

        leo.Hand(RightHand).Attach(blue);
        Assert.Equal("FloatWithBalloon", leo.StateName());
        Assert.False(leo.IsAttached);
        Assert.Equal("up", Assert.Single(events));
        // A second and a half for each unit.
        play.Wait(.375f);
        Assert.Equal(1.25f, leo.Transform.Position.Y, .03f);
        play.Wait(5);
        Assert.Equal(1.5f, leo.Transform.Position.Y, .11f);
        Assert.True(leo.IsSitting);

        blue.Detach();
        Assert.Equal("FallingWithBalloon", leo.StateName());
        // Gently: with a fifteenth of the usual weight.
        play.Wait(1);
        Assert.InRange(leo.Transform.Position.Y, .3f, .7f);
        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal("IdleWithBalloon", leo.StateName());
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.False(leo.animator.IsInAir);
        red.Detach();
        Assert.Equal("Idle", leo.StateName());
        play.Wait(.3f);
        Assert.Equal((0, 0), Arms(leo));
    }

    [Theory]
    [InlineData(0, 2, "Falling")]
    [InlineData(0, 0, "TurnToObject")]
    [InlineData(1, 2, "FallingWithBalloon")]
    [InlineData(1, 0, "TurnToObjectWithBalloon")]
    [InlineData(2, 2, "FloatWithBalloon")]
    [InlineData(2, 0, "FloatWithBalloon")]
    public void Let_go_it_goes_down_as_fast_as_its_balloons_let_it(int balloons, float height, string does)
    {
        var leo = AddFigure(sceneObject => sceneObject.Add<BalloonHoldingBehavior>());
        if (balloons > 0) leo.Hand(LeftHand).Attach(red);
        if (balloons > 1) leo.Hand(RightHand).Attach(blue);
        int pointerId = play.Press("Leo");
        play.Move(pointerId, FlatTestScene.PixelAt(-2, .6f), .3f);
        Assert.Equal(balloons > 0 ? "DraggingWithBalloon" : "Dragging", leo.StateName());
        play.Move(pointerId, FlatTestScene.PixelAt(-2, height + .6f), .2f).Release(pointerId);
        Assert.Equal(does, leo.StateName());
        Assert.Equal(height, leo.Transform.Position.Y, .2f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_finger_that_takes_a_balloon_away_does_not_take_it_from_the_finger_that_carries_it(bool isNew)
    {
        var leo = AddFigure(isNew
            ? static sceneObject => sceneObject.Add<BalloonHoldingBehaviorUpdate2024>() : static sceneObject =>
            sceneObject.Add<BalloonHoldingBehavior>());
        leo.Hand(LeftHand).Attach(red);
        leo.Get<BalloonHoldingBehaviorUpdate2024>()?.AddHeldBalloon(red.Require<Balloon>());
        int pointerId = play.Press("Leo");
        play.Move(pointerId, FlatTestScene.PixelAt(-2, 2.6f), .3f);
        red.Detach();
        play.Move(pointerId, FlatTestScene.PixelAt(1, 2.6f), .3f);
        Assert.Equal(0, Vector3.Distance(new(1, 2, 0), leo.Transform.Position), .3f);
        play.Release(pointerId);
        Assert.Equal("Falling", leo.StateName());
    }

    [Theory]
    [InlineData(1, "FallingWithBalloon")]
    [InlineData(2, "FloatWithBalloon")]
    public void Balloons_that_were_promised_to_it_reach_it_also_on_a_finger(int balloons, string does)
    {
        var leo = AddFigure(sceneObject => sceneObject.Add<BalloonHoldingBehavior>());
        var gifts = new[] { (red, leo.Hand(LeftHand)), (blue, leo.Hand(RightHand)) }[..balloons];
        foreach (var (balloon, hand) in gifts) hand.ReserveFor(balloon);
        int pointerId = play.Press("Leo");
        play.Move(pointerId, FlatTestScene.PixelAt(-2, 2.6f), .3f);
        foreach (var (balloon, hand) in gifts) hand.Attach(balloon);
        play.Move(pointerId, FlatTestScene.PixelAt(1, 2.6f), .3f);
        Assert.Equal(0, Vector3.Distance(new(1, 2, 0), leo.Transform.Position), .3f);
        Assert.Equal((1, balloons - 1), Arms(leo));
        play.Release(pointerId);
        Assert.Equal(does, leo.StateName());
    }

    [Fact]
    public void Those_who_rise_from_one_spot_at_once_float_beside_each_other_in_the_picture()
    {
        MobbiTottle[] friends = [.. new[] { "Leo", "Mia", "Tom" }.Select(static (name, i) =>
            TestFigures.Create<MobbiTottle>(name, 5.9f + .1f * i,
                configure: static sceneObject => sceneObject.Add<BalloonHoldingBehavior>()))];
        play.Wait(Time.FrameSeconds);
        foreach (var friend in friends) friend.TrySetState(new FloatWithBalloonState());
        play.Wait(8);
        float[] places = [.. friends.Select(static friend => friend.Transform.Position.X).Order()];
        Assert.True(places[1] - places[0] >= .89f && places[2] - places[1] >= .89f && places[2] <= 5.95f, string.Join(" ", places));
    }

    [Fact]
    public void Without_anybody_who_counts_its_balloons_it_has_none()
    {
        var leo = TestFigures.Create<MobbiTottle>("Leo");
        leo.Transform.Position = new(0, 2, 0);
        var lines = new List<string>();
        foreach (ITottleState state in new ITottleState[] { new FloatWithBalloonState(), new Floating() })
        {
            void Note(Log.Line line) => lines.Add(line.Text);
            Log.LineWritten += Note;
            leo.TrySetState(state);
            Log.LineWritten -= Note;
        }
        Assert.Equal(Enumerable.Repeat("Balloon holding states require a balloon holding behavior", 2), lines);
        Assert.Equal("Falling", leo.CurrentState!.Update(0)!.GetType().Name.Replace("State", ""));
    }

    [Fact]
    public void Balloons_count_once_children_have_let_go_of_them()
    {
        var leo = AddFigure(sceneObject => sceneObject.Add<BalloonHoldingBehaviorUpdate2024>());
        var holder = leo.Get<BalloonHoldingBehaviorUpdate2024>()!;
        holder.OnFloatBegin += _ => events.Add("up");
        holder.OnSpin += _ => events.Add("spin");
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0, y: .5f));
        play.Drag("Red", leo.Hand(LeftHand).Transform.Position, holdFor: .3f);
        Assert.Equal(1, holder.NumBalloonsHeld);
        Assert.Equal("Idle", leo.StateName());
        play.Tap("Leo").WaitUntil(() => leo.IsIdle);

        int pointerId = play.Press("Blue");
        play.Move(pointerId, "RightHand").Wait(.3f);
        Assert.Equal(2, leo.NumPropsHeld);
        Assert.Equal(1, holder.NumBalloonsHeld);
        Assert.True(leo.IsAttached);
        play.Release(pointerId);
        Assert.True(leo.CurrentState is Floating && !leo.IsAttached);

        // Bumped into, it drifts away.
        float x = leo.Transform.Position.X;
        var mia = TestFigures.Create<MobbiTottle>("Mia", x - 1);
        holder.HandleCollisionStart(mia);
        Assert.True(holder.Velocity.X > .5f);
        play.Wait(2);
        Assert.True(leo.Transform.Position.X > x + .2f);

        // The picture is 3.6 units high.
        play.Wait(6);
        Assert.InRange(leo.Transform.Position.Y, .28f * 3.6f - .3f, .56f * 3.6f + .3f);
        float low = float.MaxValue;
        float height = 0;
        for (int i = 0; i < 60; i++)
        {
            play.Wait(Time.FrameSeconds);
            low = MathF.Min(low, leo.Transform.Position.Y);
            height = MathF.Max(height, leo.Transform.Position.Y);
        }
        Assert.InRange(height - low, .02f, .5f);

        play.Tap("Leo");
        Assert.Equal("FloatSpinWithBalloon", leo.StateName());
        var facing = leo.Transform.Forward;
        play.Wait(.1f);
        Assert.True(Angle.Between(facing, leo.Transform.Forward) > 60);
        play.Wait(2.7f);
        Assert.True(leo.CurrentState is Floating);

        red.Detach();
        Assert.True(leo.CurrentState is Falling);
        blue.Detach();
        Assert.Equal(typeof(FallingState), leo.CurrentState!.GetType());
        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal("up, spin", string.Join(", ", events));
    }
}
