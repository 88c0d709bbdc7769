namespace Toybox.Engine.Tests;

/// <summary>Test scene for physics bodies, with an optional floor at height 0.</summary>
sealed class PhysicsScene
{
    public PhysicsScene(bool hasFloor = true)
    {
        World.Start();
        if (!hasFloor) return;
        Floor = new SceneObject(name: "Floor").Add<BoxCollider>();
        Floor.Size = new(100, 2, 100);
        Floor.Transform.Position = new(0, -1, 0);
    }

    public BoxCollider? Floor { get; }

    /// <summary>Adds an object with a collider of the given type.</summary>
    public T AddCollider<T>(Vector3 position) where T : Collider, new()
    {
        var sceneObject = new SceneObject(name: "Collider");
        sceneObject.Transform.Position = position;
        return sceneObject.Add<T>();
    }

    /// <summary>Adds a dynamic cube, one unit wide.</summary>
    public PhysicsBody AddBlock(Vector3 position, Action<PhysicsBody>? configure = null) => AddBox(position, Vector3.One, configure);

    /// <summary>Adds a dynamic box.</summary>
    public PhysicsBody AddBox(Vector3 position, Vector3 size, Action<PhysicsBody>? configure = null)
    {
        var sceneObject = new SceneObject(name: "Block", isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>().Size = size;
        var body = sceneObject.Add(configure);
        sceneObject.IsActive = true;
        return body;
    }

    /// <summary>Adds a dynamic cube without gravity, which keeps its velocity until it is pushed or hit.</summary>
    public PhysicsBody AddWeightlessBlock(Vector3 position) => AddBlock(position, static body =>
    {
        body.UsesGravity = false;
        body.Drag = 0;
        body.AngularDrag = 0;
    });

    /// <summary>Adds a dynamic body with a collider of the given type.</summary>
    public PhysicsBody AddBody<T>(Vector3 position, Action<T>? configure = null) where T : Collider, new()
    {
        var collider = AddCollider<T>(position);
        configure?.Invoke(collider);
        return collider.Object.Add<PhysicsBody>();
    }
}
