using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

/// <summary>Base class for prop tests. Provides attach points, and props that record their events.</summary>
public abstract class PropFixture
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly List<string> events = [];

    protected string TakeEvents() => events.JoinAndClear();

    protected static AttachPoint AddAttachPoint(string name, float x, float y = 0)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.SetPose(new(x, y, 0), Angle.Euler(0, 90, 0));
        return sceneObject.Add<AttachPoint>();
    }

    protected BaseProp AddCup(float x = -3, Action<BaseProp>? configure = null)
    {
        var sceneObject = FlatTestScene.AddBox("Cup", x);
        var cup = sceneObject.Add(configure);
        cup.OnAttached += (_, point) => events.Add($"on {point.Name}");
        cup.OnDetached += (_, point) => events.Add($"off {point.Name}");
        cup.OnReturnedToOriginalPosition += _ => events.Add("home");
        return cup;
    }
}
