namespace Toybox.Toys.People;

/// <summary>Shell that encloses the whole head except for the face: a helmet, or the hood of a costume.</summary>
/// <param name="Surface">Outer surface, relative to the centre of the head.</param>
/// <param name="EdgeRadius">Radius of the rounded edge around the face.</param>
sealed record HeadShell(Shape Surface, float EdgeRadius, float Gloss)
{
    public static readonly HeadShell Helmet = new(Sdf.Ellipsoid(1.14f, 1.0f, 1.06f).At(0, .06f, -.04f), EdgeRadius: .05f, Gloss: .6f);
    public static readonly HeadShell Hood = new(Sdf.Ellipsoid(1.12f, .98f, 1.02f).At(0, .07f, -.06f), EdgeRadius: .06f, Gloss: .2f);

    /// <summary>Paint of the shell, which is tinted with the colour of the hat.</summary>
    public Paint Paint => Paint.Tinted.WithGloss(Gloss);

    /// <summary>Builds the 3D model of the shell, with an opening for the face.</summary>
    public Model Build(FaceOpening opening) =>
        ShapeMesher.Build(Surface.SubtractedBy(EdgeRadius, opening.Shape).At(0, HeadBuilder.CentreHeight, 0), Paint);

    /// <summary>Adds a rim around the face opening to the mesh, relative to the centre of the head.</summary>
    public void DrawRim(MeshBuilder mesh, FaceOpening opening, float thickness)
    {
        // Scale of the rim's centre line relative to the opening. The line is slightly inside the edge of the opening.
        const float RimScale = .98f;
        var outline = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(24, min: 12)).Select(direction => new Vector3(
            direction.X * opening.HalfWidth * RimScale, direction.Y * opening.HalfHeight * RimScale + opening.Height, 0));
        mesh.AddTube(thickness, segments: 8, [.. outline.Select(point => Surface.FindSurfacePoint(point, Vector3.UnitZ))]);
    }

    /// <summary>Adds the edge of a raised visor to the mesh, running over the forehead from ear to ear.</summary>
    /// <param name="elevation">Angle above the horizontal, in degrees.</param>
    public void DrawRaisedVisor(MeshBuilder mesh, float thickness, float elevation)
    {
        var visor = Angle.DirectionsBetween(-84, 84, mesh.GetStepCount(14, min: 7))
            .Select(direction => HatParts.FindPointOn(Surface, direction, elevation));
        mesh.AddTube(thickness, segments: 8, [.. visor]);
    }
}
