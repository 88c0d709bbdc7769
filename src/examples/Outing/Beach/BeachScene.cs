using Mobbi;

namespace Toybox.Examples;

/// <summary>A bay with a bucket that makes a sand castle, a ball that bounces, and a crab that does not like to be touched.</summary>
sealed class BeachScene : SubScene
{
    protected override bool SharesLand => true;

    static readonly Colour sand = Palette.Straw.Mix(Palette.Carrot, .18f);

    protected override void Build()
    {
        Stage.Mood = Moods.Beach;
        Data.musicLoop = Sound.Clip("mus_sea_loop");
        Data.ambientLoop = Sound.Clip("sfx_tsg_ambience_beach_loop");
        var beach = AddController<BeachController>();

        Add(Toy.Pond(25, 9), new(0, 0, 9.2f));
        Friend boat = Hail(Add(Toy.PirateShip(), new(5.6f, -.3f, 9.4f), -75, .8f, name: "Pirate ship"), "Wobble", "ship_horn");
        Add(Toy.Person(Folk.Pirate), parent: boat.Transform, at: new(-.3f, 1.6f, 2.5f), yaw: -115);
        Add(Toy.Lighthouse(), new(-12, 0, 8.2f), scale: .8f);

        beach.bucket = Add(Toy.Bucket(), new(-4.9f, 0, -2.2f), 15, 1.35f, name: "Bucket").With<SandBucket>();
        for (int i = 0; i < 3; i++)
        {
            var tower = new Toy { Name = "Tower", Model = Tower(i == 1 ? 2 : 1) };
            beach.bucket.towers.Add(Add(tower, new(-2.6f + 2.1f * i, 0, i == 1 ? .9f : .2f), name: $"Tower {i + 1}").With<Friend>());
        }
        beach.ball = Add(Toy.BeachBall(1.05f), new(5.6f, 0, -1.3f), name: "Ball").With<Carried>();
        (beach.ball.middle, beach.ball.reach, beach.ball.lift) = (Origin + new Vector3(.5f, 0, -.4f), new(10, 2.6f), 1.6f);
        beach.crab = Add(Toy.Animal("crab"), new(8.6f, 0, .6f), 180, 1.3f, name: "Crab").With<Crab>();

        Hail(Add(Toy.Parasol(), new(-9.2f, 0, 2.2f), 0, 1.25f), "Spin", "swish");
        beach.child = Hail(Add(Toy.Person(Folk.Mei), new(-7.6f, 0, 1.8f), 165, name: "Mei"), "Celebrate", "vo_character_laugh");
        Hail(Add(Toy.Animal("seagull"), new(3.4f, 0, 3.1f), 200, 1.3f, name: "Seagull"), "Land", "seagull");
        beach.hosts = [beach.child, beach.crab, beach.bucket];
        foreach (var (toy, x, z, size) in new[]
        {
            (Toy.Palm(), 11.6f, 5.2f, 1f), (Toy.Palm(-.6f), -13, 4.4f, .9f), (Toy.Spade(), -6.6f, -3, 1.3f),
            (Toy.Starfish(), 2.6f, -3, 1.2f),
            (Toy.Shell(), 9.8f, -2.4f, 1.2f), (Toy.Shell(Palette.Blossom), -9.8f, -2, 1), (Toy.Dune(), 12.4f, 9.5f, 1),
            (Toy.Stone(), 10.6f, 2.6f, 1.2f),
        })
            Add(toy, new(x, 0, z), x * 30, size);
        Sky();
    }

    static Friend Hail(SceneObject thing, string move, string sound)
    {
        var friend = thing.With<Friend>();
        (friend.move, friend.sound) = (move, sound);
        return friend;
    }

    static Model Tower(int high) => Model.Of(b =>
    {
        b.Paint = sand.Shine(.12f);
        for (int i = 0; i < high; i++)
            using (b.At(0, i * 1.1f, 0)) b.Turn(22, .1f, new(1.05f, 0), new(.94f, 1.08f), new(0, 1.08f));
        float top = high * 1.1f;
        using (b.At(0, top, 0)) b.Turn(22, .1f, new(1.06f, 0), new(1.06f, .32f), new(0, .32f));
        for (int i = 0; i < 6; i++)
            using (b.At(Vector3.Zero, yaw: i * 60))
            using (b.At(0, top + .27f, -.82f)) b.Block(new(.42f, .36f, .32f), .08f);
        b.Paint = Palette.Milk;
        b.Tube(.045f, 6, new(0, top, 0), new(0, top + 1.6f, 0));
        b.Paint = high > 1 ? Palette.Poppy : Palette.Ocean;
        b.Cutout(b.Closed(.05f, new(0, top + 1.1f), new(0, top + 1.6f), new(.8f, top + 1.35f)), .09f, .035f);
    });

    void Sky()
    {
        Data.sky = Add<Sky>(name: "Sky");
        this.HangSky(new(-4, 16, 44), false, new Vector3(12, 15, 40));
        Data.sky.TakeAll();
    }
}
