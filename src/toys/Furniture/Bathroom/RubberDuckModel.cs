namespace Toybox.Toys.Furniture;

/// <summary>3D model of a rubber duck.</summary>
static class RubberDuckModel
{
    /// <summary>Adds a rubber duck to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector4[] body = [new(0, .3f, .05f, .36f), new(0, .3f, -.15f, .33f)];
        Vector4[] tail = [new(0, .42f, .4f, .16f), new(0, .52f, .5f, .08f)];
        mesh.SetPaint(colour).AddMetaballs([.. body, .. tail], blendDistance: .16f, detail: 10, floor: .02f);
        mesh.AddSphere(new(0, .78f, -.22f), radius: .27f, detail: 7);
        mesh.ForBothSides(.31f, DrawWing);
        DrawFace(mesh);

        void DrawWing(float x)
        {
            using (mesh.PushTransform(new Vector3(x, .38f, .08f), yaw: x * 30, pitch: -14))
                mesh.AddSphere(default, radii: new(.09f, .15f, .24f), detail: 5);
        }
    }

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .73f, -.49f), radii: new(.13f, .055f, .13f), detail: 4);
        mesh.SetPaint(Palette.Night);
        mesh.ForBothSides(.12f, x => mesh.AddSphere(new(x, .85f, -.44f), radii: new(.045f, .055f, .03f), detail: 3));
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(.12f, x => mesh.AddSphere(new(x - .015f, .87f, -.468f), radius: .015f, detail: 2));
    }
}
