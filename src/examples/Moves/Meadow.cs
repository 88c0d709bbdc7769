namespace Toybox.Examples;

/// <summary>A playmate on a meadow: touch the ground, and it comes.</summary>
sealed class Meadow : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 3.7f, -13.5f), "Camera");
        (eye.IsMain, eye.Sharp, eye.Transform.LocalAngles) = (true, new(8, 30), new(4, 0, 0));
        Add<Stage>();
        this.Pave(5, -2, 4, (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(9.5f, 11.6f, 44), false, new Vector3(-1.5f, 12.2f, 40));
        foreach (var (x, z) in new[] { (-3.4f, 4f), (5.4f, 6.2f), (-5.6f, .6f), (5.6f, 1f), (1.4f, 7.5f) })
            Add(new Toy { Name = "Flower", Model = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey)) }, new(x, 0, z), x * 5);
        Add(new Toy { Name = "Tree", Model = Model.Of(b => b.RoundTree(Palette.Leaf, Palette.Poppy)) }, new(-5.4f, 0, 7.5f));

        var noor = Add(Toy.Person(Folk.Noor), yaw: 180).With<Playmate>();
        var dog = Add(Toy.AnimalFigure("dog"), new(2.4f, 0, 1.2f), 200);
        dog.Get<Actor>()!.Watches = noor.Transform;
        var ground = Add("Ground");
        ground.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, -.5f, 5), new(40, 1, 30)));
        ground.With<Lawn>(lawn => lawn.playmate = noor);
    }
}
