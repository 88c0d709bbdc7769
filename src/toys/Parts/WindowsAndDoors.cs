namespace Toybox.Toys.Parts;

/// <summary>Draws windows and doors for walls of bricks. They face the camera. Widths are in pegs and heights in bricks.</summary>
public static class WindowsAndDoors
{
    /// <summary>Paint of window panes. They are pale blue by day, and glow warmly when the lights are on.</summary>
    public static readonly Paint PanePaint = Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(1);

    const float FrameThickness = .5f;
    const float CornerRadius = .12f;

    public static void AddWindow(this MeshBuilder mesh, int width, int height, Colour frameColour, bool hasBars = true,
        bool hasGlass = true)
    {
        float halfWidth = width * Grid.PegSpacing / 2 - .01f;
        float top = height * Grid.BrickHeight - .02f;
        var outside = mesh.CreateRoundedRectangle(CornerRadius, -halfWidth, 0, halfWidth, top);
        int columns = hasBars && width > 1 ? 2 : 1;
        int rows = hasBars && height > 1 ? 2 : 1;
        Outline[] panes = [.. CreatePaneOutlines(mesh, halfWidth, top, columns, rows)];
        mesh.Paint = frameColour;
        using (mesh.PushTransform(0, 0, -.24f)) mesh.AddExtruded(outside, thickness: FrameThickness, edgeRadius: .07f, panes);
        AddSill(mesh, 2 * halfWidth);
        if (hasGlass) AddGlass(mesh, 2 * halfWidth, top);
    }

    static void AddSill(MeshBuilder mesh, float windowWidth) =>
        mesh.AddStandingBox(0, -.05f, -.5f, new(windowWidth + .3f, .2f, .45f), edgeRadius: .08f);

    static void AddGlass(MeshBuilder mesh, float windowWidth, float windowHeight)
    {
        mesh.Paint = PanePaint;
        mesh.AddBox(0, windowHeight / 2, 0, new(windowWidth - .2f, windowHeight - .2f, .3f), edgeRadius: .05f, steps: 1);
    }

    static IEnumerable<Outline> CreatePaneOutlines(MeshBuilder mesh, float halfWidth, float height, int columns, int rows)
    {
        const float BarWidth = .16f;
        float paneWidth = (2 * halfWidth - BarWidth * (columns + 1)) / columns;
        float paneHeight = (height - BarWidth * (rows + 1)) / rows;
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
            {
                float left = -halfWidth + BarWidth + column * (paneWidth + BarWidth);
                float bottom = BarWidth + row * (paneHeight + BarWidth);
                yield return mesh.CreateRoundedRectangle(CornerRadius, left, bottom, left + paneWidth, bottom + paneHeight);
            }
    }

    /// <summary>Draws a door with a round top. Adult figures with hats need a height of four bricks.</summary>
    public static void AddDoor(this MeshBuilder mesh, int width, int height, Colour leafColour, Colour frameColour)
    {
        float halfWidth = width * Grid.PegSpacing / 2;
        float radius = halfWidth - .12f;
        float archStart = height * Grid.BrickHeight - halfWidth - .1f;
        mesh.Paint = frameColour;
        using (mesh.PushTransform(0, 0, -.3f))
            mesh.AddExtruded(mesh.RoundedOutline(.05f, CreateArchOutline(.2f)), thickness: .45f, edgeRadius: .08f);
        mesh.Paint = leafColour;
        using (mesh.PushTransform(0, .05f, -.44f))
            mesh.AddExtruded(mesh.RoundedOutline(.05f, CreateArchOutline(-.02f)), thickness: .36f, edgeRadius: .08f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(radius - .22f, height * Grid.BrickHeight * .42f, -.68f), radius: .12f, detail: 4);

        Vector2[] CreateArchOutline(float margin)
        {
            int segments = mesh.GetStepCount(12, min: 6);
            var arch = Enumerable.Range(0, segments + 1)
                .Select(i => new Vector2(0, archStart) + (radius + margin) * Angle.Direction(i * 180f / segments));
            return [new(-radius - margin, 0), new(radius + margin, 0), .. arch];
        }
    }
}
