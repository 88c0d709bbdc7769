namespace Toybox.Toys.Parts;

/// <summary>
/// Extension methods that add windows and doors for brick walls to a mesh. They face the camera. Widths are in pegs, and heights in bricks.
/// </summary>
public static class WindowsAndDoors
{
    /// <summary>Paint for window panes, which are pale blue by day and glow warmly when the lights are on.</summary>
    public static readonly Paint PanePaint = Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(1);

    public static void AddWindow(this MeshBuilder mesh, int width, int height, Colour frameColour, bool hasBars = true,
        bool hasGlass = true)
    {
        const float Gap = .02f;
        Vector2 size = new(width * Grid.PegSpacing - Gap, height * Grid.BrickHeight - Gap);
        mesh.Paint = frameColour;
        AddFrame(mesh, size, columns: hasBars && width > 1 ? 2 : 1, rows: hasBars && height > 1 ? 2 : 1);
        mesh.AddStandingBox(0, -.05f, -.5f, size: new(size.X + .3f, .2f, .45f), edgeRadius: .08f);
        if (!hasGlass) return;
        mesh.Paint = PanePaint;
        mesh.AddBox(0, size.Y / 2, 0, size: new(size.X - .2f, size.Y - .2f, .3f), edgeRadius: .05f, steps: 1);
    }

    /// <summary>Adds a window frame to the mesh, including the bars between the panes.</summary>
    static void AddFrame(MeshBuilder mesh, Vector2 size, int columns, int rows)
    {
        const float BarWidth = .16f;
        Vector2 bar = new(BarWidth);
        Vector2 paneSpacing = (size - bar) / new Vector2(columns, rows);
        Vector2 lowerLeft = new(-size.X / 2, 0);
        List<Outline> panes = [];
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
            {
                Vector2 corner = lowerLeft + new Vector2(column, row) * paneSpacing;
                panes.Add(CreateRectangle(corner + bar, corner + paneSpacing));
            }
        mesh.AddExtruded(new(0, 0, -.24f), CreateRectangle(lowerLeft, lowerLeft + size), thickness: .5f, edgeRadius: .07f, [.. panes]);

        Outline CreateRectangle(Vector2 from, Vector2 to) => mesh.CreateRoundedRectangle(radius: .12f, from.X, from.Y, to.X, to.Y);
    }

    /// <summary>Adds a door with an arched top to the mesh. Grown-ups with hats need a height of four bricks.</summary>
    public static void AddDoor(this MeshBuilder mesh, int width, int height, Colour leafColour, Colour frameColour)
    {
        const float LeafMargin = .14f;
        float halfWidth = width * Grid.PegSpacing / 2;
        float top = height * Grid.BrickHeight;
        float archStart = top - halfWidth - .1f;
        mesh.Paint = frameColour;
        AddPlate(halfWidth + .08f, new(0, 0, -.3f), thickness: .45f);
        mesh.Paint = leafColour;
        AddPlate(halfWidth - LeafMargin, new(0, .05f, -.44f), thickness: .36f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(halfWidth - LeafMargin - .2f, top * .42f, -.68f), radius: .12f, detail: 4);

        void AddPlate(float plateHalfWidth, Vector3 position, float thickness)
        {
            var outline = mesh.CreateArchway(plateHalfWidth, archStart, mesh.GetStepCount(12, min: 6));
            mesh.AddExtruded(position, outline, thickness, edgeRadius: .08f);
        }
    }
}
