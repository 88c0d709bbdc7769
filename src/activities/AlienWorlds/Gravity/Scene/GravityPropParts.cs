namespace Mobbi.SpaceShuttle;

/// <summary>Builds the props for exploring the gravity of a world.</summary>
sealed class GravityPropParts(SubScene scene, TottleOrbitalBehaviour[] astronauts)
{
    /// <summary>
    /// Depth of a prop's collider, in units. Props only move in one plane, so overlapping ones must be pushed apart sideways, not in depth.
    /// </summary>
    const float ColliderDepth = 2;

    const HoldPosition AnyHand = HoldPosition.RightHand | HoldPosition.LeftHand;

    readonly PropHoldPoint[] hands =
        [.. astronauts.SelectMany(static astronaut => astronaut.GetAllInChildren<PropHoldPoint>(includeInactive: true))];

    ParticleSystem dust = null!;

    /// <summary>Adds the props, and lets the astronauts hold them.</summary>
    public GravityPropController Build()
    {
        var controller = scene.Add<GravityPropController>(name: "Things");
        dust = scene.AddBurst(ParticleEffect.Dust, default, scene.Add("Object dust").Transform, scale: 1.3f);
        controller.gravityProps =
        [
            AddProp(Toy.TeddyBear(), size: 1.2f, new(-3.8f, 3.9f, 0), HoldPosition.BothHands),
            AddProp(Toy.BeachBall(), size: 1.1f, new(-.2f, 3.95f, 0), HoldPosition.BothHands),
            AddProp(Toy.RubberDuck(), size: 1.3f, new(3.9f, 4.1f, 0), HoldPosition.BothHands),
            AddProp(Toy.Guitar(), size: 1.6f, new(-4.1f, 1.4f, 0), HoldPosition.BothHands),
            AddProp(Toy.Cupcake(), size: 1.1f, new(-.4f, 1.9f, 0), AnyHand),
            AddProp(Toy.Banana(), size: 1.2f, new(3.4f, 2.7f, 0), AnyHand),
        ];
        return controller;
    }

    /// <summary>Adds a prop, scaled to the given size.</summary>
    /// <param name="size">Length of the prop's longest side, in units.</param>
    GravityProp AddProp(Toy toy, float size, Vector3 position, HoldPosition holdPosition)
    {
        var toySize = toy.Bounds.Max - toy.Bounds.Min;
        float worldScale = GetScaleForSize(toySize, size);
        float scale = worldScale / scene.ToyScale;
        float halfHeight = toySize.Y * worldScale / 2;
        var sceneObject = scene.Add(toy.Name, position, new(0, SubScene.FacingCamera, 0));
        sceneObject.Transform.Sizing = Sizing.Toy;
        AddCentredModel(sceneObject, toy, scale);
        sceneObject.WithBoxCollider(toySize with { Z = ColliderDepth / worldScale } * scale);
        sceneObject.Add<PhysicsBody>(static body => body.FrozenAxes = Axes.OutOfPlane);
        sceneObject.Add<SinkingWrap>();
        return sceneObject.Add<GravityProp>(prop =>
        {
            prop.holdPosition = holdPosition;
            prop.dragRotation = new(0, SubScene.FacingCamera, 0);
            prop.returnToOrigin = false;
            prop.dustParticles = dust;
            prop.groundLevel = halfHeight;
            prop.draggingPlane = new(0, halfHeight, 0);
            prop.attachPoints = [.. hands];
        });
    }

    /// <summary>Returns the scale that gives a toy's longest side the length <paramref name="size"/>.</summary>
    static float GetScaleForSize(Vector3 toySize, float size) => size / MathF.Max(toySize.X, MathF.Max(toySize.Y, toySize.Z));

    // Adds the model of a toy without its colliders, with its centre at the position of the parent.
    static void AddCentredModel(SceneObject parent, Toy toy, float scale)
    {
        var centre = toy.Bounds.Centre;
        // The parent has the same rotation as the hands that hold it, so the model is rotated back towards the camera.
        var model = parent.AddChild("Look", new Vector3(centre.X, -centre.Y, centre.Z) * scale, new(0, SubScene.FacingCamera, 0), scale);
        toy.Build(model);
        foreach (var collider in model.GetAllInChildren<Collider>(includeInactive: true)) collider.Remove();
    }
}
