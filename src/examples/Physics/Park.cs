namespace Toybox.Examples;

/// <summary>A Sunday in the park: everybody is out for a walk, and nobody bumps into anybody.</summary>
sealed class Park : Meadow
{
    protected override Colour Ground(int x, int z, float share) =>
        x is -1 or 0 || z == 1 ? Palette.Straw.Mix(Palette.Honey, .08f + share * .08f) : base.Ground(x, z, share);

    protected override void Furnish()
    {
        var ground = Add<WalkArea>();
        (ground.Outline, ground.Margin) = ([new(-12.5f, -5), new(12.5f, -5), new(12.5f, 11.2f), new(-12.5f, 11.2f)], .6f);
        Block("Pond", b => b.Pond(5.2f, 2.6f), new(-6.6f, 0, 1.2f), new(5.6f, 3));
        Block("Kiosk", b => b.Kiosk(Palette.Milk, Palette.Poppy, _ => { }), new(6.6f, 0, 7.2f), new(3.6f, 2.4f), -10);
        Block("Apple tree", b => b.RoundTree(Palette.Leaf.Mix(Palette.Lime, .15f), Palette.Poppy), new(7.4f, 0, .6f), new(1, 1));
        Block("Bench", b => b.Bench(Palette.Carrot, Palette.Night), new(-7.6f, 0, 8.6f), new(3.4f, 1.2f), 8);
        for (int i = 0; i < 18; i++)
        {
            var person = Add(Toy.Person(Folk.All[i]), new(-10 + i % 6 * 4, 0, new[] { -2.8f, 4.2f, 10.4f }[i / 6]), i * 77);
            person.With<Walker>(walker => walker.Radius = .6f);
            person.With<Stroller>();
        }
    }

    void Block(string name, Action<MeshBuilder> shape, Vector3 at, Vector2 size, float yaw = 0) =>
        Stand(name, Model.Of(shape), at, yaw).With<Obstacle>(obstacle => obstacle.Size = size);
}
