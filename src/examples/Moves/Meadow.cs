namespace Toybox.Examples;

/// <summary>A playmate on a meadow: touch the ground, and it comes.</summary>
sealed class Meadow : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 6.5f, -20), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(11, 0, 0));
        Add<Stage>();
        this.Pave(5, -2, 4, (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(14, 15, 44), false, new(-13, 14, 40), new(3, 15.5f, 42));
        foreach (var (x, z) in new[] { (-7f, 6f), (6.4f, 7.2f), (-9.5f, 1f), (8.6f, 1.4f), (3.4f, 8.5f) })
            Add(new Toy { Name = "Flower", Model = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey)) }, new(x, 0, z), x * 40);
        Add(new Toy { Name = "Tree", Model = Model.Of(b => b.RoundTree(Palette.Leaf, Palette.Poppy)) }, new(-6, 0, 8.5f));

        var noor = Add(Toy.Person(Folk.Noor), yaw: 180).With<Playmate>();
        var dog = Add(Toy.AnimalFigure("dog"), new(2.4f, 0, 1.2f), 200);
        dog.Get<Actor>()!.Watches = noor.Transform;
        var ground = Add("Ground");
        ground.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, -.5f, 5), new(40, 1, 30)));
        ground.With<Lawn>(lawn => lawn.playmate = noor);
    }
}
