using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

/// <summary>Base class for attach point tests. Provides two props and a shelf, and records when a prop is attached or detached.</summary>
public abstract class AttachPointFixture
{
    protected readonly List<string> events = [];
    protected readonly BaseProp cup;
    protected readonly BaseProp jug;
    protected readonly AttachPoint shelf;

    protected AttachPointFixture()
    {
        World.Start();
        cup = CreateProp("cup");
        jug = CreateProp("jug");
        shelf = CreatePoint<AttachPoint>("shelf");
    }

    protected string TakeEvents() => events.JoinAndClear();

    protected BaseProp CreateProp(string name)
    {
        var prop = new SceneObject(name).Add<BaseProp>(prop => prop.holdPosition = HoldPosition.LeftHand);
        prop.OnAttached += (_, point) => events.Add($"{name} is on {point.Name}");
        prop.OnDetached += (_, point) => events.Add($"{name} has left {point.Name}");
        return prop;
    }

    protected T CreatePoint<T>(string name, Transform? parent = null, Action<T>? configure = null) where T : AttachPoint, new()
    {
        var sceneObject = new SceneObject(name, parent);
        sceneObject.Transform.SetPose(new(1, 2, 3), Angle.Euler(0, 90, 0));
        var point = sceneObject.Add(configure);
        point.OnItemAttached += (item, _) => events.Add($"{name} has {item.transform.Name}");
        point.OnItemDetached += (item, _) => events.Add($"{name} has lost {item.transform.Name}");
        return point;
    }

    protected static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} is not {expected}");
}
