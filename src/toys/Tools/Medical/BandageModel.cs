namespace Toybox.Toys.Tools;

/// <summary>Model of a roll of bandage whose free end is held by a plaster with a cross.</summary>
static class BandageModel
{
    /// <summary>Draws a roll of bandage whose free end is held by a plaster with a cross.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        const float Height = .42f;
        mesh.Paint = Palette.Milk.WithGloss(.08f);
        mesh.AddCylinder(radius: .4f, Height, edgeRadius: .05f, segments: 28);
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .12f).WithGloss(.05f);
        mesh.AddTube(radius: .018f, segments: 4, [.. Enumerable.Range(0, 26).Select(GetSpiralPoint)]);
        mesh.Paint = Palette.Milk.WithGloss(.08f);
        mesh.AddBox(-.55f, .21f, -.38f, new(1.1f, .4f, .05f), edgeRadius: .02f, steps: 1);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(new(-.78f, .21f, -.42f), Symbols.CreatePlus(mesh, halfWidth: .12f, thickness: .08f), thickness: .04f,
            edgeRadius: .015f);

        static Vector3 GetSpiralPoint(int index)
        {
            var direction = Angle.Direction(index * 50);
            float radius = .04f + index * .0125f;
            return new(direction.X * radius, Height, direction.Y * radius);
        }
    }
}
