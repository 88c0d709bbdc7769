namespace Toybox.Toys.Food;

/// <summary>3D model of a vacuum flask.</summary>
static class FlaskModel
{
    /// <summary>Adds a vacuum flask to the mesh. Its lid doubles as a cup.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] body = [new(0, 0), new(.25f, 0), new(.25f, .8f), new(.2f, .88f), new(0, .88f)];
        Vector3[] handle = [new(.19f, 1.06f, 0), new(.32f, 1.04f, 0), new(.32f, .93f, 0), new(.2f, .9f, 0)];
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .06f, body);
        mesh.SetPaint(Materials.StainlessSteel).AddBand(new(0, .12f, 0), innerRadius: .24f, outerRadius: .265f, height: .07f,
            edgeRadius: .02f, segments: 24);
        mesh.SetPaint(Palette.Milk)
            .AddTaperedCylinder(new(0, .84f, 0), bottomRadius: .21f, topRadius: .19f, height: .3f, edgeRadius: .04f, segments: 22);
        mesh.AddTube(radius: .035f, segments: 7, handle);
    }
}
