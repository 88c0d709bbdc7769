namespace Toybox.Toys.Furniture;

/// <summary>3D model of a chopping board.</summary>
static class ChoppingBoardModel
{
    /// <summary>Adds a chopping board to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, .07f, 0), pitch: 90))
        {
            const float Left = -.95f, Right = .85f, HalfDepth = .6f, GripEnd = 1.25f;
            Vector2[] grip = [new(Right, -.2f), new(GripEnd, -.16f), new(GripEnd, .16f), new(Right, .2f)];
            var board = mesh.RoundedOutline(radius: .2f,
                [new(Left, -HalfDepth), new(Right, -HalfDepth), .. grip, new(Right, HalfDepth), new(Left, HalfDepth)]);
            var hole = Outline.Circle(new(1.06f, 0), radius: .08f, mesh.GetStepCount(12, min: 6));
            mesh.SetPaint(Materials.Beech.WithGloss(.35f)).AddExtruded(board, thickness: .14f, edgeRadius: .05f, hole);
        }
        mesh.SetPaint(Materials.Beech.Mix(Palette.Cocoa, .2f).WithGloss(.3f));
        if (mesh.Level != DetailLevel.Far)
            foreach (float z in stackalloc[] { -.3f, 0, .3f })
                mesh.AddBox(-.05f, .142f, z, size: new(1.5f, .01f, .03f), edgeRadius: .004f, steps: 1);
    }
}
