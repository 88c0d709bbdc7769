namespace Toybox.Toys.Tools;

/// <summary>Model of a saw with its teeth towards the ground.</summary>
static class SawModel
{
    /// <summary>Draws a saw with its teeth towards the ground.</summary>
    public static void Draw(MeshBuilder mesh, Colour handle)
    {
        DrawBlade();
        DrawSawHandle();

        void DrawBlade()
        {
            const int ToothCount = 9;
            const float ToothSpacing = .155f;
            var outline = new List<Vector2> { new(-.55f, .62f), new(-.55f, .12f) };
            for (int i = 0; i < ToothCount; i++)
            {
                outline.Add(new(-.5f + i * ToothSpacing, .12f));
                outline.Add(new(-.42f + i * ToothSpacing, .02f));
            }
            outline.Add(new(.92f, .13f));
            outline.Add(new(.92f, .4f));
            mesh.Paint = Materials.Steel;
            mesh.AddExtruded(Outline.RoundedClosed(.012f, mesh.GetStepCount(1, min: 0), [.. outline]), thickness: .06f, edgeRadius: .02f);
        }

        void DrawSawHandle()
        {
            var outline = mesh.RoundedOutline(.14f,
                new(-1.02f, .02f), new(-.5f, .08f), new(-.42f, .62f), new(-.62f, .74f), new(-1.1f, .66f));
            var hole = mesh.RoundedOutline(.09f, new(-.88f, .2f), new(-.64f, .22f), new(-.62f, .52f), new(-.9f, .5f));
            mesh.Paint = handle;
            mesh.AddExtruded(outline, thickness: .18f, edgeRadius: .07f, hole);
        }
    }
}
