namespace Toybox.Examples;

/// <summary>A picture of friends on a meadow: touch them, and they wave.</summary>
sealed class Gathered : Meadow
{
    static readonly (string Who, float X, float Z, float Yaw)[] animals =
    [
        ("giraffe", -9.8f, 5.0f, 150), ("elephant", -5.4f, 6.6f, 165), ("longneck", 8.2f, 6.4f, 205), ("t-rex", 4.4f, 4.6f, 190),
        ("bear", .2f, 5.4f, 180),
        ("unicorn", 11.6f, 3.2f, 215), ("dragon", -10.2f, .8f, 145), ("robot", 8.6f, .6f, 195), ("alien", 1.9f, 4.4f, 182),
        ("pug", -5.4f, -4.4f, 160), ("kitten", -2.6f, -4.8f, 170), ("penguin", 7.2f, -3.2f, 200), ("hedgehog", 4.9f, -4.9f, 200),
        ("rabbit", -8.2f, -3.4f, 150),
        ("duckling", .2f, -5.2f, 175), ("duckling", 1.3f, -5.0f, 190), ("fox", 9.6f, -2.6f, 210),
    ];

    protected override void Furnish()
    {
        var eye = Find("Camera")!;
        eye.Transform.SetLocal(new(0, 7.6f, -24), Angle.Turn(7.5f, 0, 0), Vector3.One);
        eye.Get<Camera>()!.Sharp = new(14, 40);
        foreach (var (who, x, z, yaw) in animals) Add(Toy.AnimalFigure(who), new(x, 0, z), yaw).With<Greeter>();
        Look[] behind = [Folk.Firefighter, Folk.Doctor, Folk.Astronaut, Folk.Layla, Folk.Cook, Folk.PoliceOfficer],
            before = [Folk.Mei, Folk.Kito, Folk.Superhero, Folk.Amara, Folk.Leo, Folk.DinosaurChild, Folk.Baby];
        for (int i = 0; i < behind.Length; i++) Add(Toy.Person(behind[i]), new(2.5f * i - 6.6f, 0, 1.3f), 172 + 3 * i).With<Greeter>();
        for (int i = 0; i < before.Length; i++) Add(Toy.Person(before[i]), new(2.15f * i - 6.6f, 0, -1.9f), 170 + 4 * i).With<Greeter>();
    }
}
