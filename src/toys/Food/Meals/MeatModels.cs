namespace Toybox.Toys.Food;

/// <summary>3D models of a chicken leg and a sausage.</summary>
static class MeatModels
{
    /// <summary>Adds a chicken leg to the mesh.</summary>
    public static void DrawChickenLeg(MeshBuilder mesh)
    {
        var meat = mesh.CreateSmoothProfile(
            new(0, 0), new(.2f, .03f), new(.3f, .2f), new(.5f, .55f), new(.7f, .95f), new(.72f, 1.3f), new(.55f, 1.65f),
            new(.28f, 1.82f), new(0, 1.86f));
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .4f).WithGloss(.5f));
        using (mesh.PushTransform(new Vector3(.62f, .74f, 0), roll: 90)) mesh.AddRevolved(segments: 28, meat);
        DrawEndOfBone(mesh.SetPaint(Palette.Milk));

        static void DrawEndOfBone(MeshBuilder mesh)
        {
            mesh.AddTube(radius: .13f, segments: 10, new(.6f, .66f, 0), new(1.35f, .62f, 0));
            mesh.ForBothSides(.13f, z => mesh.AddSphere(new(1.42f, .62f, z), radius: .19f, detail: 4));
        }
    }

    /// <summary>Adds a sausage with three grill marks to the mesh.</summary>
    public static void DrawSausage(MeshBuilder mesh)
    {
        Vector3[] sausage = [new(-1, .55f, 0), new(-.4f, .4f, 0), new(.4f, .4f, 0), new(1, .55f, 0)];
        mesh.SetPaint(Palette.Poppy.Mix(Palette.Cocoa, .42f).WithGloss(.6f)).AddTube(radius: .38f, segments: 18, sausage);
        mesh.ForBothSides(1.36f, DrawEnd);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Night, .2f).WithGloss(.4f));
        DrawGrillMark(x: -.48f, y: .81f);
        DrawGrillMark(x: 0, y: .76f);
        DrawGrillMark(x: .48f, y: .81f);

        void DrawEnd(float x) => mesh.AddSphere(new(x, .66f, 0), radii: new(.12f, .07f, .09f), detail: 3);

        void DrawGrillMark(float x, float y)
        {
            using (mesh.PushTransform(new Vector3(x, y, -.08f), yaw: 35)) mesh.AddBox(new(.07f, .05f, .5f), edgeRadius: .02f, steps: 1);
        }
    }
}
