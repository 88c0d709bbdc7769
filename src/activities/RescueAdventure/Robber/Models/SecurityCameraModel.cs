namespace Mobbi.RescueAdventure;

/// <summary>3D model of a security camera on an arm. It points forward and slightly down.</summary>
static class SecurityCameraModel
{
    public static readonly Model Model = Model.Create(static mesh =>
    {
        DrawArm(mesh);
        using var _ = mesh.PushTransform(new Vector3(0, .3f, -.9f), pitch: 16);
        DrawHousing(mesh);
        DrawLens(mesh);
        DrawLight(mesh);
    });

    static void DrawArm(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xB9C4EC).WithGloss(.4f));
        mesh.AddBox(0, .35f, .1f, new(.7f, 1, .25f), edgeRadius: .1f);
        mesh.AddTube(radius: .13f, segments: 10, new(0, .35f, 0), new(0, .35f, -.7f));
    }

    static void DrawHousing(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddBox(0, 0, -.15f, new(.95f, .85f, 1.7f), edgeRadius: .24f);
        mesh.SetPaint(Palette.Ocean).AddBox(0, .5f, -.2f, new(1.15f, .14f, 1.9f), edgeRadius: .06f);
    }

    static void DrawLens(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(1));
        using (mesh.PushTransform(new Vector3(0, -.02f, -1), pitch: -90))
            mesh.AddRevolved(segments: 24, edgeRadius: .05f, new(0, 0), new(.36f, 0), new(.36f, .2f), new(.24f, .24f), new(0, .26f));
        mesh.SetPaint(Palette.Milk).AddSphere(new(.1f, .1f, -1.24f), new Vector3(.08f, .08f, .03f), detail: 4);
    }

    static void DrawLight(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0xFF5040).Unlit()).AddSphere(new(.32f, .28f, -1), radius: .08f, detail: 4);
}
