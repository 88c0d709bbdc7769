namespace Toybox.Toys.Scenery;

/// <summary>Signs that need no reading: stars, hearts, drops, numbers on a disc.</summary>
public static class Symbols
{
    public static Outline Star(MeshBuilder builder, float radius, int points = 5) =>
        builder.Closed(radius * .14f,
            [.. Angle.Directions(2 * points, from: 90).Select((way, i) => way * (i % 2 == 0 ? radius : radius * .52f))]);

    public static Outline Heart(MeshBuilder builder, float radius)
    {
        var lobe = Angle.Fan(-42, 157, builder.Steps(12, 6)).Select(way => (way * .52f + new Vector2(.48f, .3f)) * radius).ToArray();
        return builder.Closed(radius * .3f, [new(0, -.95f * radius), .. lobe, .. lobe.Reverse().Skip(1).Select(p => p with { X = -p.X })]);
    }

    /// <summary>Points up.</summary>
    public static Outline Drop(MeshBuilder builder, float radius) =>
        builder.Closed(.03f, [.. Angle.Fan(-215, 35, builder.Steps(14, 8)).Select(way => way * radius), new(0, radius * 1.9f)]);

    public static Outline Plus(MeshBuilder builder, float half, float thick)
    {
        float t = thick / 2;
        return builder.Closed(.06f, new(-t, -half), new(t, -half), new(t, -t), new(half, -t), new(half, t), new(t, t), new(t, half),
            new(-t, half), new(-t, t), new(-half, t), new(-half, -t), new(-t, -t));
    }

    public static Outline Box(MeshBuilder builder, float wide, float high, float round = .1f, float low = 0) =>
        builder.Closed(round, new(-wide / 2, low), new(wide / 2, low), new(wide / 2, low + high), new(-wide / 2, low + high));

    /// <summary>A smile toward the viewer, so wide to each side of its middle.</summary>
    public static void Smile(this MeshBuilder builder, Vector3 middle, float half, float thick) =>
        builder.Tube(thick, 6,
            [.. Angle.Fan(205, 335, 6).Select(way => middle + new Vector3(way.X * half * 1.1f, (way.Y + .45f) * half * 1.1f, 0))]);

    /// <summary>A round plate that looks at the viewer, with a sign on it.</summary>
    public static void Disc(this MeshBuilder builder, float radius, Colour colour, Colour sign, Func<MeshBuilder, float, Outline> shape)
    {
        builder.Paint = colour;
        builder.Extrude(Outline.Circle(default, radius, builder.Steps(24, 12)), .1f, .04f);
        builder.Paint = sign;
        if (builder.Level != DetailLevel.Far) using (builder.At(0, 0, -.06f)) builder.Extrude(shape(builder, radius * .62f), .08f, .03f);
    }
}
