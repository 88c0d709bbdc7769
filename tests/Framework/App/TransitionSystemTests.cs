using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TransitionSystemTests
{
    [Fact]
    public void Camera_moves_back_when_the_window_becomes_narrower()
    {
        var play = new TestActivity(2).Open().Wait(1);
        var initialPosition = Camera.Main!.Transform.Position;
        Screen.Resize(width: 960, height: 720);
        play.Wait(1);
        float distance = Vector3.Distance(initialPosition, Camera.Main.Transform.Position);
        Screen.Resize(width: 1280, height: 720);

        Assert.InRange(distance, 1, 20);
    }

    [Fact]
    public void Wrong_order_of_a_sub_scene_is_corrected_and_logged()
    {
        World.Start();
        var activity = new TestActivity(3).With("B", data => data.order = 2);
        var log = new LogRecorder();

        Scenes.Load("Row");
        World.Simulate(1);

        Assert.Contains("[TransitionSystem] Row/B takes itself for sub-scene 2, but it is 1.", log.Lines);
        Assert.Equal([0, 1, 2], activity.System.transitions.Select(data => data!.order));
    }

    [Fact]
    public void Moving_the_view_does_not_allocate()
    {
        var activity = new TestActivity(3);
        activity.Open();
        activity.System.SetFloatTransitionValue(.1f);

        // The first movement must not allocate either, so this does not use Allocations.AssertNone.
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (float value = -.4f; value < .4f; value += .01f) activity.System.SetFloatTransitionValue(value);
        Assert.Equal(allocatedBefore, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void Only_objects_of_the_current_sub_scene_are_in_the_active_scene()
    {
        var activity = new TestActivity(2);
        activity.Open();
        SceneObject current = Scenes.Find("Row/A")!.Roots.First();
        SceneObject next = Scenes.Find("Row/B")!.Roots.First();

        Assert.True(activity.System.IsInTheActiveScene(current));
        Assert.False(activity.System.IsInTheActiveScene(next));
        Assert.True(current.Get<IActiveSceneCheck>()!.IsActiveScene);
        Assert.False(next.Get<IActiveSceneCheck>()!.IsActiveScene);
        Assert.False(activity.System.IsInTheActiveScene(activity.System.Object));
    }
}
