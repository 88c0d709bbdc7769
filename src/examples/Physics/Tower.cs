namespace Toybox.Examples;

/// <summary>A castle of loose bricks, and a boy with a ball.</summary>
sealed class Tower : Meadow
{
    static readonly Vector3 foot = new(3.6f, 0, 2.6f);

    // One line a layer, from the ground up: where a brick stands and how many pegs wide it is.
    static readonly (float X, int Wide)[][] layers =
    [
        [(-2, 2), (0, 2), (2, 2)],
        [(-1, 4), (2, 2)],
        [(-1, 2), (1, 2)],
        [(0, 4)],
        [(-1, 2), (1, 2)],
        [(0, 4)],
        [(-1, 2), (1, 2)],
        [(0, 4)],
    ];

    static readonly Colour[] colours =
        [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Leaf, Palette.Carrot, Palette.Milk, Palette.Ocean];

    protected override void Furnish()
    {
        var game = Add<TowerGame>();
        Model small = Model.Of(b => b.Brick(2, 2)), large = Model.Of(b => b.Brick(4, 2)), roof = Model.Of(b => b.Cone());
        int count = 0;
        for (int layer = 0; layer < layers.Length; layer++)
            foreach (var (x, wide) in layers[layer])
            {
                var colour = colours[count++ * 3 % colours.Length];
                game.bricks.Add(Loose("Brick", wide == 2 ? small : large, colour, wide, Grid.Brick, Grid.At(x, 2 * layer, 0)));
            }
        foreach (var (x, colour) in new[] { (-1f, Palette.Poppy), (1, Palette.Ocean) })
            game.bricks.Add(Loose("Roof", roof, colour, 2, 2 * Grid.Brick, Grid.At(x, 2 * layers.Length, 0)));

        var boy = Add(Toy.Person(Folk.Leo), new(-7.2f, 0, 1.4f), 80);
        game.thrower = boy.With<Thrower>();
        game.thrower.ball = this.Ball(.62f, 9);
        game.friend = Add(Toy.Person(Folk.Mei), new(-4.6f, 0, 4.6f), 125).Get<Animator>();
        Add(Toy.Animal("dog"), new(-9.6f, 0, 4.2f), 100);
        var flower = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey));
        foreach (var (x, z) in new[] { (-11.5f, -1.5f), (11, .4f), (9.8f, 6.5f), (-1.8f, 8.4f) }) Stand("Flower", flower, new(x, 0, z));
    }

    Body Loose(string name, Model model, Colour colour, int wide, float high, Vector3 at)
    {
        var size = new Vector3(wide * Grid.Pitch - Grid.Gap, high, 2 * Grid.Pitch - Grid.Gap);
        var toy = new Toy { Name = name, Model = model, Colour = colour, Solids = [Solid.Box(size, new(0, size.Y / 2, 0))] };
        var brick = Add(toy, foot + at);
        brick.With<Nudge>();
        return brick.With<Body>(body => body.Mass = wide * .5f);
    }
}
