using static Quillmark.JigsawPuzzle.Graphics.Provider;

namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>Cuts a picture into jigsaw pieces. Chooses the shape of every edge, and creates the mesh of each piece.</summary>
public sealed class JigsawGraphics(Texture mainTexture, GridPoint boardSize, EdgeMask[] outterMasks, EdgeMask[] innerMasks,
    JigsawGraphics.GraphicsSettings settings)
{
    /// <summary>Directions from a puzzle piece to its four neighbours, clockwise from the top.</summary>
    internal static readonly GridPoint[] Sides = [GridPoint.Up, GridPoint.Right, GridPoint.Down, GridPoint.Left];

    readonly JigsawGraphicsDefinition definition =
        new(SetupContacts(boardSize), mainTexture, Vector2.One / boardSize.AsVector(), outterMasks, innerMasks);

    /// <summary>
    /// Rendering mode of the puzzle pieces. Only SplitSprite cuts them out of the picture. In the other modes, pieces keep their own
    /// graphics and have no tabs.
    /// </summary>
    public enum GraphicsSettings { SplitSprite, SplitImageUI, PlainSprite, PlainImageUI }

    /// <summary>Whether the pieces are cut out of the picture.</summary>
    bool IsSplit => settings == GraphicsSettings.SplitSprite;

    /// <summary>
    /// Returns random edge shapes for all puzzle pieces, by cell and then by direction. Tabs always meet blanks, and the border of the
    /// picture is flat.
    /// </summary>
    /// <param name="size">Number of cells along each axis.</param>
    public static Dictionary<GridPoint, Dictionary<GridPoint, ContactOrientation>> SetupContacts(GridPoint size)
    {
        Dictionary<GridPoint, Dictionary<GridPoint, ContactOrientation>> contacts = [];
        foreach (var cell in size.Cells())
        {
            Dictionary<GridPoint, ContactOrientation> shapes = [];
            foreach (var side in Sides) shapes[side] = ChooseShape(cell + side, side);
            contacts[cell] = shapes;
        }
        return contacts;

        ContactOrientation ChooseShape(GridPoint neighbour, GridPoint side)
        {
            // Drawn for each side, even if the neighbour determines the shape, so that the number of draws only depends on the size.
            var randomShape = GameRandom.Range(-1, 1f) > 0 ? ContactOrientation.Out : ContactOrientation.In;
            if (contacts.TryGetValue(neighbour, out var neighbourShapes)) return GetOpposite(neighbourShapes[-side]);
            bool isOutside = neighbour.X < 0 || neighbour.Y < 0 || neighbour.X == size.X || neighbour.Y == size.Y;
            return isOutside ? ContactOrientation.None : randomShape;
        }

        static ContactOrientation GetOpposite(ContactOrientation shape) => shape switch
        {
            ContactOrientation.In => ContactOrientation.Out,
            ContactOrientation.Out => ContactOrientation.In,
            _ => ContactOrientation.None,
        };
    }

    /// <summary>Assigns the mesh and texture of a puzzle piece to a renderer.</summary>
    /// <param name="pixelsPerUnit">Width of the whole picture in pixels divided by the width of one cell in units.</param>
    /// <param name="coordinate">Cell of the piece.</param>
    public void SliceTexture(MeshRenderer renderer, GridPoint coordinate, float pixelsPerUnit)
    {
        if (IsSplit) SplitSpriteCompiler.Apply(definition, renderer, coordinate, pixelsPerUnit);
    }

    /// <summary>Returns the directions in which a puzzle piece has a tab.</summary>
    /// <param name="coordinate">Cell of the piece.</param>
    public IReadOnlyList<GridPoint> GetExtendedDirections(GridPoint coordinate)
    {
        if (!IsSplit) return [];
        var shapes = definition.Contacts[coordinate];
        return [.. Sides.Where(side => shapes[side] == ContactOrientation.Out)];
    }
}
