using static Quillmark.JigsawPuzzle.Graphics.Provider;

namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>Gives every edge of a puzzle its shape, and cuts pieces out of the picture.</summary>
public sealed class JigsawGraphics(Texture mainTexture, GridPoint boardSize, EdgeMask[] outterMasks, EdgeMask[] innerMasks,
    JigsawGraphics.GraphicsSettings settings)
{
    /// <summary>Clockwise.</summary>
    internal static readonly GridPoint[] Sides = [GridPoint.Up, GridPoint.Right, GridPoint.Down, GridPoint.Left];

    readonly JigsawGraphicsDefinition definitions =
        new(SetupContacts(boardSize), mainTexture, Vector2.One / boardSize.AsVector(), outterMasks, innerMasks);

    /// <summary>Only split sprites are cut. The others keep the looks that they have, and no side of theirs has a tab.</summary>
    public enum GraphicsSettings { SplitSprite, SplitImageUI, PlainSprite, PlainImageUI }

    /// <summary>By chance, but so that a tab always meets a blank and the border is flat.</summary>
    public static Dictionary<GridPoint, Dictionary<GridPoint, ContactOrientation>> SetupContacts(GridPoint size)
    {
        Dictionary<GridPoint, Dictionary<GridPoint, ContactOrientation>> contacts = [];
        foreach (var cell in size.Cells()) contacts[cell] = Sides.ToDictionary(static side => side, side => Shape(cell + side, side));
        return contacts;

        ContactOrientation Shape(GridPoint neighbour, GridPoint side)
        {
            var drawn = Chance.Range(-1, 1f) > 0 ? ContactOrientation.Out : ContactOrientation.In;
            if (contacts.TryGetValue(neighbour, out var decided)) return (ContactOrientation)(-(int)decided[-side]);
            return neighbour.X < 0 || neighbour.Y < 0 || neighbour.X == size.X || neighbour.Y == size.Y ? ContactOrientation.None : drawn;
        }
    }

    /// <summary>Gives a renderer the looks of one piece.</summary>
    public void SliceTexture(MeshRenderer renderer, GridPoint coordinate, float pixelsPerUnit)
    {
        if (settings == GraphicsSettings.SplitSprite) SplitSpriteCompiler.Apply(definitions, renderer, coordinate, pixelsPerUnit);
    }

    /// <summary>The sides on which a piece has a tab.</summary>
    public IReadOnlyList<GridPoint> GetExtendedDirections(GridPoint coordinate)
    {
        if (settings != GraphicsSettings.SplitSprite) return [];
        var shapes = definitions.Contacts[coordinate];
        return [.. Sides.Where(side => shapes[side] == ContactOrientation.Out)];
    }
}
