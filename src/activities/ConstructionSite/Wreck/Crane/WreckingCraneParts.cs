namespace Mobbi.ConstructionSite;

/// <summary>Builds the wrecking crane: tracks, cabin with mast and lid, arm, rope and ball.</summary>
static class WreckingCraneParts
{
    /// <summary>Length of the rope between the crane's jib and the wrecking ball, in units.</summary>
    const float RopeLength = 3.1f;

    public static WreckingCrane AddWreckingCrane(this Scene scene, Vector3 position)
    {
        var crane = scene.Add<WreckingCrane>(position);
        crane.Object.AddPart("Tracks", MachineModels.Tracks, angles: new(0, 255, 0)).WithBoxCollider(new(1.9f, .6f, 2.2f), new(0, .3f, 0))
            .Add<PointerRelay>().Down = crane.OnCabinBasePointerDown;
        var obstacle = crane.Add<Obstacle>();
        obstacle.Size = new(2.6f);
        obstacle.IsRound = true;

        var cabin = AddCabin(crane);
        AddLid(crane, cabin);
        cabin.AddChild("Cabin seat", MachineModels.Seat).Add<SnapPegCabin>().wreckingCrane = crane;
        var tip = AddJib(crane, cabin);
        crane.wreckingBall = scene.AddBall(crane, tip);
        return crane;
    }

    /// <summary>Adds the rotating cabin of the crane, with the mast.</summary>
    static SceneObject AddCabin(WreckingCrane crane)
    {
        var cabin = crane.Object.AddPart("Cabin", WreckModels.House, new(0, MachineModels.TurntableHeight, 0), new(0, 199, 0));
        cabin.WithBoxCollider(new(1.9f, .5f, 2.1f), new(0, .2f, -.15f), isTrigger: true);
        cabin.WithBoxCollider(new(1.9f, 1, .8f), new(0, .5f, -.82f), isTrigger: true);
        crane.cabinTransform = cabin.Transform;
        cabin.Add<PointerRelay>().Down = crane.OnCabinBasePointerDown;
        cabin.Add<RotationSound>().cabinPivotAudioSource = cabin.AddSoundLoop(SiteSounds.Book["winch_loop"]);
        cabin.AddPart("Mast", WreckModels.Mast, new(.6f, .3f, 0), new(-90, 0, 0))
            .WithBoxCollider(new(.7f, .7f, 3.6f), new(0, 0, 1.8f), isTrigger: true);
        return cabin;
    }

    static void AddLid(WreckingCrane crane, SceneObject cabin)
    {
        var lid = cabin.AddPart("Lid", WreckModels.Lid, new(-.32f, 2.05f, -.45f), new(0, 180, 0))
            .WithBoxCollider(new(1.4f, .5f, 1.5f), new(0, .2f, -.62f), isTrigger: true);
        crane.lid = lid.Add<WreckingCraneCabin>();
        lid.Add<PointerRelay>().Down = crane.OnCabinPointerDown;
    }

    /// <summary>
    /// Adds the horizontal arm on top of the crane's mast. Returns the body at its tip, from which the wrecking ball hangs.
    /// </summary>
    static PhysicsBody AddJib(WreckingCrane crane, SceneObject cabin)
    {
        const float Length = WreckModels.JibLength;
        var jib = cabin.AddPart("Jib", WreckModels.Jib, new(.6f, WreckModels.MastHeight, 0))
            .WithBoxCollider(new(.8f, .9f, Length), new(0, 0, Length / 2 + .3f), isTrigger: true);
        crane.armTransform = jib.Transform;
        jib.Add<PointerRelay>().Down = crane.OnArmPointerDown;
        var tip = jib.AddChild("Tip", new(0, 0, Length)).Add<PhysicsBody>();
        tip.IsDynamic = false;
        return tip;
    }

    static WreckingBall AddBall(this Scene scene, WreckingCrane crane, PhysicsBody tip)
    {
        const float BallGravity = 35;
        const float Radius = WreckModels.BallRadius;
        var ball = scene.Add<WreckingBall>(tip.Transform.Position.Add(y: -RopeLength - Radius), name: "Wrecking ball");
        ball.wreckingCrane = crane;
        ball.swingSpring = 24;
        ball.Object.AddPart("Look", WreckModels.Ball);
        ball.Add<SphereCollider>().Radius = Radius;
        var body = ball.Add<PhysicsBody>();
        body.Mass = 140;
        body.AngularDrag = 5;
        // The additional weight makes the ball swing fast, and keeps it from flying over the tower.
        body.Force = new(0, -BallGravity * body.Mass, 0);
        scene.AddRope(ball, tip);
        AddBallSeat(ball);
        return ball;
    }

    static void AddBallSeat(WreckingBall ball)
    {
        var turntable = ball.Object.AddChild("Turntable", angles: new(0, 180, 0));
        turntable.AddChild("Ball seat", new(0, WreckModels.BallRadius - .12f, .38f)).Add<SnapPegBall>().wreckingBall = ball;
    }

    static void AddRope(this Scene scene, WreckingBall ball, PhysicsBody tip)
    {
        var rope = ball.Add<DistanceJoint>();
        rope.ConnectedBody = tip;
        rope.Anchor = new(0, WreckModels.BallRadius, 0);
        rope.MinDistance = 0;
        rope.MaxDistance = RopeLength;
        var ropeLine = scene.Add<CraneRope>();
        ropeLine.stringStart = tip.Transform;
        ropeLine.hookTop = ball.Object.AddChild("Eye", new(0, WreckModels.BallRadius + .2f, 0)).Transform;
    }
}
