using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubSceneSessionTests
{
    static readonly Lesson pond = new("Farm/AMG_header", "Goal/one");
    static readonly Lesson barn = new("Farm/BT_header", "Goal/two");
    static readonly Lesson loft = new("Farm/GM_header", "Goal/two");

    PlaySession play = null!;

    void Open(bool sharesLandscape = false)
    {
        Mobbi.AbstractSubScene CreateSubScene() => sharesLandscape ? new LandscapeSubScene() : new TestSubScene();
        PlaySet.Register("Farm", static () => new FarmActivity(),
            ("Pond", CreateSubScene, pond), ("Barn", CreateSubScene, barn), ("Ride", CreateSubScene, null));
        play = PlaySession.Open("Farm");
        WaitForTransition();
    }

    sealed class FarmActivity : ActivityScene
    {
        protected override void Build() { }
    }

    class TestSubScene : Mobbi.AbstractSubScene
    {
        protected override void Build() => Assert.Same(Session, SubSceneSession.FindFor(Add<PointerRelay>()));
    }

    sealed class ThrowingSubScene(Action onEvent) : Mobbi.AbstractSubScene
    {
        protected override void Build()
        {
            Entering += static () => throw new InvalidOperationException("Not today");
            Entering += onEvent;
            Arrived += static () => throw new InvalidOperationException("Not today either");
            Arrived += onEvent;
        }
    }

    sealed class LandscapeSubScene : TestSubScene
    {
        protected override bool SharesLandscape => true;
    }

    static TransitionSystem Transitions => TransitionSystem.Instance!;

    static SubSceneSession CurrentSession => SubSceneSession.Current!;

    static Vector3 CameraPosition => Camera.Main!.Transform.Position - CurrentSession.Transform.Position;

    static bool IsShown(string button) => Scenes.FindFirst<ActivityButtons>()!.Object.Find(button)!.IsActive;

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .1f, $"{actual} is not {expected}");

    void WaitForTransition() =>
        play.Wait(.1f).WaitUntil(static () => !Transitions.transitionInProgress && !Transitions.loadingScenesInProgress).Wait(.1f);

    /// <summary>Swipes to the next sub-scene.</summary>
    /// <param name="duringSwipe">Called while the finger is still moving, or null.</param>
    void Swipe(Action? duringSwipe = null)
    {
        Pointers.Press(0, new(Screen.Width * .8f, 500));
        for (int i = 1; i <= 20; i++)
        {
            play.Wait(Time.FrameSeconds);
            Pointers.Move(0, new(Screen.Width * (.8f - .03f * i), 500));
            if (i == 5) duringSwipe?.Invoke();
        }
        Pointers.Release(0);
        WaitForTransition();
    }

    [Fact]
    public void Exception_in_an_event_handler_does_not_affect_others()
    {
        int calls = 0;
        PlaySet.Register("Farm", static () => new FarmActivity(), ("Pond", () => new ThrowingSubScene(() => calls++), null));
        World.Start();
        Scenes.Load("Farm");
        World.Simulate(1);
        Assert.Equal(2, calls);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Camera_follows_an_object_within_limits(bool sharesLandscape)
    {
        Open(sharesLandscape);
        var defaultPosition = CameraPosition;
        var camera = CurrentSession.Camera;
        var boat = new SceneObject(name: "Boat", CurrentSession.Transform).Transform;
        camera.Follow(boat, within: new(camera.DefaultPose.Position.Add(y: -4), camera.DefaultPose.Position.Add(y: 20)));
        boat.LocalPosition = new(5, -9, 0);
        play.Wait(3);

        AssertNear(defaultPosition.Add(y: -4), CameraPosition);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Camera_is_reset_when_the_next_sub_scene_is_entered(bool sharesLandscape)
    {
        Open(sharesLandscape);
        var defaultPosition = CameraPosition;
        LeaveDuringCameraMovement();

        Assert.Equal(1, Transitions.CurrentTransitionIndex);
        Assert.Null(Camera.Main!.Overlay);
        AssertNear(defaultPosition, CameraPosition);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Camera_movement_is_restored_when_the_player_returns(bool sharesLandscape)
    {
        Open(sharesLandscape);
        var defaultPosition = CameraPosition;
        var camera = CurrentSession.Camera;
        LeaveDuringCameraMovement();

        CurrentSession.GoToNeighbour(direction: -1);
        WaitForTransition();
        CameraEffects.Instance!.SetCameraOffset(default, duration: 0);
        AssertNear(defaultPosition.Add(x: 6), CameraPosition);

        camera.ReturnToDefault(seconds: 1);
        play.Wait(1.2f);
        AssertNear(defaultPosition, CameraPosition);
    }

    /// <summary>Moves the camera by 6 units to the right, and goes to the next sub-scene in the middle of the movement.</summary>
    void LeaveDuringCameraMovement()
    {
        var camera = CurrentSession.Camera;
        camera.MoveTo(camera.DefaultPose.Moved(x: 6), seconds: 2, pullBackDistance: 1.4f);
        CameraEffects.Instance!.SetCameraOffset(new(0, 3, 0), duration: 2);
        Camera.Main!.Overlay = new(OverlayShaders.Splats);
        play.Wait(.5f).Tap("Right arrow").Wait(4);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Resting_finger_does_not_swipe_while_the_camera_moves(bool sharesLandscape)
    {
        Open(sharesLandscape);
        var defaultPosition = CameraPosition;
        Pointers.Press(0, new(Screen.Width / 2, 500));
        CurrentSession.Camera.MoveTo(CurrentSession.Camera.DefaultPose.Moved(x: 12), seconds: 1);
        play.Wait(.6f);
        Pointers.Release(0);
        play.Wait(1);
        WaitForTransition();

        Assert.Equal(0, Transitions.CurrentTransitionIndex);
        AssertNear(defaultPosition.Add(x: 12), CameraPosition);
    }

    [Fact]
    public void Sub_scene_can_hide_arrows_and_change_their_action()
    {
        Open();
        int taps = 0;
        CurrentSession.LeftArrow.IsHidden = true;
        CurrentSession.RightArrow.TapAction = () => taps++;
        play.Tap("Right arrow");
        WaitForTransition();
        Assert.Equal(1, taps);
        Assert.Equal(0, Transitions.CurrentTransitionIndex);
        Assert.False(IsShown("Left arrow"));

        // Swipes have the same action as the arrow.
        Swipe();
        Assert.Equal(2, taps);
        Assert.Equal(0, Transitions.CurrentTransitionIndex);

        CurrentSession.GoToNeighbour();
        play.Wait(.2f);
        WaitForTransition();
        play.Tap("Right arrow");
        WaitForTransition();
        Assert.Equal(2, taps);
        Assert.Equal(2, Transitions.CurrentTransitionIndex);
        Assert.True(IsShown("Left arrow"));

        Swipe();
        Assert.False(IsShown("Left arrow"));
    }

    [Fact]
    public void Swipes_can_be_disabled_while_code_can_still_change_the_sub_scene()
    {
        Open();
        Swipe(duringSwipe: () => CurrentSession.DisablesSwipes = true);
        Swipe();
        Assert.Equal(0, Transitions.CurrentTransitionIndex);
        Assert.False(IsShown("Right arrow"));
        Assert.True(IsShown("Home"));
        Assert.Equal(0, Transitions.FloatTransitionValue, .01f);

        CurrentSession.GoToNeighbour();
        play.Wait(.2f);
        WaitForTransition();
        Assert.Equal(1, Transitions.CurrentTransitionIndex);
        Assert.True(IsShown("Right arrow"));
    }

    [Fact]
    public void Session_of_a_sub_scene_that_was_left_cannot_change_the_sub_scene()
    {
        Open();
        var leftSession = CurrentSession;
        leftSession.GoToNeighbour();
        leftSession.GoToNeighbour();
        play.Wait(.2f);
        // The second sub-scene requests a transition before the view has arrived.
        CurrentSession.GoToNeighbour();
        leftSession.GoToNeighbour();
        play.Wait(6);
        Assert.Equal(2, Transitions.CurrentTransitionIndex);
    }

    [Fact]
    public void Gravity_and_time_scale_apply_only_to_their_sub_scene()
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

        CurrentSession.GoToNeighbour(direction: -1);
        WaitForTransition();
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
    public void Play_time_is_reported_with_the_learning_goal_of_the_sub_scene()
    {
        Open();
        Lessons.Register("Farm", loft);
        play.Wait(70);
        Swipe();
        play.Wait(10);
        CurrentSession.SetReportedLesson(loft);
        play.Wait(130);
        Swipe();
        play.Wait(70);
        var report = Lessons.CreateReport([MobbiIAPProductID.Farm, MobbiIAPProductID.Cars]);
        report.CalculateData();

        Assert.Equal([(pond.NameKey, pond.GoalKey, 2), (barn.NameKey, barn.GoalKey, 1), (loft.NameKey, loft.GoalKey, 3)],
            report.activities.Single().sectionData.Select(static section => (section.title, section.learningGoal, (int)section.time)));
    }
}
