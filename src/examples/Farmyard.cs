namespace Toybox.Examples;

/// <summary>A farmyard: barn at the back, tractor on the way, carrots within reach.</summary>
sealed class Farmyard : Scene
{
    static readonly Vector3 barn = new(-4.6f, 0, 8.5f);

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        eye.IsMain = true;
        eye.Transform.LocalAngles = new(6, 0, 0);
        Add<Stage>().Mood = Moods.Day with { Lamps = [new(barn + new Vector3(.4f, 2.6f, -1.2f), 6, new(.9f, .62f, .3f))] };

        this.Pave(6, -2, 3, (x, z, share) => IsYard(x, z) ? Palette.Straw.Mix(Palette.Honey, .12f + share * .08f) : Backdrops.Grass(share),
            (x, z) => IsYard(x, z) && z <= 0);
        var (near, middle, _) = this.RaiseHills();
        // Behind the ridge, which hides its foot.
        var hill = new Vector3(12.4f, middle.At(12.4f) - .3f, 23.6f);
        this.Paint("Mill", Model.Of(b => b.MillTower(Palette.Milk, Palette.Poppy)), hill);
        this.Paint("Sails", Model.Of(b => b.MillSails(Palette.Straw)), hill + new Vector3(0, 3.5f, -1.25f)).With<Spinner>().speed = -28;
        var tree = Model.Of(b => b.EggTree(Palette.Leaf, 3));
        foreach (float x in new[] { -17f, -15.6f, 6.6f, 7.9f })
            this.Paint("Tree", tree, new(x, near.At(x) - .25f, 15)).LocalScale = new(.62f);
        foreach (float x in new[] { -1.2f, .1f, 1.3f, -19 })
            this.Paint("Tree", tree, new(x, middle.At(x) - .25f, 22)).LocalScale = new(.62f);
        this.HangSky(new(17, 15, 44), false, new(-15, 14, 40), new(3, 15.5f, 42));

        Stand("Barn", b => b.Barn(Palette.Poppy, Palette.Milk, Palette.Night.Mix(Palette.Ocean, .3f)), barn, -10);
        Trees();
        Beds();
        Pond();
        Flowers();
        Cast();
        NestBox();
    }

    static bool IsYard(int x, int z) => x is -1 or 0 && z <= 1;

    SceneObject Stand(string name, Action<MeshBuilder> shape, Vector3 at, float yaw = 0) => Stand(name, Model.Of(shape), at, yaw);

    SceneObject Stand(string name, Model model, Vector3 at, float yaw = 0, float scale = 1, Colour? colour = null)
    {
        var thing = Add(new Toy { Name = name, Model = model, Colour = colour ?? Palette.Milk }, at, yaw, scale);
        thing.Answers();
        return thing;
    }

    void Keep(string animal, Vector3 at, float yaw, float scale = 1) =>
        Add(Toy.Animal(animal), at, yaw, scale).Answers($"vo_{animal}");

    void Trees()
    {
        Stand("Apple tree", b => b.RoundTree(Palette.Leaf.Mix(Palette.Lime, .15f), Palette.Poppy), new(11.2f, 0, 7.5f), 10);
        var pine = Model.Of(b => b.RingTree(Palette.Pine, Palette.Leaf.Mix(Palette.Lime, .2f)));
        foreach (var (x, z, size) in new[] { (-11.6f, 10.5f, 1.15f), (-13.8f, 9f, .85f), (1.4f, 12.4f, 1.15f), (3.3f, 12.9f, .9f) })
            Stand("Pine", pine, new(x, 0, z), scale: size);
        Model[] bushes = [Model.Of(b => b.Bush(Palette.Leaf)), Model.Of(b => b.Bush(Palette.Lime.Mix(Palette.Leaf, .3f), 4))];
        for (int i = -2; i < 15; i++)
            Stand("Bush", bushes[(i + 3) % 3 == 1 ? 1 : 0], new(-16 + i * 2.5f, 0, 13.4f + i % 2 * .4f), i * 80, 1 + (i + 3) % 3 * .25f);
        var fence = Model.Of(b => b.Fence(Palette.Milk, lastPost: false));
        for (int i = 0; i < 4; i++) Stand("Fence", fence, new(3 + i * Grid.Tile, 0, 10.5f));
    }

    void Beds()
    {
        Model bed = Model.Of(b => b.SoilBed(6, 1.5f)), carrot = Model.Of(b => b.Carrot()), pumpkin = Model.Of(b => b.Pumpkin());
        for (int row = 0; row < 2; row++)
        {
            Stand("Bed", bed, new(-7.6f, 0, -1.6f + row * 2));
            for (int i = 0; i < 5; i++) Stand("Carrot", carrot, new(-10 + i * 1.2f, .28f, -1.6f + row * 2), i * 50);
        }
        Stand("Pumpkin", pumpkin, new(10.4f, 0, 2.2f));
        Stand("Pumpkin", pumpkin, new(11.5f, 0, 1.2f), 40, .75f);
        var hay = Model.Of(b => b.HayRoll());
        Stand("Hay", hay, new(-11f, 0, 5.6f), -30);
        Stand("Hay", hay, new(-5.7f, .08f, 7.9f), 20, .85f);
    }

    void Pond()
    {
        Stand("Pond", b => b.Pond(6, 2.6f), new(7.2f, 0, -2.2f));
        Add(new Toy
        {
            Name = "Water", Model = Model.Of(b => b.Water(6.1f, 2.7f)), Colour = Palette.Sky.Mix(Palette.Ocean, .25f), Role = Role.Water,
                Opacity = .6f,
        }, new(7.2f, .16f, -2.2f));
        var lily = Model.Of(b => b.Lily(Palette.Blossom));
        Stand("Lily", lily, new(9.2f, .19f, -1.7f), 40);
        Stand("Lily", lily, new(5f, .19f, -2.7f), 150, .8f);
    }

    void Flowers()
    {
        Model pink = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey)), white = Model.Of(b => b.Flower(Palette.Milk, Palette.Honey)),
            tuft = Model.Of(b => b.Tuft(Palette.Leaf));
        foreach (var (x, z) in new[]
        {
            (-12f, 7.5f), (-9.3f, 7f), (3.4f, 8.8f), (7.4f, 9.2f), (9.4f, 5.4f), (12.6f, 5f),
            (-4.4f, 1.8f), (3.4f, -1.8f), (-11.8f, 2.6f), (11.2f, -1.4f), (2.6f, 5.4f),
        })
        {
            Stand("Tuft", tuft, new(x, 0, z), x * 40);
            Stand("Flower", x * z % 2 > 0 ? pink : white, new(x + .5f, 0, z + .2f));
        }
    }

    void Cast()
    {
        Keep("sheep", new(-1f, 0, 3.8f), -125);
        Keep("chicken", new(.4f, .2f, -1.9f), 125);
        Keep("chicken", new(2.4f, .2f, -.6f), -120);
        foreach (var (x, z, turn, size) in new[] { (6.2f, -2.1f, -110f, 1f), (7.9f, -1.8f, -70f, .65f), (8.7f, -2.3f, -80f, .65f) })
            Keep("duck", new(x, -.25f * size, z), turn, size);

        var tractor = Add(Toy.Tractor(), new(5.6f, 0, 2.8f), 116);
        var farmer = Add(Toy.Person(Folk.Farmer), yaw: 42, parent: tractor.Find("Seat")!.Transform);
        farmer.Get<Animator>()!.SetBool("IsSitting", true);
        farmer.Answers("vo_character_hello");
        tractor.Answers("sfx_tractor_horn");
    }

    // Begun by somebody, to be finished by a child.
    void NestBox()
    {
        Model large = Model.Of(b => b.Brick(2, 1)), small = Model.Of(b => b.Brick(1, 1));
        foreach (var (model, x, layer, colour) in new[]
        {
            (large, -3f, 0, Palette.Sky), (small, -1.5f, 0, Palette.Honey), (small, -3.5f, 2, Palette.Poppy),
        })
            Stand("Brick", model, Grid.At(x, layer, -1.5f), colour: colour);
    }
}
