namespace Toybox.Toys.Playthings;

/// <summary>3D model of a fishing rod with a small fish on its line.</summary>
static class FishingRodModel
{
    static readonly Vector3 tip = new(-.6f, 2.6f, 0);

    /// <summary>Draws a bent fishing rod that stands on its grip.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTaperedTube(startRadius: .07f, endRadius: .025f, segments: 10,
            new(.6f, .08f, 0), new(.2f, 1.2f, 0), new(-.2f, 2.1f, 0), tip);
        DrawGripAndReel(mesh);
        DrawLineAndFloat(mesh);
        mesh.DrawAt(new(-.62f, .62f, 0), DrawFish);
    }

    static void DrawGripAndReel(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddTube(radius: .085f, segments: 9, new(.62f, .09f, 0), new(.48f, .5f, 0));
        using (mesh.PushTransform(.42f, .62f, -.12f))
            mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .13f, thickness: .14f, edgeRadius: .04f, segments: 18);
    }

    static void DrawLineAndFloat(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .012f, segments: 4, tip, new(-.64f, 1.6f, 0), new(-.62f, .85f, 0));
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.63f, 1.3f, 0), radius: .09f, detail: 4);
    }

    static void DrawFish(MeshBuilder mesh)
    {
        var tail = mesh.RoundedOutline(radius: .04f, new(-.14f, -.12f), new(0, .08f), new(.14f, -.12f), new(0, -.05f));
        mesh.SetPaint(Palette.Sky).AddSphere(default, radii: new(.13f, .22f, .09f), detail: 5);
        mesh.AddExtruded(new(0, -.24f, 0), tail, thickness: .06f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.04f, .08f, -.08f), radius: .022f, detail: 2);
    }
}
