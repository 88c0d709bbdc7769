namespace Toybox.Toys.Tools;

/// <summary>3D model of a stethoscope.</summary>
static class StethoscopeModel
{
    /// <summary>Adds a stethoscope to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        DrawTubes();
        DrawEarpieces();
        using (mesh.PushTransform(new Vector3(.62f, .2f, -.22f), pitch: -35)) DrawChestPiece();

        void DrawTubes()
        {
            mesh.Paint = colour;
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddTube(radius: .05f, segments: 8,
                    new(side * .32f, 1.5f, 0), new(side * .42f, 1.1f, 0), new(side * .2f, .8f, 0), new(0, .62f, 0));
            mesh.AddTube(radius: .06f, segments: 8, new(0, .66f, 0), new(0, .35f, 0), new(.22f, .14f, -.1f), new(.52f, .16f, -.2f));
        }

        void DrawEarpieces()
        {
            mesh.Paint = Materials.Steel;
            mesh.ForBothSides(.32f,
                x => mesh.AddTube(radius: .035f, segments: 7, new(x, 1.46f, 0), new(x * .85f, 1.75f, 0), new(x * .4f, 1.86f, 0)));
            mesh.Paint = Palette.Night;
            mesh.ForBothSides(.1f, x => mesh.AddSphere(new(x, 1.87f, 0), radius: .075f, detail: 4));
        }

        void DrawChestPiece()
        {
            mesh.Paint = Materials.Steel;
            mesh.AddRevolved(segments: 24, edgeRadius: .03f, new(0, -.05f), new(.2f, -.05f), new(.25f, .03f), new(.22f, .1f), new(0, .1f));
            mesh.Paint = Palette.Poppy;
            using (mesh.PushTransform(new Vector3(0, .11f, 0), pitch: 90))
                mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .12f), thickness: .03f, edgeRadius: .01f);
        }
    }
}
