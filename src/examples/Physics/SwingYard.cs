namespace Toybox.Examples;

/// <summary>Physics example scene with hinged swings, a motorised see-saw, and a figure that throws a ball at a swing.</summary>
sealed class SwingYard : SubScene
{
    const float SwingYaw = -122;

    static readonly Vector3 barPosition = new(-.4f, 0, 4.6f);
    static readonly Vector3 swingOffset = Vector3.Transform(new(1.3f, 0, 0), Angle.Euler(0, SwingYaw, 0));

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()));
        var frame = Model.Create(mesh => mesh.AddSwingFrame(Palette.Ocean, Palette.Honey));
        Add(new Toy { Name = "Frame", Model = frame, CollisionShapes = [] }, barPosition, SwingYaw);
        AddSwing(Palette.Leaf, barPosition - swingOffset);
        var game = Add<SwingGame>();
        game.rider = Seat(Characters.Amara, AddSwing(Palette.Poppy, barPosition + swingOffset), SwingParts.SwingSeat);
        game.thrower = Add(Toy.Person(Characters.Noor), new(-7.6f, 0, .8f), yaw: 65).Add<Thrower>();
        game.thrower.ball = this.AddBall(mass: 3);

        var board = AddSeeSaw(new(5.6f, 0, 1.4f), yaw: -14);
        Seat(Characters.Tom, board, new(-SeeSaws.SeeSawSeatDistance, .28f, 0), yaw: 90);
        Seat(Characters.Zuri, board, new(SeeSaws.SeeSawSeatDistance, .28f, 0), yaw: -90);
        Scatter(Toy.AppleTree(), sound: "sfx_leaves_rustle", scale: 1, (11, 6.4f));
        Scatter(Toy.Flower(), sound: "sfx_flower", scale: 1, (-13.2f, -.8f), (-11.6f, 5.2f), (13, 1.4f), (4.6f, 9.6f));
    }

    // Adds a swing: a seat on two ropes, with a hinge at the bar above.
    SceneObject AddSwing(Colour colour, Vector3 position)
    {
        var toy = new Toy { Name = "Swing", RiggedModel = SwingParts.CreateSwing(colour), CollisionShapes = [] };
        var swing = Add(toy, position, SwingYaw);
        var board = swing.Require(Joint.Body).Object;
        var box = board.Add<BoxCollider>();
        box.Centre = SwingParts.SwingSeat;
        box.Size = new(1.95f, .3f, .8f);
        var body = board.Add<PhysicsBody>();
        body.Mass = 3;
        body.Drag = .05f;
        body.AngularDrag = .12f;
        var hinge = board.Add<HingeJoint>();
        hinge.Axis = Vector3.UnitX;
        hinge.Limits = (-75, 75);
        return board;
    }

    SceneObject AddSeeSaw(Vector3 position, float yaw)
    {
        var model = SeeSaws.CreateSeeSaw(Palette.Lime, Palette.Plum, Palette.Carrot);
        var board = Add(new Toy { Name = "See-saw", RiggedModel = model, CollisionShapes = [] }, position, yaw).Require(Joint.Body).Object;
        board.Add<BoxCollider>().Size = new(6.4f, .22f, .85f);
        board.Add<PhysicsBody>().Mass = 4;
        var hinge = board.Add<HingeJoint>();
        hinge.Axis = Vector3.UnitZ;
        hinge.Limits = (-16, 16);
        board.Add<SeeSawMotor>();
        return board;
    }

    // Adds a figure to the seat of a swing. The figure moves with the seat and has no mass.
    Animator Seat(Appearance appearance, SceneObject board, Vector3 position, float yaw = 0)
    {
        var rider = Add(Toy.Person(appearance), position, yaw, parent: board.Transform);
        rider.Require<Collider>().IsEnabled = false;
        rider.Require<Animator>().SetBool("IsSitting", true);
        return rider.Require<Animator>();
    }
}
