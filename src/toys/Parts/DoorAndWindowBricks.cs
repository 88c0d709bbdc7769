using static Toybox.Toys.Parts.Bricks;
using static Toybox.Toys.Parts.SpecialBricks;

namespace Toybox.Toys.Parts;

/// <summary>Models of bricks with windows and doors.</summary>
static class DoorAndWindowBricks
{
    const float WindowHeight = 4 * Grid.LayerHeight;
    const float DoorHeight = 8 * Grid.LayerHeight;

    /// <summary>Distance from the centre of a door brick to the door's hinge.</summary>
    public const float DoorHingeDistance = .95f;

    public static void DrawWindow(MeshBuilder mesh, int width)
    {
        const float FrameWidth = .24f;
        // The pane and the glazing bars end inside the frame.
        const float PaneInset = .22f;
        const float BarInset = .2f;
        float halfWidth = GetLength(width) / 2;
        float top = WindowHeight - Grid.Gap;
        mesh.AddExtruded(CreateRectangle(inset: 0), SinglePegWidth, Grid.EdgeRadius, CreateRectangle(FrameWidth));
        mesh.AddPegs(width, depth: 1, WindowHeight);
        mesh.Paint = WindowsAndDoors.PanePaint;
        mesh.AddBox(0, top / 2, .08f, size: new(2 * halfWidth - 2 * PaneInset, top - 2 * PaneInset, .1f), edgeRadius: .03f, steps: 1);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, top / 2, -.02f))
        {
            mesh.AddBox(new(.13f, top - 2 * BarInset, .16f), edgeRadius: .05f);
            mesh.AddBox(new(2 * halfWidth - 2 * BarInset, .13f, .16f), edgeRadius: .05f);
        }

        Outline CreateRectangle(float inset) =>
            mesh.CreateRoundedRectangle(radius: .11f, left: -halfWidth + inset, bottom: inset, right: halfWidth - inset, top: top - inset);
    }

    public static void DrawDoorFrame(MeshBuilder mesh)
    {
        float halfWidth = GetLength(3) / 2;
        float top = DoorHeight - Grid.Gap;
        var frame = mesh.CreateRoundedRectangle(radius: .1f, left: -halfWidth, bottom: 0, right: halfWidth, top);
        var doorway =
            mesh.CreateRoundedRectangle(radius: .1f, left: -DoorHingeDistance, bottom: .2f, right: DoorHingeDistance, top: top - .25f);
        mesh.AddExtruded(frame, SinglePegWidth, Grid.EdgeRadius, doorway);
        mesh.AddPegs(width: 3, depth: 1, DoorHeight);
    }

    public static void DrawDoorLeaf(MeshBuilder mesh, Colour colour)
    {
        float width = 2 * DoorHingeDistance - .04f;
        float height = DoorHeight - .5f;
        float windowY = height * .7f;
        using var hinge = mesh.PushTransform(-width / 2, 0, 0);
        var leaf = mesh.CreateRoundedRectangle(radius: .1f, left: -width / 2, bottom: 0, right: width / 2, top: height);
        var window = Outline.Circle(new(0, windowY), radius: .42f, mesh.GetStepCount(20, min: 10));
        mesh.SetPaint(colour).AddExtruded(leaf, thickness: .24f, edgeRadius: .08f, window);
        mesh.SetPaint(WindowsAndDoors.PanePaint);
        mesh.AddBox(0, windowY, 0, size: new(.9f, .9f, .08f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f));
        mesh.AddBox(0, height * .26f, -.1f, size: new(width - .5f, height * .3f, .1f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-width / 2 + .26f, height * .46f, -.2f), radius: .13f, detail: 5);
    }
}
