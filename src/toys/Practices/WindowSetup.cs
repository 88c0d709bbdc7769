using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Adds windows that open when tapped.</summary>
public static class WindowSetup
{
    /// <summary>Adds a casement window with two leaves that swing into the room when tapped.</summary>
    /// <param name="hole">Opening of the window in the wall.</param>
    /// <param name="wall">Local z position of the wall.</param>
    public static TappableWindowOrDoor[] AddCasements(this Scene room, WallWindow hole, float wall, Colour colour) =>
        [AddCasement(room, hole, wall, colour, side: -1), AddCasement(room, hole, wall, colour, side: 1)];

    /// <summary>Adds one leaf of a window. Its origin is at the hinge.</summary>
    /// <param name="side">-1 for the left leaf, 1 for the right leaf.</param>
    static TappableWindowOrDoor AddCasement(Scene room, WallWindow hole, float wall, Colour colour, float side)
    {
        const float OpenAngle = 75;
        float width = hole.Width / 2;
        float middle = -side * width / 2;
        var toy = SvgPictures.CreateToy("Window", DrawLeaf);
        var leaf = room.Add(toy, new(hole.X + side * width, hole.SillHeight, wall - .3f));
        leaf.WithBoxCollider(new(width, hole.Height, .3f), new(middle, hole.Height / 2, 0));
        return leaf.Add<TappableWindowOrDoor>(window =>
        {
            window.swingingTransform = leaf.Transform;
            window.openRotation = new(0, -side * OpenAngle, 0);
        });

        void DrawLeaf(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(middle, 0, 0);
            DrawFrame(mesh.SetPaint(colour), width, hole.Height);
            DrawKnob(mesh.SetPaint(Palette.Honey), x: middle + side * .14f, y: hole.Height * .4f);
        }
    }

    /// <summary>Draws the frame of a window leaf, with a glazing bar above its middle.</summary>
    static void DrawFrame(MeshBuilder mesh, float width, float height)
    {
        const float BarWidth = .25f;
        var outline = Symbols.CreateRectangle(mesh, width, height);
        var pane = Symbols.CreateRectangle(mesh, width - 2 * BarWidth, height - 2 * BarWidth, bottom: BarWidth);
        mesh.AddExtruded(outline, thickness: .2f, edgeRadius: .06f, pane);
        mesh.AddBox(0, height * .68f, 0, size: new(width - .2f, .14f, .14f), edgeRadius: .04f);
    }

    static void DrawKnob(MeshBuilder mesh, float x, float y) => mesh.AddSphere(new(x, y, -.2f), radius: .14f, detail: 4);
}
