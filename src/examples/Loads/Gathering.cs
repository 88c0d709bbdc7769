namespace Toybox.Examples;

/// <summary>Figures and animals on a meadow, with bricks between them.</summary>
sealed class Gathering(int folk, int bricks) : SubScene
{
    static readonly string[] animals = ["sheep", "chicken", "duck", "cow", "pig"];

    static readonly Appearance[] people = [Characters.Farmer, Characters.Builder, Characters.Cook, Characters.Doctor, Characters.Queen,
        Characters.Pirate];

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        int wide = (int)MathF.Ceiling(MathF.Sqrt(folk * 1.9f));
        for (int i = 0; i < folk; i++)
        {
            var at = new Vector3((i % wide - (wide - 1) / 2f) * 22 / wide, 0, i / wide * 1.9f - 3);
            if (i % 5 < 3) Add(Toy.Person(people[i % people.Length]), at, 160 + i * 37 % 40);
            else Add(Toy.Animal(animals[i % animals.Length]), at, 120 + i * 53 % 120, .8f);
        }
        for (int i = 0; i < bricks; i++)
            Add(Toy.Brick(Palette.Distinct[i % 8], wide: 1 + i % 2, deep: 1),
                new((i * 7 % 29 - 14) * .85f, i / 145 * Grid.Brick, i / 29 % 5 * 2.6f - 2), i * 40);
    }
}
