namespace Toybox.Examples;

/// <summary>Where the book begins: touch the bus, and it leaves. The way home leads back here.</summary>
sealed class BusStopScene : Scene
{
    public const string Place = "Examples/Bus stop";

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(6, 0, 0));
        Add<Stage>();
        this.Pave(6, -2, 3, (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(15, 14.5f, 44), false, new(-13, 14, 40), new(2, 16, 42));
        for (int x = -8; x < 8; x++) Add(Toy.Road(), new((x + .5f) * Grid.Tile, 0, 1));

        Add(Toy.StationHouse(), new(-8.4f, 0, 9.6f), 8);
        Add(Toy.AppleTree(), new(9.4f, 0, 7.6f));
        Add(Toy.CherryTree(), new(13, 0, 8.6f), 50);
        Add(Toy.LampPost(), new(4.6f, 0, 4.4f));
        var bus = Add(Toy.SchoolBus(), new(1.4f, .07f, 1.2f), 90, 1.1f, name: "Bus").With<Bus>();
        int next = 10;
        foreach (var seat in bus.Object.GetAllBelow<SpotMark>())
            if (seat.Kind == SpotKind.Seat)
                Add(Toy.Person(Folk.All[next++]), parent: seat.Transform).Get<Animator>()!.SetBool("IsSitting", true);
        bus.friends.Add(Add(Toy.Person(Folk.Grandfather), new(-7.6f, 0, -1.9f), 160, name: "Grandfather").With<Friend>());
        var dog = Add(Toy.AnimalFigure("dog"), new(-5.4f, 0, -2.4f), 175, 1.1f, name: "Dog").With<Friend>();
        (dog.move, dog.sound) = ("Celebrate", "dog_bark");
        bus.friends.Add(dog);
        foreach (var (toy, x, z) in new[]
        {
            (Toy.Tulip(), 8.4f, -2.4f), (Toy.Tulip(Palette.Honey), 9.3f, -2.7f), (Toy.Flower(), -10.6f, -2.2f), (Toy.Grass(), 7.6f, -2.6f),
        })
            Add(toy, new(x, 0, z));
    }
}
