namespace Toybox.Engine.Tests;

public sealed class HitTestTests
{
    readonly TouchScene scene = new();

    /// <summary>Test double of a hit tester, which reports its target at every position of the screen.</summary>
    sealed class FullScreenHitTester : IHitTester
    {
        public required Component target;

        public void FindHits(Vector2 position, List<PointerHit> hits) =>
            hits.Add(new(target, default, Pointers.TopLayer, 0, IsSolid: true));
    }

    [Fact]
    public void Touch_reaches_the_topmost_object()
    {
        scene.AddToy("far", z: 5);
        Finger.Touch(0);
        Assert.Equal(["far down"], scene.TakePresses());

        scene.AddToy("near");
        Finger.Touch(0);
        Assert.Equal(["near down"], scene.TakePresses());

        // This object has no listener, so touches go through it.
        scene.AddBox("glass", z: -2);
        Finger.Touch(0);
        Assert.Equal(["near down"], scene.TakePresses());

        const int UpperLayer = 3;
        scene.AddToy("upper", z: 9).Object.Layer = UpperLayer;
        scene.AddCamera(1, layerMask: 1 << UpperLayer);
        Finger.Touch(0);
        Assert.Equal(["upper down"], scene.TakePresses());

        var hitTester = new FullScreenHitTester { target = new SceneObject(name: "picture").Add<PointerEventRecorder>() };
        Pointers.HitTesters.Add(hitTester);
        Finger.Touch(0);
        Assert.Equal(["picture down"], scene.TakePresses());
        var hits = Pointers.FindHits(TouchScene.PixelAt(0));
        Assert.Equal(["picture", "upper", "glass", "near", "far", "upper"], hits.Select(hit => hit.Object.Name));

        Pointers.HitTesters.Remove(hitTester);
    }
}
