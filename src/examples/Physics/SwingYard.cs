namespace Toybox.Examples;

/// <summary>Swings that hang by their weight alone, a see-saw with a motor in its hinge, and a ball to set them going.</summary>
sealed class SwingYard : Meadow
{
    const float Yaw = -122;

    static readonly Vector3 bar = new(-.4f, 0, 4.6f);

    protected override Colour Ground(int x, int z, float share) =>
        x is >= -3 and < 3 && z <= 2 ? Palette.Straw.Mix(Palette.Honey, .08f + share * .08f) : base.Ground(x, z, share);

    protected override void Furnish()
    {
        var game = Add<SwingGame>();
        Stand("Frame", Model.Of(b => b.SwingFrame(Palette.Ocean, Palette.Honey)), bar, Yaw).Get<Collider>()!.IsEnabled = false;
        var side = Vector3.Transform(new(1.3f, 0, 0), Angle.Turn(0, Yaw, 0));
        Hang(Palette.Leaf, bar - side);
        var board = Hang(Palette.Poppy, bar + side);
        game.seat = board.Child("Seat", Playgrounds.SwingSeat).Transform;
        game.rider = Seat(Folk.Amara, board, Playgrounds.SwingSeat);

        var thrower = Add(Toy.Person(Folk.Noor), new(-7.6f, 0, .8f), 65);
        game.thrower = thrower.With<Thrower>();
        game.thrower.ball = this.Ball(.62f, 3);

        SeeSaw(new(5.6f, 0, 1.4f), -14);
        Stand("Bench", Model.Of(b => b.Bench(Palette.Carrot, Palette.Night)), new(7.4f, 0, 8.2f), 10);
        Stand("Apple tree", Model.Of(b => b.RoundTree(Palette.Leaf.Mix(Palette.Lime, .15f), Palette.Poppy)), new(11, 0, 6.4f), 20);
        Add(Toy.Animal("dog"), new(-4.4f, 0, -1.6f), 60);
        var flower = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey));
        foreach (var (x, z) in new[] { (-13.2f, -.8f), (-11.6f, 5.2f), (13, 1.4f), (4.6f, 9.6f) }) Stand("Flower", flower, new(x, 0, z));
    }

    // A board on two ropes, hinged at the bar.
    SceneObject Hang(Colour colour, Vector3 at)
    {
        var swing = Add(new Toy { Name = "Swing", Puppet = Playgrounds.Swing(colour), Solids = [] }, at, Yaw);
        var board = swing.The(Joint.Body).Object;
        board.With<BoxCollider>(box => (box.Centre, box.Size) = (Playgrounds.SwingSeat, new(1.95f, .3f, .8f)));
        board.With<Body>(body => (body.Mass, body.Drag, body.TurnDrag) = (3, .05f, .12f));
        board.With<HingeJoint>(hinge => (hinge.Axis, hinge.Limits) = (Vector3.UnitX, (-75, 75)));
        return board;
    }

    void SeeSaw(Vector3 at, float yaw)
    {
        var toy = new Toy { Name = "See-saw", Puppet = Playgrounds.SeeSaw(Palette.Lime, Palette.Plum, Palette.Carrot), Solids = [] };
        var board = Add(toy, at, yaw).The(Joint.Body).Object;
        board.With<BoxCollider>(box => box.Size = new(6.4f, .22f, .85f));
        board.With<Body>(body => body.Mass = 4);
        board.With<HingeJoint>(hinge => (hinge.Axis, hinge.Limits) = (Vector3.UnitZ, (-16, 16)));
        board.With<Rocker>();
        Seat(Folk.Tom, board, new(-Playgrounds.SeeSawSeat, .28f, 0), 90);
        Seat(Folk.Zuri, board, new(Playgrounds.SeeSawSeat, .28f, 0), -90);
    }

    // Whoever sits there goes along, and weighs nothing.
    Animator Seat(Look look, SceneObject board, Vector3 at, float yaw = 0)
    {
        var rider = Add(Toy.Person(look), at, yaw, parent: board.Transform);
        rider.Get<Collider>()!.IsEnabled = false;
        var animator = rider.Get<Animator>()!;
        animator.SetBool("IsSitting", true);
        return animator;
    }
}
