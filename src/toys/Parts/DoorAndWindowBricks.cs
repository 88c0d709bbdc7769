using static Toybox.Toys.Parts.Bricks;

namespace Toybox.Toys.Parts;

/// <summary>3D models of door and window bricks.</summary>
static class DoorAndWindowBricks
{
    /// <summary>Distance from the centre of a door brick to the hinge of its door, in units.</summary>
    public const float DoorHingeDistance = .95f;

    /// <summary>Width of a door brick, in pegs.</summary>
    const int DoorWidth = 3;

    const float WindowHeight = 4 * Grid.LayerHeight;
    const float DoorHeight = 8 * Grid.LayerHeight;

    public static void DrawWindow(MeshBuilder mesh, int width)
    {
        Vector2 size = new(GetLength(width), WindowHeight - Grid.Gap);
        DrawWindowFrame(mesh, size);
        mesh.AddPegs(width, depth: 1, WindowHeight);
        DrawPane(mesh, size);
        DrawGlazingBars(mesh, size);
    }

    static void DrawWindowFrame(MeshBuilder mesh, Vector2 size)
    {
        const float FrameWidth = .24f;
        float halfWidth = size.X / 2;
        mesh.AddExtruded(CreateRectangle(inset: 0), SinglePegWidth, Grid.EdgeRadius, CreateRectangle(FrameWidth));

        Outline CreateRectangle(float inset) =>
            mesh.CreateRoundedRectangle(radius: .11f, left: -halfWidth + inset, bottom: inset, right: halfWidth - inset, size.Y - inset);
    }

    // Draws the window pane. Its edges are hidden inside the frame.
    static void DrawPane(MeshBuilder mesh, Vector2 size)
    {
        const float Inset = .22f;
        mesh.Paint = WindowsAndDoors.PanePaint;
        mesh.AddBox(0, size.Y / 2, .08f, size: new(size.X - 2 * Inset, size.Y - 2 * Inset, .1f), edgeRadius: .03f, steps: 1);
    }

    // Draws the glazing bars. Their ends are hidden inside the frame.
    static void DrawGlazingBars(MeshBuilder mesh, Vector2 size)
    {
        const float Inset = .2f;
        mesh.Paint = Palette.Milk;
        using var centre = mesh.PushTransform(0, size.Y / 2, -.02f);
        mesh.AddBox(new(.13f, size.Y - 2 * Inset, .16f), edgeRadius: .05f);
        mesh.AddBox(new(size.X - 2 * Inset, .13f, .16f), edgeRadius: .05f);
    }

    public static void DrawDoorFrame(MeshBuilder mesh)
    {
        float halfWidth = GetLength(DoorWidth) / 2;
        float top = DoorHeight - Grid.Gap;
        var frame = mesh.CreateRoundedRectangle(radius: .1f, left: -halfWidth, bottom: 0, right: halfWidth, top);
        var doorway =
            mesh.CreateRoundedRectangle(radius: .1f, left: -DoorHingeDistance, bottom: .2f, right: DoorHingeDistance, top: top - .25f);
        mesh.AddExtruded(frame, SinglePegWidth, Grid.EdgeRadius, doorway);
        mesh.AddPegs(DoorWidth, depth: 1, DoorHeight);
    }

    /// <summary>Adds a door to the mesh, with a round window, a panel below it and a knob. The origin is at the hinge.</summary>
    public static void DrawDoorLeaf(MeshBuilder mesh, Colour colour)
    {
        Vector2 size = new(2 * DoorHingeDistance - .04f, DoorHeight - .5f);
        using var centre = mesh.PushTransform(-size.X / 2, 0, 0);
        DrawLeafWithPorthole(mesh, size, colour);
        DrawPanel(mesh, size, colour);
        DrawKnob(mesh, size);
    }

    static void DrawLeafWithPorthole(MeshBuilder mesh, Vector2 size, Colour colour)
    {
        const float Radius = .42f, PaneSize = .9f;
        float portholeY = size.Y * .7f;
        var leaf = mesh.CreateRoundedRectangle(radius: .1f, left: -size.X / 2, bottom: 0, right: size.X / 2, top: size.Y);
        var porthole = Outline.Circle(new(0, portholeY), Radius, mesh.GetStepCount(20, min: 10));
        mesh.SetPaint(colour).AddExtruded(leaf, thickness: .24f, edgeRadius: .08f, porthole);
        mesh.SetPaint(WindowsAndDoors.PanePaint);
        mesh.AddBox(0, portholeY, 0, size: new(PaneSize, PaneSize, .08f), edgeRadius: .02f, steps: 1);
    }

    static void DrawPanel(MeshBuilder mesh, Vector2 size, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f));
        mesh.AddBox(0, size.Y * .26f, -.1f, size: new(size.X - .5f, size.Y * .3f, .1f), edgeRadius: .04f);
    }

    static void DrawKnob(MeshBuilder mesh, Vector2 size) =>
        mesh.SetPaint(Palette.Milk).AddSphere(new(-size.X / 2 + .26f, size.Y * .46f, -.2f), radius: .13f, detail: 5);
}
