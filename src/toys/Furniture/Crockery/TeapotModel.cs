namespace Toybox.Toys.Furniture;

/// <summary>3D model of a teapot.</summary>
static class TeapotModel
{
    /// <summary>Adds a teapot to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim)
    {
        var belly = mesh.CreateSmoothProfile(
            new(0, 0), new(.36f, 0), new(.42f, .04f), new(.66f, .3f), new(.7f, .55f), new(.58f, .85f), new(.36f, 1), new(0, 1));
        Vector3[] spout = [new(-.55f, .4f, 0), new(-.85f, .5f, 0), new(-.95f, .8f, 0), new(-1.12f, .95f, 0)];
        Vector3[] handle = [new(.58f, .76f, 0), new(.98f, .8f, 0), new(1.02f, .45f, 0), new(.64f, .3f, 0)];
        Vector2[] lid = [new(0, 0), new(.38f, 0), new(.34f, .08f), new(.1f, .16f), new(0, .16f)];
        Vector3 knob = new(0, 1.2f, 0);
        mesh.SetPaint(colour).AddRevolved(segments: 30, belly);
        mesh.AddTube(segments: 9, t => .15f - .06f * t, spout);
        mesh.SetPaint(trim).AddTube(radius: .075f, segments: 8, handle);
        mesh.AddRevolved(new(0, .97f, 0), segments: 22, edgeRadius: .04f, lid);
        mesh.AddSphere(knob, radius: .11f, detail: 4);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = trim;
        foreach (var direction in Angle.Directions(6, startAngle: 30))
            mesh.AddDot(direction.AtRadius(.685f, .52f), outward: direction.AtHeight(0), radius: .1f);
    }
}
