namespace Toybox.Toys.Scenery;

/// <summary>3D model of the golden weathercock on a barn roof.</summary>
static class Weathercock
{
    public static void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        mesh.AddPole(radius: .07f, bottom: 0, top: .75f, segments: 8);
        mesh.Paint = Palette.Honey;
        using var _ = mesh.PushTransform(0, .7f, 0);
        mesh.AddMetaballs([new(-.05f, .34f, 0, .4f), new(.28f, .62f, 0, .24f), new(.34f, .98f, 0, .24f), new(-.48f, .56f, 0, .2f)],
            blendDistance: .25f, detail: 8);
        DrawTail(mesh);
        DrawBeak(mesh);
        DrawComb(mesh);
    }

    static void DrawTail(MeshBuilder mesh)
    {
        foreach (var (x, y) in new[] { (-.62f, .78f), (-.74f, .58f), (-.5f, .92f) })
            mesh.AddSphere(new(x, y, 0), radii: new(.22f, .2f, .08f), detail: 4);
    }

    static void DrawBeak(MeshBuilder mesh) => mesh.AddSphere(new(.62f, .94f, 0), radii: new(.14f, .07f, .08f), detail: 3);

    static void DrawComb(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        foreach (var (x, y) in new[] { (.2f, 1.2f), (.34f, 1.27f), (.47f, 1.18f) }) mesh.AddSphere(new(x, y, 0), radius: .1f, detail: 3);
    }
}
