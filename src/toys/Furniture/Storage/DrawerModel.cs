namespace Toybox.Toys.Furniture;

/// <summary>3D models of the parts of a drawer and of its contents.</summary>
static class DrawerModel
{
    /// <summary>Adds the front of a drawer to the mesh, with one or two knobs.</summary>
    public static void DrawFront(MeshBuilder mesh, Vector3 size, Colour colour)
    {
        const float MinWidthForTwoKnobs = 2.2f;
        mesh.SetPaint(colour).AddBox(0, 0, -.02f, size: new(size.X, size.Y, .2f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey);
        if (size.X > MinWidthForTwoKnobs) mesh.ForBothSides(size.X * .28f, DrawKnob);
        else DrawKnob(x: 0);

        void DrawKnob(float x) => mesh.AddSphere(new(x, 0, -.2f), radius: .13f, detail: 5);
    }

    /// <summary>Adds the sides and the bottom of a drawer to the mesh, without the front.</summary>
    public static void DrawBox(MeshBuilder mesh, Vector3 size, Paint paint)
    {
        mesh.Paint = paint;
        mesh.ForBothSides(size.X / 2 - .08f,
            x => mesh.AddBox(x, -.04f, size.Z / 2, size: new(.1f, size.Y - .14f, size.Z), edgeRadius: .03f, steps: 1));
        mesh.AddBox(0, -size.Y / 2 + .1f, size.Z / 2, size: new(size.X - .1f, .1f, size.Z), edgeRadius: .03f, steps: 1);
    }

    /// <summary>Adds folded clothes inside a drawer to the mesh.</summary>
    public static void DrawFoldedClothes(MeshBuilder mesh, Vector3 drawerSize, int firstColour)
    {
        Colour[] colours = [Palette.Sky, Palette.Poppy, Palette.Honey, Palette.Lime];
        Vector3 size = new(drawerSize.X * .26f, drawerSize.Y * .62f, .6f);
        for (int i = 0; i < 3; i++)
            mesh.SetPaint(colours[(firstColour + i) % colours.Length].WithGloss(.08f))
                .AddBox((i - 1) * drawerSize.X * .28f, drawerSize.Y * .1f, .45f, size, edgeRadius: .12f);
    }
}
