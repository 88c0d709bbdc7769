using Mobbi;

namespace Toybox.Examples;

/// <summary>A fire under the stars that likes wood, two who make music, a bear in a tent, and an owl.</summary>
sealed class CampScene : SubScene
{
    protected override bool SharesLand => true;

    static readonly Vector3 fire = new(.4f, 0, 1.6f);

    protected override void Build()
    {
        Stage.Mood = Moods.Dusk with { Lamps = [new(fire + new Vector3(0, 1.6f, -.4f), 9, new(1.5f, .75f, .25f))] };
        Data.musicLoop = Sound.Clip("mus_camping_loop");
        Data.ambientLoop = Sound.Clip("sfx_th_ambience_night_loop");
        var camp = AddController<CampController>();

        camp.fire = Add("Campfire", fire, scale: 1.2f).With<Campfire>();
        camp.fire.Build(this);
        for (int i = 0; i < 3; i++)
        {
            var log = Add(Toy.Log(1.9f), new(6.2f + i * 1.5f, 0, -2 + i % 2 * 1.2f), 20 - i * 25, name: $"Wood {i + 1}").With<Carried>();
            (log.middle, log.reach, log.lift) = (Origin + new Vector3(.5f, 0, .3f), new(10.5f, 3.2f), .7f);
            camp.wood.Add(log);
        }

        camp.singer = Sit(Folk.Leo, new(-4.6f, 0, 2.4f), 115, "Leo");
        camp.listener = Sit(Folk.Amara, new(5.3f, 0, 3), -120, "Amara");
        var guitar = new Toy { Name = "Guitar", Model = Model.Of(b => b.Guitar(Palette.Carrot)), Solids = [] };
        Add(guitar, parent: camp.singer.Find(Hold.Belly)!.Transform);

        Add(Toy.Tent(Palette.Lagoon, Palette.Honey), new(-8.8f, 0, 7.6f), -18, 1.15f);
        camp.bear = Add(Toy.AnimalFigure("bear"), new(-8, 0, 5.2f), 165, 1.1f, name: "Bear").With<Friend>();
        (camp.bear.move, camp.bear.sound, camp.bear.callSound) = ("Celebrate", "bear_growl", "bear_growl");
        Add(Toy.Stump(), new(9.8f, 0, 5.6f), scale: 1.5f);
        var owl = Add(Toy.Animal("owl"), new(9.8f, 1.25f, 5.6f), 190, 1.2f, name: "Owl").With<Friend>();
        (owl.move, owl.sound, owl.call, owl.callSound) = ("Land", "owl_hoot", "Land", "owl_hoot");
        camp.hosts = [camp.bear, owl, camp.fire];

        foreach (var (toy, x, z, size) in new[]
        {
            (Toy.Fir(), -13, 9.5f, 1.25f), (Toy.Fir(), -3.4f, 11, 1.1f), (Toy.Fir(), 4.2f, 11.4f, 1.3f), 
            (Toy.Fir(), 7.4f, 10.2f, 1), (Toy.Fir(), 12.6f, 8.6f, 1.2f),
            (Toy.Mushroom(), -11.4f, 1.4f, 1.2f), (Toy.Mushroom(Palette.Carrot), -10.7f, .7f, .8f), 
            (Toy.Stone(), -5.8f, -2.4f, 1), (Toy.Grass(), 11.8f, 2.2f, 1),
        })
            Add(toy, new(x, 0, z), x * 50, size);
        Sky();
    }

    SceneObject Sit(Look look, Vector3 place, float yaw, string name)
    {
        var log = Add(Toy.Log(2.6f), place, yaw + 180);
        var camper = Add(Toy.Person(look), parent: log.Find("Seat")!.Transform, name: name);
        camper.Get<Animator>()!.SetBool("IsSitting", true);
        camper.With<Friend>();
        return camper;
    }

    void Sky()
    {
        var sky = Data.sky = Add<Sky>(name: "Sky");
        this.HangSky(new(13.5f, 15, 44), night: true);
        sky.TakeAll();
        var star = Model.Of(b => b.Star(Palette.Honey, face: false));
        foreach (var (x, y, size) in new[]
        {
            (-15f, 16f, .7f), (-10.5f, 13.5f, .5f), (-6, 17, .8f), (-.5f, 14.2f, .5f), (4.5f, 17.2f, .6f), (19, 12.5f, .5f),
        })
            this.Paint("Star", star, new(x, y, 45), parent: sky.Transform).LocalScale = new(size);
    }
}
