namespace Toybox.Examples;

/// <summary>Water that moves, and everything that flies: a fountain, soap bubbles, confetti, hearts, smoke.</summary>
sealed class Waterworks : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(6, 0, 0));
        Add<Stage>();
        this.Pave(6, -2, 3, static (x, z, share) => x is >= -2 and < 2 && z is >= 0 and <= 1
            ? Palette.Straw.Mix(Palette.Milk, .3f + share * .15f) : Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(15.5f, 14.5f, 44), false, new(-15, 14, 40), new(2, 16, 42));
        Garden();
        Basin(new(0, 0, 3.5f));

        Add(Toy.Person(Folk.Cook), new(-7.6f, 0, .6f), 160);
        Add(Spray.Bubbles, new(-6.1f, 1.6f, -.3f));
        Add(Toy.Person(Folk.Queen), new(7.4f, 0, .4f), 195);
        Add(Spray.Hearts, new(7.4f, 3.2f, .4f));
        Add(Spray.Confetti, new(10.6f, .6f, 3.4f)).With<Again>().every = 5;
        Add(Spray.Stars, new(-4.6f, 5.2f, 9)).With<Again>().every = 2.5f;
    }

    void Basin(Vector3 at)
    {
        var stone = Palette.Milk.Mix(Palette.Straw, .35f);
        Stand("Basin", Model.Of(b =>
        {
            b.Paint = stone.Shine(.5f);
            b.Turn(44, .14f, new(4.1f, 0), new(4.7f, 0), new(4.7f, .85f), new(4.95f, .9f), new(4.95f, 1.2f), new(4.2f, 1.2f),
                new(4.15f, .2f));
            b.Paint = Palette.Lagoon.Mix(Palette.Sky, .5f).Shine(.4f);
            using (b.At(0, .25f, 0)) b.Turn(40, .02f, new(4.2f, 0), new(0, 0));
            b.Paint = stone.Shine(.5f);
            b.Turn(24, .12f, new(.75f, .2f), new(.5f, .8f), new(.32f, 1.6f), new(.45f, 2.5f), new(1.9f, 2.9f), new(2.05f, 3.15f),
                new(1.85f, 3.15f), new(1.5f, 3),
                new(0, 2.95f));
            b.Paint = Palette.Honey;
            using (b.At(0, 2.95f, 0)) b.Turn(16, .06f, new(.3f, 0), new(.2f, .45f), new(0, .5f));
        }), at);
        Water(at + new Vector3(0, .95f, 0), 4.2f);
        Water(at + new Vector3(0, 3.06f, 0), 1.86f);

        var jet = Add(Spray.Fountain, at + new Vector3(0, 3.4f, 0)).Get<ParticleSystem>()!;
        (jet.Speed, jet.Lifetime) = ((6.4f, 7.2f), (1.35f, 1.45f));
        for (int i = 0; i < 9; i++)
        {
            // Thin strings fall from the rim of the bowl.
            var way = Angle.Way(20 + i * 40);
            var rim = Add(Spray.Fountain, at + new Vector3(way.X * 1.95f, 3.1f, way.Y * 1.95f));
            rim.Transform.LookAt(rim.Transform.Position + new Vector3(way.X, .35f, way.Y));
            var fall = rim.Get<ParticleSystem>()!;
            (fall.Rate, fall.Speed, fall.Lifetime, fall.Shape, fall.Size) = (16, (1.1f, 1.4f), .72f, ParticleShape.Cone(5), (.12f, .2f));
        }
        var rings = Add(Spray.Ripples, at + new Vector3(0, .99f, 0)).Get<ParticleSystem>()!;
        (rings.Shape, rings.Rate) = (ParticleShape.Box(new(6, 6, 0)), 14);
        Add(Toy.Animal("duck"), at + new Vector3(2.3f, .72f, -1.7f), -100, .7f);
        Add(Toy.Animal("duck"), at + new Vector3(-1.9f, .74f, -2.1f), 70, .55f);
    }

    void Water(Vector3 at, float radius)
    {
        var surface = Add("Water", at).With<ModelRenderer>();
        (surface.Model, surface.Colour, surface.Opacity, surface.Role) =
            (Model.Of(b => b.Turn(40, .02f, new(radius, 0), new(0, 0))), Palette.Sky.Mix(Palette.Ocean, .3f), .62f, Role.Water);
    }

    void Garden()
    {
        var pine = Model.Of(b => b.RingTree(Palette.Pine, Palette.Leaf.Mix(Palette.Lime, .2f)));
        foreach (var (x, z, size) in new[] { (-13.5f, 9f, 1.1f), (-11, 11, .85f), (13.8f, 9.5f, 1.15f), (11.6f, 11.4f, .8f) })
            Stand("Pine", pine, new(x, 0, z), size);
        var bush = Model.Of(b => b.Bush(Palette.Leaf));
        for (int i = 0; i < 13; i++) Stand("Bush", bush, new(-15 + i * 2.5f, 0, 13.2f), 1 + i % 3 * .25f);
        Model pink = Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey)), white = Model.Of(b => b.Flower(Palette.Milk, Palette.Honey));
        foreach (var (x, z) in new[] { (-10.5f, 3f), (-9.4f, 6.5f), (9.2f, 5.6f), (11.9f, 1.8f), (-11.4f, -.8f), (11, -1.8f),
            (-4.2f, -2.6f), (3.9f, -2.8f) })
            Stand("Flower", x * z % 2 > 0 ? pink : white, new(x, 0, z));
        // A little stove that smokes.
        Stand("Stove", Model.Of(b =>
        {
            b.Paint = Palette.Poppy;
            b.Block(new(1.5f, 1.3f, 1.2f), .15f);
            b.Paint = Palette.Night;
            using (b.At(.35f, 1.25f, .1f)) b.Turn(14, .06f, new(.2f, 0), new(.2f, 1.4f), new(.28f, 1.45f), new(.28f, 1.65f), new(0, 1.65f));
            b.Paint = Palette.Honey;
            using (b.At(0, .6f, -.6f)) b.Box(new(.8f, .5f, .1f), .08f);
        }), new(-11.6f, 0, 4));
        Add(Spray.Smoke, new(-11.25f, 2.9f, 4.1f));
    }

    void Stand(string name, Model model, Vector3 at, float size = 1) => Add(new Toy { Name = name, Model = model }, at, scale: size);
}
