namespace Toybox.Toys.Tools;

/// <summary>3D model of a sticking plaster with a heart.</summary>
static class PlasterModel
{
    /// <summary>Adds a sticking plaster with a heart to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .06f, 0), pitch: 90);
        mesh.Paint = colour.WithGloss(.2f);
        mesh.AddExtruded(mesh.CreateRoundedRectangle(radius: .28f, left: -.75f, bottom: -.28f, right: .75f, top: .28f), thickness: .1f,
            edgeRadius: .045f);
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        mesh.AddBox(0, 0, -.05f, size: new(.46f, .44f, .08f), edgeRadius: .03f);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(new(0, 0, -.1f), Symbols.CreateHeart(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
        if (mesh.Level != DetailLevel.Far) DrawHoles();

        void DrawHoles()
        {
            mesh.Paint = colour.Mix(Palette.Cocoa, .25f);
            mesh.ForBothSides(.1f, y =>
                mesh.ForBothSides(.5f, x =>
                {
                    mesh.AddSphere(new(x - .06f, y, -.05f), radius: .022f, detail: 2);
                    mesh.AddSphere(new(x + .06f, y, -.05f), radius: .022f, detail: 2);
                }));
        }
    }
}
