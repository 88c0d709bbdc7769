namespace Mobbi.Cars;

/// <summary>3D model of a duck-shaped body for a small toy car.</summary>
static class DuckCar
{
    public static Model Create()
    {
        var tail = Sdf.Capsule(new(0, .8f, -1.4f), new(0, 1.35f, -1.95f), radius: .3f, endRadius: .12f);
        return AnimalCar.Create(AnimalCar.RoundBody.UnionWith(.3f, tail), Palette.Honey, seatColour: Palette.Carrot, static mesh =>
        {
            DrawBeak(mesh);
            AnimalCar.DrawEyes(mesh, new(.42f, 1.16f, 1.12f), radius: .24f);
            DrawWings(mesh);
        });
    }

    static void DrawBeak(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .62f, 1.82f), new Vector3(.5f, .12f, .42f));
        mesh.AddSphere(new(0, .48f, 1.72f), new Vector3(.4f, .1f, .36f));
    }

    static void DrawWings(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.Mix(Palette.Carrot, .25f);
        mesh.ForBothSides(1, x => mesh.AddSphere(new(x, .62f, -.25f), new Vector3(.14f, .34f, .62f)));
    }
}
