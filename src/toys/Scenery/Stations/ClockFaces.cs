namespace Toybox.Toys.Scenery;

/// <summary>3D models of clocks for towers and stations.</summary>
public static class ClockFaces
{
    /// <summary>Adds a clock to the mesh, showing ten past ten.</summary>
    public static void AddClock(this MeshBuilder mesh, Colour rim)
    {
        mesh.AddClockFace(rim);
        mesh.Paint = Palette.Night;
        mesh.AddTube(radius: .055f, segments: 6, new(0, 0, -.22f), new(-.28f, .2f, -.22f));
        mesh.AddTube(radius: .045f, segments: 6, new(0, 0, -.22f), new(.42f, .32f, -.22f));
        mesh.AddSphere(new(0, 0, -.22f), radius: .08f, detail: 3);
    }

    /// <summary>Adds a clock face without hands to the mesh, for clocks whose hands move.</summary>
    public static void AddClockFace(this MeshBuilder mesh, Colour rim)
    {
        mesh.Paint = rim;
        mesh.AddExtruded(Outline.Circle(default, radius: .92f, mesh.GetStepCount(32, min: 12)), thickness: .3f, edgeRadius: .1f);
        mesh.Paint = Palette.Milk.WithGlow(.9f);
        mesh.AddExtruded(Outline.Circle(default, radius: .76f, mesh.GetStepCount(28, min: 12)), thickness: .38f, edgeRadius: .04f);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Night;
        foreach (var direction in Angle.Directions(12))
            mesh.AddSphere(new(direction.X * .62f, direction.Y * .62f, -.19f), radius: .045f, detail: 2);
    }
}
