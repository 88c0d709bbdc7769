using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of walking figures. Adds walkable ground, figures with different agents, and their destinations.</summary>
public abstract class FigureWalkFixture
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly List<string> events = [];

    protected FigureWalkFixture() => new SceneObject(name: "Ground").Add<WalkArea>();

    protected string TakeEvents() => events.JoinAndClear();

    protected T AddFigure<T>(string name, Type? agentType, float x = 0) where T : MobbiTottle, new()
    {
        var figure = TestFigures.Create<T>(name, x, configure: sceneObject =>
        {
            if (agentType == typeof(NavmeshAiAgent)) sceneObject.Add<NavmeshAiAgent>();
            if (agentType == typeof(SteeredAiAgent)) sceneObject.Add<SteeredAiAgent>(steered => steered.IgnoreBounds = true);
        });
        play.Wait(Time.FrameSeconds);
        return figure;
    }

    protected static Transform AddSpot(float x, float y = 0, float z = 0)
    {
        var target = new SceneObject(name: "Spot").Transform;
        target.Position = new(x, y, z);
        return target;
    }
}
