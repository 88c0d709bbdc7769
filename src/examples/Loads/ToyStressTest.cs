namespace Toybox.Examples;

/// <summary>Stress test with figures, animals and bricks in a meadow.</summary>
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
        const float AspectRatio = 1.9f;
        const float FieldWidth = 22, RowSpacing = 1.9f;
        int columns = (int)MathF.Ceiling(MathF.Sqrt(figureCount * AspectRatio));
        int column = index % columns;
        int row = index / columns;
        float x = (column - (columns - 1) / 2f) * FieldWidth / columns;
        float z = row * RowSpacing - 3;
        bool isPerson = index % 5 < 3;
        if (isPerson) Add(Toy.Person(people[index % people.Length]), new(x, 0, z), yaw: 160 + index * 37 % 40);
        else Add(Toy.Animal(animals[index % animals.Length]), new(x, 0, z), yaw: 120 + index * 53 % 120, scale: .8f);
    }

    // Adds a brick at a position that depends on its index. The bricks form several layers of columns and rows.
    void AddBrick(int index)
    {
        const int Columns = 29, Rows = 5;
        // Number of columns between two bricks with consecutive indices.
        const int ColumnStep = 7;
        int column = index * ColumnStep % Columns;
        int row = index / Columns % Rows;
        int layer = index / (Columns * Rows);
        float x = (column - Columns / 2) * .85f;
        float y = layer * Grid.BrickHeight;
        float z = row * 2.6f - 2;
        Add(Toy.Brick(Palette.Distinct[index % 8], width: 1 + index % 2, depth: 1), new(x, y, z), yaw: index * 40);
    }
}
