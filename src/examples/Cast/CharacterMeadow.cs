namespace Toybox.Examples;

/// <summary>Example scene with people and animals in a meadow. They wave when tapped.</summary>
sealed class CharacterMeadow : SubScene
{
    static readonly (string Name, float X, float Z, float Yaw)[] animals =
    [
        ("giraffe", -9.8f, 5, 150),
        ("elephant", -5.4f, 6.6f, 165),
        ("bear", .2f, 5.4f, 180),
        ("t-rex", 4.4f, 4.6f, 190),
        ("longneck", 8.2f, 6.4f, 205),
        ("unicorn", 11.6f, 3.2f, 215),
        ("dragon", -10.2f, .8f, 145),
        ("alien", 1.9f, 4.4f, 182),
        ("robot", 8.6f, .6f, 195),
        ("rabbit", -8.2f, -3.4f, 150),
        ("pug", -5.4f, -4.4f, 160),
        ("kitten", -2.6f, -4.8f, 170),
        ("duckling", .2f, -5.2f, 175),
        ("duckling", 1.3f, -5, 190),
        ("hedgehog", 4.9f, -4.9f, 200),
        ("penguin", 7.2f, -3.2f, 200),
        ("fox", 9.6f, -2.6f, 210),
    ];

    static readonly Appearance[] backRow =
    [
        Characters.Firefighter, Characters.Doctor, Characters.Astronaut,
        Characters.Layla, Characters.Cook, Characters.PoliceOfficer,
    ];

    static readonly Appearance[] frontRow =
    [
        Characters.Mei, Characters.Kito, Characters.Superhero, Characters.Amara,
        Characters.Leo, Characters.DinosaurChild, Characters.Baby,
    ];

    protected override void Build()
    {
        LookFrom(new(0, 7.6f, -24), new(0, 4, 3.3f));
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        foreach (var (name, x, z, yaw) in animals) Add(Toy.AnimalFigure(name), new(x, 0, z), yaw).Add<Greeter>();
        AddRow(backRow, spacing: 2.5f, z: 1.3f, firstYaw: 172, yawStep: 3);
        AddRow(frontRow, spacing: 2.15f, z: -1.9f, firstYaw: 170, yawStep: 4);
    }

    void AddRow(Appearance[] people, float spacing, float z, float firstYaw, float yawStep)
    {
        const float RowStartX = -6.6f;
        foreach (var (i, appearance) in people.Index())
            Add(Toy.Person(appearance), new(spacing * i + RowStartX, 0, z), firstYaw + yawStep * i).Add<Greeter>();
    }
}
