namespace Mobbi.HomeDecorating;

/// <summary>Adds the brick wall that the player can paint. Starts out blue, with a pink heart.</summary>
static class ColourWall
{
    const int Columns = 8;
    const int Rows = 5;

    static readonly Vector2 brickSize = new(1.02f, .8f);

    static readonly Colour lilac = new(0xB6A0EA);
    static readonly Colour blue = new(0x6F86E8);
    static readonly Colour pink = new(0xFF7FB0);

    /// <summary>Bright colours for painting the bricks.</summary>
    static readonly Colour[] paints = [Palette.Honey, new(0x45D2C8), new(0xFF8A4C)];

    /// <summary>Prefab of a small painted wall with diagonal stripes, for the menu picture.</summary>
    public static readonly IPrefab Preview = new InteractiveToy("Painted wall", BuildPreview);

    static readonly Picture heart = new("..#..#..", ".######.", ".######.", "..####..", "...##...");

    /// <summary>Pictures on the wall. The bricks of a picture flash together.</summary>
    static readonly Picture[] pictures =
    [
        heart,
        new("..#..#..", "..#..#..", "........", "#......#", ".######."),
        new("...##...", "..####..", "########", ".##..##.", ".##..##."),
        new("#.......", "##......", ".###....", "...####.", "......##"),
        new("...#....", "..###...", "#######.", ".#####..", ".#...#.."),
    ];

    /// <summary>Picture on the wall. '#' marks a brick that belongs to it.</summary>
    /// <param name="lines">Rows of the wall, from top to bottom.</param>
    sealed class Picture(params string[] lines)
    {
        /// <summary>Returns whether a brick of the wall belongs to the picture.</summary>
        /// <param name="row">Row index, counted from the bottom of the wall.</param>
        public bool Contains(int column, int row) => lines[Rows - 1 - row][column] == '#';
    }

    /// <summary>
    /// Adds the bricks, frame and touch area of the paintable wall to an object. The object's position is the bottom left corner of the
    /// wall.
    /// </summary>
    public static HomeDecoratingColorWallSystem AddColourWall(this SceneObject wall)
    {
        var size = brickSize * new Vector2(Columns, Rows);
        wall.AddPart("Frame", BedroomToys.CreateFrame(size));
        wall.AddTouchArea(new Vector3(size, .5f), new(size / 2, 0));
        var brickModel = BedroomToys.CreateWallBrick(brickSize);
        return wall.Add<HomeDecoratingColorWallSystem>(system =>
        {
            system.brickSize = brickSize;
            system.columns = Columns;
            for (int row = 0; row < Rows; row++)
                for (int column = 0; column < Columns; column++)
                    system.brickGrid.Add(AddBrick(wall, brickModel, column, row));
            system.brickLists = [.. pictures.Select(picture => FindBricks(system, picture))];
        });
    }

    static void BuildPreview(SceneObject wall)
    {
        const int PreviewRows = 5;
        const int ColumnsPerSide = 2;
        Vector2 size = new(1.1f, .86f);
        var model = BedroomToys.CreateWallBrick(size);
        Colour[] colours = [paints[0], pink, paints[1], paints[2], lilac];
        for (int row = 0; row < PreviewRows; row++)
            for (int column = -ColumnsPerSide; column <= ColumnsPerSide; column++)
            {
                var colour = colours[(column + ColumnsPerSide + 2 * row) % colours.Length];
                var position = new Vector3(column * size.X, (row + .5f) * size.Y, 0);
                wall.AddChild("Brick", position).WithModel(model, colour);
            }
    }

    static HomeDecoratingColorBrick AddBrick(SceneObject wall, Model model, int column, int row)
    {
        var position = (new Vector2(column, row) + new Vector2(.5f)) * brickSize;
        var sceneObject = wall.AddChild("Brick", new(position, 0)).WithModel(model, lilac);
        return sceneObject.Add<HomeDecoratingColorBrick>(brick =>
        {
            brick.colorMaterial = sceneObject.Add<KiroPlasticMaterial>();
            brick.colors = GetColourCycle(column, row);
        });
    }

    /// <summary>Returns the colour cycle of a brick, starting with its colour in the initial heart picture.</summary>
    static RgbaColour[] GetColourCycle(int column, int row)
    {
        var background = blue.Mix(lilac, (row + .5f * (column % 2)) / (Rows - .5f));
        int firstPaint = column + row;
        var brightColours = Enumerable.Range(firstPaint, paints.Length).Select(i => (RgbaColour)paints[i % paints.Length]);
        return heart.Contains(column, row) ? [pink, .. brightColours, background] : [background, .. brightColours, pink];
    }

    static List<HomeDecoratingColorBrick> FindBricks(HomeDecoratingColorWallSystem wall, Picture picture) =>
        [.. wall.brickGrid.Where((_, i) => picture.Contains(i % Columns, i / Columns))];
}
