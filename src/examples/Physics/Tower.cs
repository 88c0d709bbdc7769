namespace Toybox.Examples;

/// <summary>Physics example scene with a tower of loose bricks and a boy who throws a ball at it.</summary>
sealed class Tower : SubScene
{
    static readonly Vector3 basePosition = new(3.6f, 0, 2.6f);

    // Bricks of each layer of the tower, from the ground up: horizontal position, and width in pegs.
    static readonly (float X, int Width)[][] layers =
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

    // Step between the colour indices of consecutive bricks, so that neighbours have different colours.
    const int ColourStep = 3;

    static readonly Model small = Model.Create(mesh => mesh.AddBrick(width: 2, depth: 2));
    static readonly Model large = Model.Create(mesh => mesh.AddBrick(width: 4, depth: 2));
    static readonly Model roof = Model.Create(mesh => mesh.AddCone());

    TowerGame game = null!;

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()));
        game = Add<TowerGame>();
        int brickIndex = 0;
        foreach (var (layer, bricks) in layers.Index())
            foreach (var (x, width) in bricks)
            {
                var colour = colours[ColourStep * brickIndex % colours.Length];
                brickIndex++;
                AddBrick(width == 2 ? small : large, colour, width, Grid.BrickHeight, Grid.GetPosition(x, 2 * layer, 0));
            }
        AddBrick(roof, Palette.Poppy, width: 2, 2 * Grid.BrickHeight, Grid.GetPosition(-1, 2 * layers.Length, 0));
        AddBrick(roof, Palette.Ocean, width: 2, 2 * Grid.BrickHeight, Grid.GetPosition(1, 2 * layers.Length, 0));

        game.thrower = Add(Toy.Person(Characters.Leo), new(-7.2f, 0, 1.4f), yaw: 80).Add<Thrower>();
        game.thrower.ball = this.AddBall(mass: 9);
        Add(Toy.Animal("dog"), new(-9.6f, 0, 4.2f), yaw: 100).AddTapResponse(sound: "vo_dog");
        Scatter(Toy.Flower(), sound: "sfx_flower", scale: 1, (-11.5f, -1.5f), (11, .4f), (9.8f, 6.5f), (-1.8f, 8.4f));
    }

    void AddBrick(Model model, Colour colour, int width, float height, Vector3 position)
    {
        var size = new Vector3(width * Grid.PegSpacing - Grid.Gap, height, 2 * Grid.PegSpacing - Grid.Gap);
        var solid = CollisionShape.Box(size, new(0, height / 2, 0));
        var brick = Add(new Toy { Name = "Brick", Model = model, Colour = colour, CollisionShapes = [solid] }, basePosition + position);
        brick.Add<ImpulseOnTouch>();
        var body = brick.Add<PhysicsBody>();
        body.Mass = .5f * width;
        game.bricks.Add(body);
    }
}
