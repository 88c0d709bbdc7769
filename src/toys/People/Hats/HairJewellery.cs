namespace Toybox.Toys.People;

/// <summary>3D models of tiaras and wreaths, worn on top of the hair.</summary>
public static class HairJewellery
{
    /// <summary>Thin golden tiara with a gemstone.</summary>
    public static Hat Tiara => field ??= Hat.CreateOnTop(mesh =>
    {
        mesh.Paint = Palette.Honey.WithGloss(.9f);
        AddHoop(mesh, startAngle: -50, endAngle: 50, segments: mesh.GetStepCount(14, min: 7), elevation: 40, thickness: .045f);
        AddSpikes(mesh);
        mesh.Paint = Paint.Tinted.WithGloss(1);
        var gemPosition = PointOnHair(Angle.Direction(0), elevation: 43) + new Vector3(0, .04f, .05f);
        mesh.AddSphere(gemPosition, radii: new(.10f, .12f, .06f), detail: 3);
    });

    public static Hat Wreath => field ??= Hat.CreateOnTop(mesh =>
    {
        Colour[] colours = [Palette.Blossom, Palette.Honey, Palette.Milk, Palette.Plum.Mix(Palette.Milk, .4f)];
        mesh.Paint = Palette.Leaf;
        AddHoop(mesh, startAngle: 0, endAngle: 360, segments: mesh.GetStepCount(20, min: 9), elevation: 38, thickness: .06f);
        foreach (var (i, direction) in Angle.Directions(mesh.GetStepCount(13, min: 8)).Index())
        {
            mesh.Paint = colours[i % colours.Length].WithGloss(.3f);
            mesh.AddSphere(PointOnHair(direction, elevation: 39), radius: .145f, detail: 3);
        }
    });

    static void AddSpikes(MeshBuilder mesh)
    {
        float[] spikeAngles = [-32f, -16, 0, 16, 32];
        foreach (float angle in spikeAngles)
        {
            var foot = PointOnHair(Angle.Direction(angle), elevation: 41);
            var tip = foot + new Vector3(foot.X * .16f, .36f - .0055f * MathF.Abs(angle), .04f);
            mesh.AddTaperedTube(startRadius: .06f, endRadius: .03f, segments: 6, foot, tip);
        }
    }

    /// <summary>Adds a thin hoop to the mesh, resting on the hair.</summary>
    static void AddHoop(MeshBuilder mesh, float startAngle, float endAngle, int segments, float elevation, float thickness)
    {
        var points = Angle.DirectionsBetween(startAngle, endAngle, segments).Select(direction => PointOnHair(direction, elevation));
        mesh.AddTube(thickness, segments: 6, [.. points]);
    }

    /// <summary>Returns a point on the surface of the hair, where a hat rests.</summary>
    /// <param name="direction">Horizontal direction from the centre of the head, with x to the front and y to the right.</param>
    /// <param name="elevation">Angle above the horizontal, in degrees.</param>
    static Vector3 PointOnHair(Vector2 direction, float elevation)
    {
        Vector3 position = HatParts.FindPointOn(HeadBuilder.Skull, direction, elevation);
        return position + HeadBuilder.Skull.NormalAt(position) * .17f;
    }
}
