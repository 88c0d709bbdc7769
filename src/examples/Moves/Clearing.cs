namespace Toybox.Examples;

/// <summary>A playmate and a dog on a meadow: touch the ground, and one comes, while the other looks after her.</summary>
sealed class Clearing : Meadow
{
    protected override void Furnish()
    {
        // Nearer than usual, for this is about faces.
        var eye = Find("Camera")!;
        eye.Transform.SetLocal(new(0, 4.2f, -16), Angle.Turn(3, 0, 0), Vector3.One);
        eye.Get<Camera>()!.Sharp = new(8, 30);
        var noor = Add(Toy.Person(Folk.Noor), yaw: 180).With<Playmate>();
        Add(Toy.AnimalFigure("dog"), new(2.4f, 0, 1.2f), 200).Get<Actor>()!.Watches = noor.Transform;
        Find("Floor")!.With<Lawn>(lawn => lawn.playmate = noor);
        foreach (var (x, z) in new[] { (-3.4f, 4f), (5.4f, 6.2f), (-5.6f, .6f), (5.6f, 1f), (1.4f, 7.5f) })
            Stand("Flower", Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey)), new(x, 0, z), x * 5);
    }
}
