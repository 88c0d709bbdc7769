namespace Mobbi.HomeSweetHome;

/// <summary>Builds the beach ball and the teddy bear that the kids throw to each other.</summary>
sealed class ThrowableToys(SubScene scene, SceneController_GBTB home)
{
    public void Build()
    {
        home.ball = AddThrowable(Toy.BeachBall(radius: .75f), radius: .75f, "Beach ball");
        home.bear = AddThrowable(Toy.TeddyBear(), radius: .85f, "Teddy bear");
        // The bear is heavier than the ball, so that it does not roll away, and gets back onto its feet.
        home.bear.physBody.Mass = 2;
        home.bear.physBody.AngularDrag = 6;
        home.bear.uprightTorque = 3;
        home.bearPlace = scene.AddMarker("Bear position", new(.55f, .43f, BedtimeLayout.DragZ));
    }

    FunBall AddThrowable(Toy toy, float radius, string name)
    {
        var sceneObject = scene.Add(name, new(0, 0, BedtimeLayout.DragZ));
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddPart("Look", toy.Model!, new(0, -radius, 0), new(0, 180, 0));
        sceneObject.Add<SphereCollider>(ball => ball.Radius = radius);
        var body = sceneObject.Add<PhysicsBody>(static body =>
        {
            body.FrozenAxes = Axes.OutOfPlane;
            body.IsDynamic = false;
            body.Mass = 1.4f;
            body.Drag = .3f;
            body.AngularDrag = 1.6f;
        });
        return sceneObject.Add<FunBall>(funBall =>
        {
            funBall.physBody = body;
            funBall.floorLevel = radius * scene.ToyScale;
            funBall.draggingPlane = new(0, 0, BedtimeLayout.DragZ);
            funBall.returnToOrigin = false;
            funBall.xBoundry = BedtimeLayout.DragRangeX;
            funBall.holdPosition = HoldPosition.BothHands;
            foreach (var kid in new[] { home.kid1, home.kid2 })
                funBall.AddAttachPoint(kid.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>());
        });
    }
}
