using Mobbi.VyxWater;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of simulated water, and of splashes with a known duration.</summary>
public abstract class WaterFixture
{
    protected const float SplashSeconds = .5f;

    protected static readonly AnimatorController dropsController = new("Drops", new AnimatorLayer("All",
        AnimatorState.WhenTriggered("Splash", Clip.Once("Splash", SplashSeconds, static (_, _) => { })),
        AnimatorState.Else(Clip.Loop("Still", seconds: 1, static (_, _) => { }))))
    {
        Triggers = ["Splash"],
    };

    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    protected static SceneObject CreateDrops()
    {
        var drops = new SceneObject(name: "Drops", isActive: false);
        drops.Add<Animator>(static animator => animator.Controller = dropsController);
        return drops;
    }

    protected ProceduralWater AddPool(Action<ProceduralWater>? configure = null)
    {
        var water = new SceneObject(name: "Water").Add(configure);
        play.Wait(2 * Time.FrameSeconds);
        return water;
    }

    /// <summary>Returns the height of the water surface at an x coordinate, both in the water's local space.</summary>
    protected static float GetHeightAt(ProceduralWater water, float x) =>
        water.Vertices.Take(water.WidthSegments + 1).MinBy(vertex => MathF.Abs(vertex.X - x)).Y;
}
