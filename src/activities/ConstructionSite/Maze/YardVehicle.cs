namespace Mobbi.ConstructionSite;

/// <summary>The pictures of a vehicle with its driver, by the way that it goes. On its way to the left it is mirrored.</summary>
sealed record YardVehicle(Picture Right, Picture Up, Picture Down)
{
    public static YardVehicle Of(string name, Toy toy) => new(Portray(name, toy, 108, 18), Portray(name, toy, 7, 34), Portray(name, toy, 173, 34));

    static Picture Portray(string name, Toy toy, float yaw, float pitch)
    {
        var picture = new Portrait(toy)
        {
            Width = 512,
            Yaw = yaw,
            Pitch = pitch,
            Margin = .05f,
            Mood = Lamplight.Mood,
            Dress = static thing =>
            {
                var seat = thing.GetAllBelow<SpotMark>(inactive: true).First(static mark => mark.Kind == SpotKind.Seat);
                var pose = new Pose();
                FigureClips.Steering.Apply(pose, 0);
                thing.Scene.Add(Toy.RoundPerson(Folk.Worker), scale: .85f, parent: seat.Transform).Get<PuppetRenderer>()!.Show(pose);
            },
        }.Take();
        picture.Name = name;
        return picture;
    }
}
