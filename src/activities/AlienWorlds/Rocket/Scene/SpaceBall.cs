namespace Mobbi.SpaceShuttle;

/// <summary>Builds the ball that the astronauts can hold, and its invisible floor.</summary>
static class SpaceBall
{
    /// <summary>Z coordinate of the ball.</summary>
    const float Depth = -3.2f;

    /// <summary>Radius of the ball, in world units.</summary>
    const float Radius = .45f;

    /// <summary>Adds the ball beside the astronauts.</summary>
    public static void AddBall(this SubScene scene, AstronautTottle[] astronauts)
    {
        var ball = scene.Add("Ball", new(2.6f, Radius, Depth));
        ball.Transform.Sizing = Sizing.Toy;
        scene.AddModel(ball);
        ball.Add<SphereCollider>(shape => shape.Radius = Radius / scene.ToyScale);
        scene.AddFloor();
        ball.Add<FunBallSpace_RCKT>(prop =>
        {
            prop.physBody = AddPhysics(ball);
            prop.wrap = ball.Add<SinkingWrap>();
            prop.returnToOrigin = false;
            prop.holdPosition = HoldPosition.BothHands;
            var hands =
                astronauts.SelectMany(static astronaut => astronaut.GetAllInChildren<PropHoldPoint>(includeInactive: true));
            prop.attachPoints = [.. hands];
            prop.groundLevel = Radius;
            prop.draggingPlane = new(0, Radius, Depth);
        });
    }

    static void AddModel(this SubScene scene, SceneObject ball)
    {
        var model = ball.AddChild("Look", new(0, -Radius / scene.ToyScale, 0));
        Toy.BeachBall(Radius / scene.ToyScale).Build(model);
        model.DisableColliders();
    }

    /// <summary>Adds an invisible floor for the ball to land on.</summary>
    static void AddFloor(this SubScene scene) => scene.Add("Floor", new(0, -.5f, Depth)).WithBoxCollider(new(60, 1, 1));

    static PhysicsBody AddPhysics(SceneObject ball) => ball.Add<PhysicsBody>(static body =>
    {
        body.FrozenAxes = Axes.OutOfPlane;
        // After a fall from above the screen, the ball would be fast enough to pass through the ground without continuous collision
        // detection.
        body.UsesContinuousCollision = true;
    });
}
