namespace Toybox.Toys.Furniture;

/// <summary>Model of a chopping board.</summary>
static class ChoppingBoardModel
{
    /// <summary>Adds a chopping board to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, .07f, 0), pitch: 90))
        {
            var boardWithGrip = mesh.RoundedOutline(radius: .2f, new(-.95f, -.6f), new(.85f, -.6f), new(.85f, -.2f), new(1.25f, -.16f),
                new(1.25f, .16f), new(.85f, .2f), new(.85f, .6f), new(-.95f, .6f));
            mesh.SetPaint(Materials.Beech.WithGloss(.35f)).AddExtruded(boardWithGrip, thickness: .14f, edgeRadius: .05f,
                Outline.Circle(new(1.06f, 0), radius: .08f, mesh.GetStepCount(12, min: 6)));
        }
        mesh.SetPaint(Materials.Beech.Mix(Palette.Cocoa, .2f).WithGloss(.3f));
        if (mesh.Level != DetailLevel.Far)
            foreach (float z in stackalloc[] { -.3f, 0, .3f })
                mesh.AddBox(-.05f, .142f, z, size: new(1.5f, .01f, .03f), edgeRadius: .004f, steps: 1);
    }
}
