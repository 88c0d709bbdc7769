namespace Toybox.Examples;

/// <summary>Stress test with figures and animals on a meadow, and bricks between them.</summary>
sealed class Gathering(int figureCount, int brickCount) : SubScene
{
    static readonly string[] animals = ["sheep", "chicken", "duck", "cow", "pig"];

    static readonly Appearance[] people = [Characters.Farmer, Characters.Builder, Characters.Cook, Characters.Doctor, Characters.Queen,
        Characters.Pirate];

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        int width = (int)MathF.Ceiling(MathF.Sqrt(figureCount * 1.9f));
        for (int i = 0; i < figureCount; i++)
        {
            var position = new Vector3((i % width - (width - 1) / 2f) * 22 / width, 0, i / width * 1.9f - 3);
            if (i % 5 < 3) Add(Toy.Person(people[i % people.Length]), position, 160 + i * 37 % 40);
            else Add(Toy.Animal(animals[i % animals.Length]), position, 120 + i * 53 % 120, .8f);
        }
        for (int i = 0; i < brickCount; i++)
            Add(Toy.Brick(Palette.Distinct[i % 8], width: 1 + i % 2, depth: 1),
                new((i * 7 % 29 - 14) * .85f, i / 145 * Grid.BrickHeight, i / 29 % 5 * 2.6f - 2), i * 40);
    }
}
