namespace Toybox.Toys.Furniture;

/// <summary>3D model of a desk with drawers and a pin board.</summary>
static class DeskModel
{
    const float DrawersX = 1.15f;
    const float PinBoardZ = .88f;

    public static void Draw(MeshBuilder mesh, Colour wood, Colour drawers)
    {
        const float Width = 4, Height = Tables.Height;
        mesh.Paint = wood;
        mesh.AddStandingBox(-1.75f, 0, 0, size: new(.2f, Height - .1f, 1.7f), edgeRadius: .08f);
        mesh.AddStandingBox(DrawersX, 0, .05f, size: new(1.4f, Height - .1f, 1.6f), edgeRadius: .09f);
        mesh.AddStandingBox(0, Height - .2f, 0, size: new(Width, .2f, 1.95f), edgeRadius: .09f);
        mesh.AddStandingBox(0, Height - .04f, PinBoardZ, size: new(Width - .1f, 1.3f, .16f), edgeRadius: .07f);
        DrawDrawers(mesh, drawers);
        DrawPinnedNotes(mesh);
    }

    static void DrawDrawers(MeshBuilder mesh, Colour colour)
    {
        const int DrawerCount = 3;
        const float LowestY = .26f, Spacing = .38f;
        for (int i = 0; i < DrawerCount; i++)
        {
            float y = LowestY + i * Spacing;
            mesh.SetPaint(colour).AddBox(DrawersX, y, -.78f, size: new(1.16f, .32f, .16f), edgeRadius: .07f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(DrawersX, y, -.92f), radius: .09f, detail: 4);
        }
    }

    static void DrawPinnedNotes(MeshBuilder mesh)
    {
        (float X, float Y, float Roll, Colour Colour)[] notes =
            [(-1.2f, 1.98f, -6, Palette.Sky), (-.2f, 2.08f, 4, Palette.Honey), (.8f, 1.93f, -3, Palette.Blossom)];
        foreach (var (x, y, roll, colour) in notes)
            using (mesh.PushTransform(new Vector3(x, y, PinBoardZ - .1f), roll: roll))
                mesh.SetPaint(colour.Mix(Palette.Milk, .3f).WithGloss(.1f)).AddBox(new(.7f, .6f, .05f), edgeRadius: .02f, steps: 1);
    }
}
