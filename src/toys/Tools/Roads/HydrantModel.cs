namespace Toybox.Toys.Tools;

/// <summary>3D model of a fire hydrant.</summary>
static class HydrantModel
{
    /// <summary>Adds a fire hydrant to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 26, edgeRadius: .05f,
            new(0, 0), new(.5f, 0), new(.5f, .14f), new(.34f, .18f), new(.34f, .95f),
            new(.44f, 1), new(.44f, 1.12f), new(.3f, 1.38f), new(0, 1.45f));
        mesh.Paint = Palette.Honey;
        mesh.AddCylinder(new(0, 1.4f, 0), radius: .1f, height: .14f, edgeRadius: .03f, segments: 12);
        mesh.ForBothSides(1, DrawSideOutlet);
        using (mesh.PushTransform(0, .66f, -.32f)) mesh.AddUprightDisc(radius: .2f, thickness: .14f, edgeRadius: .04f, segments: 18);

        void DrawSideOutlet(float side)
        {
            using (mesh.PushTransform(new Vector3(side * .3f, .72f, 0), roll: side * -90))
                mesh.AddRevolved(segments: 18, edgeRadius: .03f,
                    new(0, 0), new(.16f, 0), new(.16f, .1f), new(.22f, .12f), new(.22f, .24f), new(0, .24f));
        }
    }
}
