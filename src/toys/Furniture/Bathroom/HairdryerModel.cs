namespace Toybox.Toys.Furniture;

/// <summary>3D model of a hairdryer.</summary>
static class HairdryerModel
{
    /// <summary>Adds a hairdryer to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector3[] handle = [new(.1f, .12f, 0), new(.06f, .5f, 0), new(0, .85f, 0)];
        Vector3[] cable = [new(.1f, .06f, 0), new(.25f, .03f, .05f), new(.5f, .03f, -.1f), new(.75f, .03f, .1f)];
        mesh.SetPaint(colour).AddTube(segments: 12, t => .12f - .02f * t, handle);
        using (mesh.PushTransform(new Vector3(.42f, .98f, 0), roll: 90)) DrawBarrel(mesh, colour);
        mesh.SetPaint(Palette.Honey).AddBox(.03f, .56f, -.1f, size: new(.07f, .14f, .05f), edgeRadius: .02f);
        mesh.SetPaint(Palette.Night).AddTube(radius: .03f, segments: 5, cable);
    }

    /// <summary>
    /// Adds the barrel of the hairdryer to the mesh, pointing up, with the nozzle at the top and the air inlet at the bottom.
    /// </summary>
    static void DrawBarrel(MeshBuilder mesh, Colour colour)
    {
        const float NozzleStart = .78f, NozzleEnd = 1.02f;
        var casing =
            mesh.CreateSmoothProfile(new(0, 0), new(.2f, .02f), new(.3f, .14f), new(.3f, .4f), new(.2f, .68f), new(.17f, .8f));
        Vector2[] nozzle = [new(.1f, NozzleStart), new(.2f, NozzleStart), new(.22f, NozzleEnd), new(.17f, NozzleEnd), new(0, .9f)];
        mesh.SetPaint(colour).AddRevolved(segments: 26, casing);
        mesh.SetPaint(Palette.Night).AddRevolved(segments: 22, edgeRadius: .03f, nozzle);
        mesh.SetPaint(Palette.Milk).AddCylinder(new(0, -.02f, 0), radius: .17f, height: .05f, edgeRadius: .02f, segments: 20);
    }
}
