namespace Toybox.Toys.Furniture;

/// <summary>3D model of a rug.</summary>
static class RugModel
{
    /// <summary>Adds a rectangular rug to the mesh, with a border and with fringes at both ends.</summary>
    public static void Draw(MeshBuilder mesh, float width, float depth, Colour colour, Colour secondColour)
    {
        mesh.SetPaint(colour.WithGloss(.05f)).AddStandingBox(new(width, .1f, depth), edgeRadius: .05f);
        mesh.SetPaint(secondColour.WithGloss(.05f)).AddStandingBox(new(width - .5f, .13f, depth - .5f), edgeRadius: .04f);
        mesh.SetPaint(colour.WithGloss(.05f)).AddStandingBox(new(width - .9f, .15f, depth - .9f), edgeRadius: .04f);
        if (mesh.Level != DetailLevel.Far) DrawFringes();

        void DrawFringes()
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.05f));
            int count = (int)(depth / .3f);
            for (int i = 0; i < count; i++)
            {
                float z = (i + .5f) * depth / count - depth / 2;
                mesh.ForBothSides(width / 2 + .12f, x => mesh.AddBox(x, .04f, z, size: new(.3f, .07f, .15f), edgeRadius: .03f, steps: 1));
            }
        }
    }
}
