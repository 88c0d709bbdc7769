using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class PropTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];

    string TakeEvents() => events.JoinAndClear();

    BaseProp AddCup(float x = -3, Action<BaseProp>? configure = null)
    {
        var sceneObject = FlatTestScene.AddBox("Cup", x);
        var cup = sceneObject.Add(configure);
        cup.OnAttached += (_, point) => events.Add($"on {point.Name}");
        cup.OnDetached += (_, point) => events.Add($"off {point.Name}");
        cup.OnReturnedToOriginalPosition += _ => events.Add("home");
        return cup;
    }

    static AttachPoint AddAttachPoint(string name, float x, float y = 0)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.SetPose(new(x, y, 0), Angle.Euler(0, 90, 0));
        return sceneObject.Add<AttachPoint>();
    }

    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = .1f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}");

    /// <summary>Adds a cup that is attached to its home position, with a free shelf above.</summary>
    (BaseProp Cup, AttachPoint Home, AttachPoint Shelf) AddCupAtHome()
    {
        AttachPoint home = AddAttachPoint("home", -3);
        AttachPoint shelf = AddAttachPoint("shelf", 0, 1);
        var cup = AddCup(configure: cup =>
        {
            cup.attachPoints = [home, shelf];
            cup.dragRotation = new(0, 0, 20);
            cup.groundLevel = -1;
        });
        home.attachedItem = cup;
        play.Wait(Time.FrameSeconds);
        Assert.Equal("on home", TakeEvents());
        return (cup, home, shelf);
    }

    [Fact]
    public void Prop_that_is_released_in_the_air_returns_home()
    {
        var (cup, home, _) = AddCupAtHome();

        var finger = play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(-2, -3), seconds: .3f);
        Assert.Equal("off home", TakeEvents());
        AssertNear(new(-2, -1, 0), cup.Transform.Position);
        Assert.Equal(20, cup.Transform.EulerAngles.Z, .1f);

        finger.Lift().Wait(.1f);
        Assert.True(cup.Transform.Position.Y > .3f);

        play.Wait(.2f);
        Assert.Equal("on home, home", TakeEvents());
        Assert.Equal(home, cup.AttachPoint);
    }

    [Fact]
    public void Prop_snaps_to_an_attach_point_close_to_the_finger()
    {
        var (cup, _, shelf) = AddCupAtHome();

        var finger = play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(-1), seconds: .2f).MoveTo(FlatTestScene.PixelAt(.1f, 1), seconds: 0)
            .Wait(.2f);
        Assert.Equal("off home, on shelf", TakeEvents());
        Assert.Equal(shelf, cup.AttachPoint);
        AssertNear(shelf.Transform.Position, cup.Transform.Position);

        finger.Lift().Wait(.5f);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Prop_returns_to_its_original_position_although_its_home_is_reserved()
    {
        var (cup, home, shelf) = AddCupAtHome();
        cup.AttachToPoint(shelf);
        home.ReserveFor(new NullReservable());
        events.Clear();

        cup.Release();
        play.Wait(.5f);

        Assert.Equal("off shelf, home", TakeEvents());
        Assert.False(cup.IsAttached);
        AssertNear(home.Transform.Position, cup.Transform.Position);
    }

    /// <summary>Adds a cup that was dragged away from its home position and has just begun to return.</summary>
    BaseProp AddReturningCup()
    {
        var cup = AddCup(configure: cup => cup.useDragOffset = false);
        play.Wait(Time.FrameSeconds).Drag("Cup", new Vector3(0, 0, 0)).Wait(.1f);
        return cup;
    }

    [Fact]
    public void Prop_can_be_caught_on_its_way_home()
    {
        var cup = AddReturningCup();

        var finger = play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(1, 2), seconds: .2f).Wait(.3f);
        AssertNear(new(1, 2, 0), cup.Transform.Position);

        // Only the finger can let go of the cup.
        cup.Release();
        play.Wait(.3f);
        AssertNear(new(1, 2, 0), cup.Transform.Position);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Prop_stops_returning_home_when_it_is_attached()
    {
        var cup = AddReturningCup();
        var shelf = AddAttachPoint("shelf", 5);

        cup.AttachToPoint(shelf);
        play.Wait(.5f);

        Assert.Equal("on shelf", TakeEvents());
        Assert.Equal(shelf.Transform.Position, cup.Transform.Position);
    }

    [Fact]
    public void Prop_returns_to_an_origin_that_was_set_during_the_drag()
    {
        var cup = AddCup();
        play.Wait(Time.FrameSeconds);
        var finger = play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(1, 2), seconds: .2f);

        cup.SetOrigin(new(3, 1, 0), new(0, 90, 0));
        finger.Lift().Wait(.5f);

        AssertNear(new(3, 1, 0), cup.Transform.Position);
        Assert.Equal(90, cup.Transform.EulerAngles.Y, .1f);
    }

    [Fact]
    public void Hand_accepts_only_a_matching_prop_and_only_while_it_is_free()
    {
        var leo = TestFigures.Create<MobbiTottle>(name: "Leo");
        var left = leo.Hand(LeftHand);
        var right = leo.Hand(RightHand);
        var cup = AddCup(configure: cup =>
        {
            cup.attachPoints = [left, right];
            cup.holdPosition = LeftHand;
            cup.returnToOrigin = false;
        });

        play.Wait(Time.FrameSeconds).Drag("Cup", right.Transform.Position, holdSeconds: .2f);
        Assert.Equal("", TakeEvents());
        Assert.Equal(right, cup.NearestAttachPoint);

        play.Drag("Cup", left.Transform.Position, holdSeconds: .2f);
        Assert.Equal("on LeftHand", TakeEvents());

        cup.Detach();
        // A laughing figure has no free hand.
        cup.Transform.Position = new(-3, 0, 0);
        leo.Laugh();
        play.Drag("Cup", left.Transform.Position, holdSeconds: .2f);
        Assert.Equal("off LeftHand", TakeEvents());
    }

    [Fact]
    public void Balloons_take_the_next_of_their_colours_in_turn()
    {
        Balloon CreateBalloon(string name, params RgbaColour[] colours) =>
            TestFigures.CreateProp<Balloon>(name, configure: balloon => balloon.balloonColors = colours).Get<Balloon>()!;

        RgbaColour red = new(1, 0, 0);
        RgbaColour blue = new(0, 0, 1);
        Balloon[] balloons =
        [
            CreateBalloon("1", red, blue), CreateBalloon("2", red, blue), CreateBalloon("3", red, blue), CreateBalloon("4", red),
            CreateBalloon("5", red, blue),
        ];
        var painted = CreateBalloon("Painted", red);
        painted.SetColor(blue);
        play.Wait(Time.FrameSeconds);

        // The fourth balloon can only be red.
        Assert.Equal([red, blue, red, red, red], balloons.Select(balloon => balloon.GetColor()));
        Assert.Equal(blue, painted.GetColor());
    }

    [Fact]
    public void Balloon_squeaks_when_it_is_tapped_and_floats_away_when_it_is_let_go()
    {
        var prop = TestFigures.CreateProp<Balloon>("Balloon");
        prop.returnToOrigin = false;
        var balloon = prop.Get<Balloon>()!;
        balloon.OnFloatedAway += _ => events.Add("gone");

        play.Wait(1);
        Assert.Equal(default, prop.Transform.Position);

        play.Tap("Balloon");
        Assert.True(Sound.IsPlaying("sfx_balloon_squeak"));

        prop.Transform.Rotation = Angle.Euler(30, 40, 50);
        play.Drag("Balloon", new Vector3(2, 0, 0)).Wait(1);
        Assert.Equal(1, prop.Transform.Position.Y, .05f);
        Assert.Equal(0, prop.Transform.EulerAngles.X);
        Assert.Equal(0, prop.Transform.EulerAngles.Z);

        var hand = AddAttachPoint("hand", 2, 1);
        prop.AttachToPoint(hand);
        play.Wait(.5f);
        Assert.Equal(1, prop.Transform.Position.Y);

        prop.Detach();
        play.WaitUntil(() => !prop.Object.IsAlive, timeout: 4);
        Assert.Equal("gone", TakeEvents());
    }

    [Fact]
    public void Balloon_can_be_touched_only_after_it_was_inflated()
    {
        AnimatorController controller = new("Balloon", new AnimatorLayer("All")) { Floats = ["FillAmount", "BendAmount"] };
        var prop = TestFigures.CreateProp<Balloon>("Balloon",
            configure: balloon => balloon.Add<Animator>(animator => animator.Controller = controller));
        var animator = prop.Get<Animator>()!;

        prop.Get<Balloon>()!.Inflate(.5f);
        play.Wait(.25f);
        Assert.Equal(.5f, animator.GetFloat("FillAmount"), .039f);
        Assert.False(prop.IsTouchable);

        play.Wait(.3f);
        Assert.Equal(1, animator.GetFloat("FillAmount"));
        Assert.True(prop.IsTouchable);

        // The balloon sways to one side and then to the other.
        play.WaitUntil(() => animator.GetFloat("BendAmount") < .42f).WaitUntil(() => animator.GetFloat("BendAmount") > .58f);
    }

    (BaseProp Ball, PhysicsBody Body) AddBall()
    {
        var ball = TestFigures.CreateProp<Mobbi.Props.Physics>("Ball", x: -2,
            configure: ball => ball.Add<PhysicsBody>(body => body.IsDynamic = false));
        return (ball, ball.Get<PhysicsBody>()!);
    }

    [Fact]
    public void Thrown_ball_keeps_the_speed_of_the_finger()
    {
        var (ball, body) = AddBall();

        var finger = play.Touch("Ball").MoveTo(FlatTestScene.PixelAt(0, 1), seconds: .5f);
        Assert.False(body.IsDynamic);
        Assert.False(ball.returnToOrigin);

        finger.Lift();
        Assert.True(body.IsDynamic);
        Assert.True(Vector3.Distance(new(4, 2, 0), body.Velocity) < 1);

        play.Wait(.2f);
        Assert.True(ball.Transform.Position.X > .5f);

        ball.Get<Mobbi.Props.Physics>()!.ResetPhysics();
        Assert.Equal(default, body.Velocity);
    }

    [Fact]
    public void Speed_of_a_thrown_ball_is_limited()
    {
        var (_, body) = AddBall();

        play.Touch("Ball").MoveTo(FlatTestScene.PixelAt(5, 3), seconds: .1f).Lift();

        Assert.InRange(body.Velocity.Length(), 9, 10.1f);
    }

    [Fact]
    public void Attached_ball_does_not_fall()
    {
        var (ball, body) = AddBall();
        body.IsDynamic = true;

        ball.AttachToPoint(AddAttachPoint("shelf", 0));
        play.Wait(.5f);

        Assert.False(body.IsDynamic);
        Assert.Equal(default, ball.Transform.Position);
    }

    [Fact]
    public void Toss_velocity_is_updated_only_after_a_minimum_interval()
    {
        var toss = new Mobbi.ZeltPhysics.Toss();
        toss.Stamp(new(1, 1, 0), 10, isInitalPosition: true);
        Assert.Equal(default, toss.Velocity);
        Assert.False(toss.IsThrown);

        toss.Stamp(new(2, 2, 0), 10.04, isInitalPosition: false);
        Assert.Equal(default, toss.Velocity);

        toss.Stamp(new(1, 1.2f, 0), 10.06, isInitalPosition: false);
        Assert.Equal(4, toss.Velocity.Y, .001f);
        Assert.True(toss.IsThrown);
        Assert.False(toss.IsTossed);

        toss.Stamp(new(1, -9, 5), 10.2, isInitalPosition: false);
        Assert.Equal(10, toss.Velocity.Length(), .001f);
        Assert.False(toss.IsThrown);
    }

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y, -1, 0, 1)]
    [InlineData(RotatingTouchable.Axis.X, 0, 1, 1)]
    public void Wheel_turns_with_the_finger_and_continues_to_spin(RotatingTouchable.Axis axis, float x, float y, int sign)
    {
        var wheel = FlatTestScene.AddBox("Wheel").Add<RotatingTouchable>(wheel => wheel.rotationAxis = axis);
        float angle = 0;
        int completedSpins = 0;
        wheel.OnRotate += (_, degrees) => angle += degrees;
        wheel.OnFreeRotationEnd += _ => completedSpins++;

        var finger = play.Touch("Wheel").MoveTo(FlatTestScene.PixelAt(x, y), seconds: .2f);
        Assert.Equal(sign * 35, angle, 8f);

        float angleBeforeRelease = angle;
        finger.Lift();
        Assert.InRange(angle - angleBeforeRelease, .1f, 20);

        play.Wait(3);
        Assert.Equal(1, completedSpins);
        Assert.True(angle > angleBeforeRelease + 20);
    }

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y)]
    [InlineData(RotatingTouchable.Axis.X)]
    public void Tapped_wheel_spins_unless_free_rotation_is_disabled(RotatingTouchable.Axis axis)
    {
        var wheel = FlatTestScene.AddBox("Wheel").Add<RotatingTouchable>(wheel => wheel.rotationAxis = axis);
        float angle = 0;
        int completedSpins = 0;
        wheel.OnRotate += (_, degrees) => angle += degrees;
        wheel.OnFreeRotationEnd += _ => completedSpins++;

        // A tap turns the wheel by 5 degrees in the first frame and by 5 / (1 - .95) in total, except for the remainder at the end.
        play.Tap("Wheel").Wait(76 * Time.FrameSeconds);
        Assert.Equal(98, MathF.Round(angle));
        Assert.Equal(1, completedSpins);

        wheel.allowFreeRotation = false;
        angle = 0;
        play.Tap("Wheel").Wait(1);
        Assert.Equal(0, angle);
        Assert.Equal(1, completedSpins);
    }
}
