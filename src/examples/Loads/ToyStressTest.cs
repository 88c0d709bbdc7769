namespace Toybox.Examples;

/// <summary>Stress test with figures and animals in a meadow, and bricks between them.</summary>
sealed class ToyStressTest(int figureCount, int brickCount) : SubScene
{
    static readonly string[] animals = ["sheep", "chicken", "duck", "cow", "pig"];

    static readonly Appearance[] people = [Characters.Farmer, Characters.Builder, Characters.Cook, Characters.Doctor, Characters.Queen,
        Characters.Pirate];

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        for (int i = 0; i < figureCount; i++) AddFigure(i);
        for (int i = 0; i < brickCount; i++) AddBrick(i);
    }

    void AddFigure(int index)
    {
        int columns = (int)MathF.Ceiling(MathF.Sqrt(figureCount * 1.9f));
        float x = (index % columns - (columns - 1) / 2f) * 22 / columns;
        float z = index / columns * 1.9f - 3;
        bool isPerson = index % 5 < 3;
        if (isPerson) Add(Toy.Person(people[index % people.Length]), new(x, 0, z), yaw: 160 + index * 37 % 40);
        else Add(Toy.Animal(animals[index % animals.Length]), new(x, 0, z), yaw: 120 + index * 53 % 120, scale: .8f);
    }

    // Adds a brick at a position that depends on its index. The bricks form several layers of 29 by 5.
    void AddBrick(int index)
    {
        float x = (index * 7 % 29 - 14) * .85f;
        float y = index / 145 * Grid.BrickHeight;
        float z = index / 29 % 5 * 2.6f - 2;
        Add(Toy.Brick(Palette.Distinct[index % 8], width: 1 + index % 2, depth: 1), new(x, y, z), yaw: index * 40);
    }
}
