namespace Toybox.Toys.Furniture;

/// <summary>3D models of books.</summary>
static class BookModels
{
    /// <summary>Adds a closed, upright book to the mesh, with a star on its cover.</summary>
    public static void DrawClosedBook(MeshBuilder mesh, Colour cover)
    {
        mesh.SetPaint(cover).AddStandingBox(new(1, 1.35f, .34f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddStandingBox(.06f, .05f, 0, size: new(.94f, 1.25f, .24f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new Vector3(0, .78f, -.17f), Symbols.CreateStar(mesh, radius: .3f), thickness: .07f, edgeRadius: .03f);
    }

    /// <summary>Adds an open book to the mesh, with a heart on the left page and text on the right.</summary>
    public static void DrawOpenBook(MeshBuilder mesh, Colour cover)
    {
        mesh.SetPaint(cover).AddStandingBox(new(2, .07f, 1.4f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).ForBothSides(.48f, DrawPage);
        using (mesh.PushTransform(new Vector3(-.5f, .17f, .05f), pitch: 90, roll: 6))
            mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateHeart(mesh, radius: .26f), thickness: .05f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Ocean.WithGloss(.2f));
        foreach (var (z, length) in new[] { (.36f, .62f), (.12f, .62f), (-.12f, .62f), (-.36f, .4f) })
            mesh.AddBox(.5f, .19f, z, size: new(length, .03f, .09f), edgeRadius: .012f, steps: 1);

        void DrawPage(float x)
        {
            using (mesh.PushTransform(new Vector3(x, .1f, 0), roll: x * 12)) mesh.AddBox(new(.94f, .12f, 1.28f), edgeRadius: .05f);
        }
    }
}
