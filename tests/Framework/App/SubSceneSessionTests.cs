using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubSceneSessionTests
{
    static readonly Lesson pond = new("Farm/AMG_header", "Goal/one");
    static readonly Lesson barn = new("Farm/BT_header", "Goal/two");
    static readonly Lesson loft = new("Farm/GM_header", "Goal/two");

    PlaySession play = null!;

    void Open(bool sharesLand = false)
    {
        Mobbi.AbstractSubScene Make() => sharesLand ? new LandPlace() : new Place();
        PlaySet.Register("Farm", () => new Main(), ("Pond", Make, pond), ("Barn", Make, barn), ("Ride", Make, null));
        play = PlaySession.Open("Farm");
        Rest();
    }

    sealed class Main : ActivityScene
    {
        protected override void Build() { }
    }

    class Place : Mobbi.AbstractSubScene
    {
        protected override void Build() => Assert.Same(Session, SubSceneSession.FindFor(Add<PointerRelay>()));
    }

    sealed class Quarrel(Action hear) : Mobbi.AbstractSubScene
    {
        protected override void Build()
        {
            Entering += static () => throw new InvalidOperationException("Not today");
            Entering += hear;
            Arrived += static () => throw new InvalidOperationException("Not today either");
            Arrived += hear;
        }
    }

    sealed class LandPlace : Place
    {
        protected override bool SharesLandscape => true;
    }

    static TransitionSystem Row => TransitionSystem.Instance!;

    static SubSceneSession CurrentSession => SubSceneSession.Current!;

    static Vector3 CameraPosition => Camera.Main!.Transform.Position - CurrentSession.Transform.Position;

    static bool IsShown(string button) => Scenes.FindFirst<ActivityButtons>()!.Object.Find(button)!.IsActive;

    static void AssertNear(Vector3 expected, Vector3 found) =>
        Assert.True(Vector3.Distance(expected, found) < .1f, $"{found} is not {expected}");

    void Rest() => play.Wait(.1f).WaitUntil(() => !Row.transitionInProgress && !Row.loadingScenesInProgress).Wait(.1f);

    void Swipe(Action? halfway = null)
    {
        Pointers.Press(0, new(Screen.Width * .8f, 500));
        for (int i = 1; i <= 20; i++)
        {
            play.Wait(Time.FrameSeconds);
            Pointers.Move(0, new(Screen.Width * (.8f - .03f * i), 500));
            if (i == 5) halfway?.Invoke();
        }
        Pointers.Release(0);
        Rest();
    }

    [Fact]
    public void All_pieces_of_a_place_hear_that_the_child_is_there_also_if_one_of_them_fails()
    {
        int heard = 0;
        PlaySet.Register("Farm", () => new Main(), ("Pond", () => new Quarrel(() => heard++), null));
        World.Start();
        Scenes.Load("Farm");
        World.Simulate(1);
        Assert.Equal(2, heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_camera_moves_and_follows_for_one_place_alone_also_if_that_is_left_on_the_way(bool sharesLand)
    {
        Open(sharesLand);
        var usual = CameraPosition;
        var camera = CurrentSession.Camera;
        var boat = new SceneObject("Boat", CurrentSession.Transform).Transform;
        camera.Follow(boat, within: new(camera.DefaultPose.Position.Add(y: -4), camera.DefaultPose.Position.Add(y: 20)));
        boat.LocalPosition = new(5, -9, 0);
        play.Wait(3);
        AssertNear(usual.Add(y: -4), CameraPosition);

        camera.MoveTo(camera.DefaultPose.Moved(x: 6), 2, dip: 1.4f);
        CameraEffects.Instance!.SetCameraOffset(new(0, 3, 0), 2);
        Camera.Main!.Overlay = new(OverlayShaders.Splats);
        play.Wait(.5f).Tap("Right arrow").Wait(4);
        Assert.Equal(1, Row.CurrentTransitionIndex);
        Assert.Null(Camera.Main!.Overlay);
        AssertNear(usual, CameraPosition);

        CurrentSession.GoToNeighbour(-1);
        Rest();
        CameraEffects.Instance!.SetCameraOffset(default, 0);
        AssertNear(usual.Add(x: 6), CameraPosition);
        camera.ReturnToDefault(1);
        play.Wait(1.2f);
        AssertNear(usual, CameraPosition);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_finger_that_rests_on_the_ground_while_the_camera_moves_is_no_swipe(bool sharesLand)
    {
        Open(sharesLand);
        var usual = CameraPosition;
        Pointers.Press(0, new(Screen.Width / 2, 500));
        CurrentSession.Camera.MoveTo(CurrentSession.Camera.DefaultPose.Moved(x: 12), 1);
        play.Wait(.6f);
        Pointers.Release(0);
        play.Wait(1);
        Rest();
        Assert.Equal(0, Row.CurrentTransitionIndex);
        AssertNear(usual.Add(x: 12), CameraPosition);
    }

    [Fact]
    public void Buttons_are_hidden_and_taken_over_while_the_child_is_there()
    {
        Open();
        int taps = 0;
        CurrentSession.LeftArrow.IsHidden = true;
        CurrentSession.RightArrow.TapAction = () => taps++;
        play.Tap("Right arrow");
        Rest();
        Assert.Equal(1, taps);
        Assert.Equal(0, Row.CurrentTransitionIndex);
        Assert.False(IsShown("Left arrow"));

        // A swipe leads to where the arrow does.
        Swipe();
        Assert.Equal(2, taps);
        Assert.Equal(0, Row.CurrentTransitionIndex);

        CurrentSession.GoToNeighbour();
        play.Wait(.2f);
        Rest();
        play.Tap("Right arrow");
        Rest();
        Assert.Equal(2, taps);
        Assert.Equal(2, Row.CurrentTransitionIndex);
        Assert.True(IsShown("Left arrow"));
        Swipe();
        Assert.False(IsShown("Left arrow"));
    }

    [Fact]
    public void Swipes_can_be_held_off_even_under_the_finger_and_the_place_still_moves_on_once()
    {
        Open();
        Swipe(halfway: () => CurrentSession.DisablesSwipes = true);
        Swipe();
        Assert.Equal(0, Row.CurrentTransitionIndex);
        Assert.False(IsShown("Right arrow"));
        Assert.True(IsShown("Home"));
        Assert.Equal(0, Row.FloatTransitionValue, .01f);

        var first = CurrentSession;
        first.GoToNeighbour();
        first.GoToNeighbour();
        play.Wait(.2f);
        // The second place asks while the view is still on its way there.
        CurrentSession.GoToNeighbour();
        first.GoToNeighbour();
        play.Wait(6);
        Assert.Equal(2, Row.CurrentTransitionIndex);
        Assert.True(IsShown("Right arrow"));
    }

    [Fact]
    public void Gravity_and_time_are_as_usual_for_the_next_place_and_after_the_way_home()
    {
        Open();
        var moon = CurrentSession;
        moon.Gravity = new(0, -2, 0);
        moon.TimeScale = .2f;
        Assert.Equal(-2, Physics.Gravity.Y);
        Assert.Equal(.2f, Time.Scale);
        Swipe();
        moon.TimeScale = 0;
        moon.Gravity = new(0, -3, 0);
        Assert.Equal(-20, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);

        CurrentSession.GoToNeighbour(-1);
        Rest();
        Assert.Equal(-3, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);
        Time.Scale = .5f;
        Scenes.Register("Home", () => new FlatTestScene());
        Scenes.Load("Home");
        play.Wait(1);
        Assert.Equal(-20, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);
        Assert.Null(SubSceneSession.Current);
    }

    [Fact]
    public void Places_report_their_time_and_goal_by_their_registration()
    {
        Open();
        Lessons.Add("Farm", loft);
        play.Wait(70);
        Swipe();
        play.Wait(10);
        CurrentSession.ReportPlayAs(loft);
        play.Wait(130);
        Swipe();
        play.Wait(70);
        var report = Lessons.CreateReport([MobbiIAPProductID.Farm, MobbiIAPProductID.Cars]);
        report.CalculateData();
        Assert.Equal([(pond.Place, pond.Goal, 2), (barn.Place, barn.Goal, 1), (loft.Place, loft.Goal, 3)],
            report.activities.Single().sectionData.Select(static section => (section.title, section.learningGoal, (int)section.time)));
    }
}
