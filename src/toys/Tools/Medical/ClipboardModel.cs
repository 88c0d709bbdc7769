namespace Toybox.Toys.Tools;

/// <summary>3D model of a clipboard with a checklist.</summary>
static class ClipboardModel
{
    /// <summary>Draws an upright clipboard that faces the camera.</summary>
    public static void Draw(MeshBuilder mesh, Colour board)
    {
        var outline = mesh.CreateRoundedRectangle(.1f, left: -.5f, bottom: 0, right: .5f, top: 1.4f);
        mesh.SetPaint(board.WithGloss(.4f)).AddExtruded(outline, thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(0, .64f, -.045f, size: new(.84f, 1.14f, .05f), edgeRadius: .015f, steps: 1);
        mesh.SetPaint(Materials.Steel).AddBox(0, 1.3f, -.08f, size: new(.42f, .16f, .1f), edgeRadius: .04f);
        if (mesh.Level == DetailLevel.Far) return;
        DrawLine(mesh, y: 1, Palette.Leaf);
        DrawLine(mesh, y: .75f, Palette.Leaf);
        DrawLine(mesh, y: .5f, Palette.Honey);
        DrawLine(mesh, y: .25f, Palette.Sky);
    }

    static void DrawLine(MeshBuilder mesh, float y, Colour dotColour)
    {
        mesh.SetPaint(dotColour).AddSphere(new(-.27f, y, -.08f), radii: new(.065f, .065f, .025f), detail: 3);
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .4f))
            .AddBox(.08f, y, -.075f, size: new(.42f, .05f, .02f), edgeRadius: .008f, steps: 1);
    }
}
