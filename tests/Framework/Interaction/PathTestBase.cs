using Mobbi.Paths;
using static Mobbi.Paths.WayPath;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of objects that move along a path.</summary>
public abstract class PathTestBase
{
    protected const float RoadLength = 12;
    protected const float RoadHeight = 1;

    protected PathTestBase() => World.Start();

    /// <summary>Creates a straight path along the x axis at a height of 1, with two segments of six units each.</summary>
    protected static WayPath CreateRoad()
    {
        var sceneObject = new SceneObject(name: "Road");
        sceneObject.Transform.Position = new(0, RoadHeight, 0);
        sceneObject.Transform.LocalScale = new(2);
        return sceneObject.Add<WayPath>(path =>
        {
            path.points = [new(0, 0, 0), new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), new(4, 0, 0), new(5, 0, 0), new(6, 0, 0)];
            path.modes = new PathControlPointMode[3];
        });
    }
}
