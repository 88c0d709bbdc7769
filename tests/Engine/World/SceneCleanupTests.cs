using System.Runtime.CompilerServices;

namespace Toybox.Engine.Tests;

public sealed class SceneCleanupTests
{
    sealed class Playground : Scene
    {
        protected override void Build()
        {
            Add("Camera", new(0, 0, -10)).Add<Camera>();
            Add<UiRoot>();
            var ball = Add("Ball");
            ball.Add<SphereCollider>();
            ball.Add<PhysicsBody>();
            ball.Add<TouchListener>();
        }
    }

    sealed class TouchListener : Component, IPointerDown
    {
        public void OnPointerDown(PointerEvent pointer) { }
    }

    [Fact]
    public void Unloaded_scene_is_garbage_collected()
    {
        var scene = PlayAndLeaveScene();
        GC.Collect();
        Assert.False(scene.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PlayAndLeaveScene()
    {
        var play = PlaySession.Open<Playground>().Tap("Ball").Wait(.5f);
        var scene = new WeakReference(Scenes.Active);
        Scenes.Open(new EmptyScene());
        play.Wait(.5f);
        return scene;
    }
}
