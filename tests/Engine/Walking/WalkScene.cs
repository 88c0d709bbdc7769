namespace Toybox.Engine.Tests;

/// <summary>Test scene with a square walk area of 20 units around the origin.</summary>
sealed class WalkScene
{
    public WalkScene()
    {
        World.Start();
        Area = new SceneObject(name: "Ground").Add<WalkArea>();
    }

    public WalkArea Area { get; }

    public Walker AddWalker(float x, float z, Action<Walker>? configure = null)
    {
        var sceneObject = new SceneObject($"Walker {x} {z}");
        sceneObject.Transform.Position = new(x, 0, z);
        return sceneObject.Add(configure);
    }

    public Obstacle AddObstacle(float x, float z, float width, float depth)
    {
        var sceneObject = new SceneObject(name: "Block");
        sceneObject.Transform.Position = new(x, 0, z);
        return sceneObject.Add<Obstacle>(obstacle => obstacle.Size = new(width, depth));
    }
}
