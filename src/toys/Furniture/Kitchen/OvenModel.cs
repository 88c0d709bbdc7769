using static Toybox.Toys.Furniture.KitchenUnit;

namespace Toybox.Toys.Furniture;

/// <summary>3D models of the interior and the door of an oven.</summary>
static class OvenModel
{
    /// <summary>Adds the dark interior of an oven to the mesh, with a wire shelf.</summary>
    public static void DrawInterior(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.BlackPlastic)
            .AddStandingBox(0, .28f, Depth / 2 - .2f, size: new(Width - .36f, 1.1f, .08f), edgeRadius: .02f, steps: 1);
        if (mesh.Level == DetailLevel.Far) return;
        DrawGridShelf(mesh.SetPaint(Materials.StainlessSteel));
    }

    static void DrawGridShelf(MeshBuilder mesh)
    {
        const float ShelfY = .72f, BarSpacing = .3f;
        for (int i = -3; i <= 3; i++)
        {
            float x = i * BarSpacing;
            mesh.AddTube(radius: .03f, segments: 5, new(x, ShelfY, -.75f), new(x, ShelfY, .7f));
        }
    }

    /// <summary>Adds an oven door to the mesh, with a glowing window and a handle.</summary>
    public static void DrawDoor(MeshBuilder mesh, Colour colour)
    {
        const float HalfWidth = 1.06f, WindowHalfWidth = .74f, HandleY = .9f;
        var door = mesh.CreateRoundedRectangle(.12f, left: -HalfWidth, bottom: 0, right: HalfWidth, top: 1.06f);
        var window = mesh.CreateRoundedRectangle(.14f, left: -WindowHalfWidth, bottom: .22f, right: WindowHalfWidth, top: .74f);
        mesh.SetPaint(colour).AddExtruded(door, thickness: .2f, edgeRadius: .07f, window);
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .35f).WithGlow(.9f))
            .AddBox(0, .5f, .02f, size: new(1.56f, .64f, .08f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .06f, segments: 8,
            new(-.7f, HandleY, -.1f), new(-.66f, HandleY, -.24f), new(.66f, HandleY, -.24f), new(.7f, HandleY, -.1f));
    }
}
