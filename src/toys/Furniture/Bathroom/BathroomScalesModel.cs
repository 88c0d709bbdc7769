namespace Toybox.Toys.Furniture;

/// <summary>3D model of bathroom scales.</summary>
static class BathroomScalesModel
{
    /// <summary>Adds bathroom scales with a round display to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.5f, .26f, 1.4f), edgeRadius: .12f, steps: 3);
        var footMat = mesh.CreateOval(halfWidth: .2f, halfHeight: .38f, steps: 18, min: 10);
        mesh.SetPaint(Palette.Night.Mix(colour, .3f).WithGloss(.1f));
        mesh.ForBothSides(.4f, x => mesh.AddFlatPlate(new(x, .27f, -.12f), footMat, thickness: .04f, edgeRadius: .015f));
        using (mesh.PushTransform(new Vector3(0, .26f, .44f), pitch: 90)) DrawDisplay(mesh);

        static void DrawDisplay(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk)
                .AddExtruded(Outline.Circle(default, radius: .22f, mesh.GetStepCount(22, min: 10)), thickness: .08f, edgeRadius: .03f);
            mesh.SetPaint(Palette.Poppy).AddBox(.03f, .06f, -.05f, size: new(.04f, .2f, .03f), edgeRadius: .012f, steps: 1);
        }
    }
}
