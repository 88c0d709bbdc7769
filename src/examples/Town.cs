namespace Toybox.Examples;

/// <summary>A street on a busy morning: the bakery is open, the school bus waits, and the fire engine comes home.</summary>
sealed class Town : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        eye.IsMain = true;
        eye.Transform.LocalAngles = new(6, 0, 0);
        Add<Stage>();

        this.Pave(6, -2, 3, (_, z, share) => z >= 1 ? Palette.Straw.Mix(Palette.Milk, .25f + share * .15f) : Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(16, 14, 44), night: false, new(-13, 14, 40), new(4, 15.5f, 42));
        for (int x = -6; x < 6; x++) Add(Toy.Road(x == 0 ? Lay.Stripes : Lay.Straight), new((x + .5f) * Grid.Tile, 0, 1));

        Add(Toy.TownHouse(), new(-13.8f, 0, 10.5f));
        Add(Toy.FireStation(), new(-8.6f, 0, 9.5f), 8);
        Seat(Add(Toy.Bakery(), new(-.4f, 0, 8.6f)), Folk.Cook);
        Add(Toy.School(), new(9.2f, 0, 11), -8);
        Seat(Add(Toy.FireEngine(), new(-6.6f, .07f, 1.2f), 90), Folk.Firefighter, Folk.Builder);
        Seat(Add(Toy.SchoolBus(), new(6.9f, .07f, 1), 90), [Folk.Grandmother, .. Folk.All.Skip(10).Take(4)]);

        Add(Toy.TrafficLight(), new(-2.7f, 0, 4.3f));
        Add(Toy.LampPost(), new(3.7f, 0, 4.6f));
        Add(Toy.AppleTree(), new(13.9f, 0, 7));
        Add(Toy.Tree(), new(4.4f, 0, 11.5f));
        Add(Toy.Bush(), new(-4.2f, 0, 9.6f));
        Add(Toy.Person(Folk.Farmer), new(.4f, .1f, -.9f), 200);
        Add(Toy.Animal("dog"), new(2.7f, 0, -1.8f), 150);
        foreach (var (toy, x, z) in new[]
        {
            (Toy.Tulip(), -7.5f, -2.2f), (Toy.Tulip(Palette.Honey), -8.3f, -2.5f), (Toy.Flower(), 8.2f, -2.3f),
            (Toy.Flower(Palette.Milk), 9, -2.6f), (Toy.Grass(), -6.7f, -2.6f),
        })
            Add(toy, new(x, 0, z));

        foreach (var thing in Roots)
            if (thing.Get<Collider>() is not null) thing.Answers(VoiceOf(thing.Name));
    }

    static string VoiceOf(string name) => name switch
    {
        "Fire engine" => "sfx_fire_truck_siren",
        "School bus" => "sfx_bus_horn",
        "School" or "Fire station" => "sfx_school_bell",
        "dog" => "vo_dog",
        "Person" => "vo_character_hello",
        _ => "sfx_boing_small",
    };

    /// <summary>One guest for each place, in the order in which the toy names them.</summary>
    void Seat(SceneObject toy, params ReadOnlySpan<Look> guests)
    {
        int next = 0;
        foreach (var place in toy.GetAllBelow<SpotMark>())
        {
            if (next == guests.Length) return;
            if (place.Kind is not (SpotKind.Seat or SpotKind.Stand)) continue;
            var guest = Add(Toy.Person(guests[next]), parent: place.Transform);
            guest.Get<Animator>()!.SetBool("IsSitting", place.Kind == SpotKind.Seat);
            next++;
        }
    }
}
