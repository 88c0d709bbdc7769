namespace Toybox.Toys.Tools;

/// <summary>3D model of a hard hat.</summary>
static class HardHatModel
{
    /// <summary>Adds a hard hat to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        DrawBrim();
        DrawShell();
        mesh.AddTube(radius: .06f, segments: 8, new(0, .2f, -.52f), new(0, .5f, -.36f), new(0, .6f, 0), new(0, .5f, .36f),
            new(0, .2f, .52f));

        void DrawBrim()
        {
            using (mesh.PushTransform(0, 0, -.07f))
            using (mesh.PushScale(z: 1.16f))
                mesh.AddRevolved(segments: 30, edgeRadius: .03f, new(.3f, .05f), new(.62f, 0), new(.62f, .06f), new(.45f, .1f));
        }

        void DrawShell()
        {
            var dome = Angle.DirectionsBetween(0, 90, mesh.GetStepCount(8, min: 4))
                .Select(direction => new Vector2(.52f * MathF.Max(direction.X, 0), .08f + .5f * direction.Y));
            mesh.AddRevolved(segments: 30, Outline.SmoothOpen([new(.5f, .08f), .. dome]));
        }
    }
}
