using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Base class for tests of an activity with three sub-scenes: Pond, Barn and Ride. Each test starts in the pond sub-scene.
/// </summary>
public abstract class FarmTestBase
{
    protected static readonly Lesson pond = new("Farm/AMG_header", "Goal/one");
    protected static readonly Lesson barn = new("Farm/BT_header", "Goal/two");
    protected static readonly Lesson loft = new("Farm/GM_header", "Goal/two");

    protected readonly PlaySession play;

    protected FarmTestBase(Landscape landscape = Landscape.Separate)
    {
        Mobbi.AbstractSubScene CreateSubScene() => landscape == Landscape.Shared ? new LandscapeSubScene() : new TestSubScene();
        PlaySet.Register("Farm", static () => new FarmActivity(),
            ("Pond", CreateSubScene, pond), ("Barn", CreateSubScene, barn), ("Ride", CreateSubScene, null));
        play = PlaySession.Open("Farm");
        WaitForTransition();
    }

    protected static TransitionSystem Transitions => TransitionSystem.Instance!;

    protected static SubSceneSession CurrentSession => SubSceneSession.Current!;

    protected static Vector3 CameraPosition => Camera.Main!.Transform.Position - CurrentSession.Transform.Position;

    protected static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .1f, $"{actual} is not {expected}");

    protected void WaitForTransition() =>
        play.Wait(.1f).WaitUntil(static () => !Transitions.transitionInProgress && !Transitions.loadingScenesInProgress).Wait(.1f);

    /// <summary>Swipes to the left to open the next sub-scene.</summary>
    /// <param name="duringSwipe">Called while the finger is still moving, or null.</param>
    protected void SwipeLeft(Action? duringSwipe = null)
    {
        const int Finger = 0;
        const int Frames = 20;
        Vector2 position = new(Screen.Width * .8f, 500);
        Vector2 movementPerFrame = new(Screen.Width * -.03f, 0);
        Pointers.Press(Finger, position);
        for (int i = 1; i <= Frames; i++)
        {
            play.Wait(Time.FrameSeconds);
            position += movementPerFrame;
            Pointers.Move(Finger, position);
            if (i == Frames / 4) duringSwipe?.Invoke();
        }
        Pointers.Release(Finger);
        WaitForTransition();
    }

    protected sealed class FarmActivity : ActivityScene
    {
        protected override void Build() { }
    }

    class TestSubScene : Mobbi.AbstractSubScene
    {
        protected override void Build() => Assert.Same(Session, SubSceneSession.FindFor(Add<PointerRelay>()));
    }

    sealed class LandscapeSubScene : TestSubScene
    {
        protected override bool SharesLandscape => true;
    }
}
