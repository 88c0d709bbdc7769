namespace Toybox.Toys.Scenery;

/// <summary>Symbols and faces that children understand without reading, such as stars, hearts and smiles.</summary>
public static class Symbols
{
    public static Outline CreateStar(MeshBuilder mesh, float radius, int points = 5) =>
        mesh.RoundedOutline(radius * .14f,
            [.. Angle.Directions(2 * points, startAngle: 90).Select((direction, i) => direction * (i % 2 == 0 ? radius : radius * .52f))]);

    public static Outline CreateHeart(MeshBuilder mesh, float radius)
    {
        Vector2 tip = new(0, -.95f * radius);
        Vector2[] rightLobe = [.. Angle.DirectionsBetween(-42, 157, mesh.GetStepCount(12, min: 6))
            .Select(direction => (direction * .52f + new Vector2(.48f, .3f)) * radius)];
        var leftLobe = rightLobe.Reverse().Skip(1).Select(point => point with { X = -point.X });
        return mesh.RoundedOutline(radius * .3f, [tip, .. rightLobe, .. leftLobe]);
    }

    /// <summary>Creates the outline of a drop with its tip at the top.</summary>
    public static Outline CreateDrop(MeshBuilder mesh, float radius)
    {
        var roundPart = Angle.DirectionsBetween(-215, 35, mesh.GetStepCount(14, min: 8)).Select(direction => direction * radius);
        Vector2 tip = new(0, radius * 1.9f);
        return mesh.RoundedOutline(radius: .03f, [.. roundPart, tip]);
    }

    public static Outline CreatePlus(MeshBuilder mesh, float halfWidth, float thickness)
    {
        float inner = thickness / 2;
        return mesh.RoundedOutline(radius: .06f, new(-inner, -halfWidth), new(inner, -halfWidth), new(inner, -inner),
            new(halfWidth, -inner), new(halfWidth, inner), new(inner, inner), new(inner, halfWidth), new(-inner, halfWidth),
            new(-inner, inner), new(-halfWidth, inner), new(-halfWidth, -inner), new(-inner, -inner));
    }

    public static Outline CreateRectangle(MeshBuilder mesh, float width, float height, float cornerRadius = .1f, float bottom = 0) =>
        mesh.CreateRoundedRectangle(radius: cornerRadius, left: -width / 2, bottom, right: width / 2, top: bottom + height);

    /// <summary>Adds two black eyes to the face of a toy. They face the viewer.</summary>
    /// <param name="rightEye">Centre of the eye with the positive x coordinate. The other eye is its mirror image.</param>
    public static void AddEyes(this MeshBuilder mesh, Vector3 rightEye, Vector3 radii)
    {
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(rightEye.X, x => mesh.AddSphere(rightEye with { X = x }, radii, detail: 3));
    }

    /// <summary>Adds a smile to the mesh. It faces the camera.</summary>
    /// <param name="halfWidth">Half the width of the smile.</param>
    public static void AddSmile(this MeshBuilder mesh, Vector3 centre, float halfWidth, float thickness) =>
        mesh.AddTube(thickness, segments: 6, [.. Angle.DirectionsBetween(205, 335, steps: 6)
            .Select(direction => centre + new Vector3(direction.X * halfWidth * 1.1f, (direction.Y + .45f) * halfWidth * 1.1f, 0))]);

    /// <summary>Adds a round plate with a symbol on it to the mesh. It faces the camera.</summary>
    /// <param name="createSymbol">Returns the outline of the symbol. The second argument is its radius.</param>
    public static void AddSymbolPlate(this MeshBuilder mesh, float radius, Colour plateColour, Colour symbolColour,
        Func<MeshBuilder, float, Outline> createSymbol)
    {
        mesh.Paint = plateColour;
        mesh.AddExtruded(Outline.Circle(default, radius, mesh.GetStepCount(24, min: 12)), thickness: .1f, edgeRadius: .04f);
        mesh.Paint = symbolColour;
        if (mesh.Level == DetailLevel.Far) return;
        using var _ = mesh.PushTransform(0, 0, -.06f);
        mesh.AddExtruded(createSymbol(mesh, radius * .62f), thickness: .08f, edgeRadius: .03f);
    }
}
