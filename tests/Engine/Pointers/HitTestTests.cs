namespace Toybox.Engine.Tests;

public sealed class HitTestTests
{
    readonly TouchScene scene = new();

    /// <summary>Fake hit tester that reports a hit on its target at every screen position.</summary>
    sealed class FullScreenHitTester : IHitTester
    {
        public required Component target;

        public void FindHits(Vector2 position, List<PointerHit> hits) =>
            hits.Add(new(target, default, Pointers.TopLayer, 0, IsSolid: true));
    }

    [Fact]
    public void Touch_reaches_the_nearest_object_with_a_listener()
    {
        AddStack();

        Finger.Touch(0);

        Assert.Equal(["near down"], scene.TakePresses());
    }

    [Fact]
    public void Objects_of_the_topmost_camera_come_first()
    {
        AddStack();
        AddUpperCamera();

        Finger.Touch(0);

        Assert.Equal(["upper down"], scene.TakePresses());
    }

    [Fact]
    public void Hits_of_a_hit_tester_in_the_top_layer_come_before_those_of_all_cameras()
    {
        AddStack();
        AddUpperCamera();
        var hitTester = new FullScreenHitTester { target = new SceneObject(name: "picture").Add<PointerEventRecorder>() };
        Pointers.HitTesters.Add(hitTester);

        Finger.Touch(0);
        Assert.Equal(["picture down"], scene.TakePresses());

        var hits = Pointers.FindHits(TouchScene.PixelAt(0));
        Assert.Equal(["picture", "upper", "glass", "near", "far", "upper"], hits.Select(hit => hit.Object.Name));

        Pointers.HitTesters.Remove(hitTester);
    }

    // Adds two toys, one behind the other, and a pane of glass without a touch listener in front of them.
    void AddStack()
    {
        scene.AddToy("far", z: 5);
        scene.AddToy("near");
        scene.AddBox("glass", z: -2);
    }

    // Adds a camera that shows a single toy on top of the first camera's image.
    void AddUpperCamera()
    {
        const int UpperLayer = 3;
        scene.AddToy("upper", z: 9).Object.Layer = UpperLayer;
        scene.AddCamera(depth: 1, layerMask: 1 << UpperLayer);
    }
}
