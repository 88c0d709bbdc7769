namespace Toybox.Toys.Tools;

/// <summary>3D model of a handsaw.</summary>
static class SawModel
{
    /// <summary>Draws a handsaw that lies along the x axis, with its teeth down and its handle on the left.</summary>
    public static void Draw(MeshBuilder mesh, Colour handle)
    {
        DrawBlade(mesh.SetPaint(Materials.Steel));
        DrawHandle(mesh.SetPaint(handle));
    }

    static void DrawBlade(MeshBuilder mesh)
    {
        const int ToothCount = 9;
        const float ToothSpacing = .155f;
        var teeth = Enumerable.Range(0, ToothCount).SelectMany(i =>
        {
            float offset = i * ToothSpacing;
            return new Vector2[] { new(-.5f + offset, .12f), new(-.42f + offset, .02f) };
        });
        Vector2[] corners = [new(-.55f, .62f), new(-.55f, .12f), .. teeth, new(.92f, .13f), new(.92f, .4f)];
        mesh.AddExtruded(Outline.RoundedClosed(.012f, mesh.GetStepCount(1, min: 0), corners), thickness: .06f, edgeRadius: .02f);
    }

    static void DrawHandle(MeshBuilder mesh)
    {
        var outline = mesh.RoundedOutline(radius: .14f,
            new(-1.02f, .02f), new(-.5f, .08f), new(-.42f, .62f), new(-.62f, .74f), new(-1.1f, .66f));
        var hole = mesh.RoundedOutline(radius: .09f, new(-.88f, .2f), new(-.64f, .22f), new(-.62f, .52f), new(-.9f, .5f));
        mesh.AddExtruded(outline, thickness: .18f, edgeRadius: .07f, hole);
    }
}
