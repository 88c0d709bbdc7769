using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Adds windows that open when tapped.</summary>
public static class WindowSetup
{
    /// <summary>Adds a casement window, whose two leaves swing into the room when tapped.</summary>
    /// <param name="hole">Opening of the window in the wall.</param>
    /// <param name="wall">Local z position of the wall.</param>
    public static IEnumerable<TappableWindowOrDoor> AddCasements(this Scene room, WallWindow hole, float wall, Colour colour) =>
        ((float[])[-1, 1]).Select(side => AddCasement(room, hole, wall, colour, side));

    /// <summary>Adds one leaf of a window. Its origin is at the hinge.</summary>
    /// <param name="side">-1 for the left leaf, 1 for the right leaf.</param>
    static TappableWindowOrDoor AddCasement(Scene room, WallWindow hole, float wall, Colour colour, float side)
    {
        float width = hole.Width / 2;
        float middle = -side * width / 2;
        var toy = SvgPictures.CreateToy("Window", DrawLeaf);
        var leaf = room.Add(toy, new(hole.X + side * width, hole.SillHeight, wall - .3f));
        leaf.WithBoxCollider(new(width, hole.Height, .3f), new(middle, hole.Height / 2, 0));
        return leaf.Add<TappableWindowOrDoor>(window =>
        {
            window.swingingTransform = leaf.Transform;
            window.openRotation = new(0, -side * 75, 0);
        });

        void DrawLeaf(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(middle, 0, 0);
            var frame = Symbols.CreateRectangle(mesh, width, hole.Height);
            var pane = Symbols.CreateRectangle(mesh, width - .5f, hole.Height - .5f, bottom: .25f);
            mesh.SetPaint(colour).AddExtruded(frame, thickness: .2f, edgeRadius: .06f, pane);
            mesh.AddBox(0, hole.Height * .68f, 0, size: new(width - .2f, .14f, .14f), edgeRadius: .04f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(middle + side * .14f, hole.Height * .4f, -.2f), radius: .14f, detail: 4);
        }
    }
}
