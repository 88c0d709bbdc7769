using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a cup that can be attached to an attach point. Provides an event log.</summary>
public abstract class PropTestBase
{
    protected readonly List<string> events = [];
    protected readonly BaseProp cup;
    protected readonly AttachPoint spot;

    protected PropTestBase()
    {
        World.Start();
        cup = new SceneObject(name: "Cup").Add<BaseProp>();
        spot = new SceneObject(name: "Spot").Add<AttachPoint>();
        spot.Transform.SetPose(new(4, 0, 0), Angle.Euler(0, 90, 0));
    }
}
