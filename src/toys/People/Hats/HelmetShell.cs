namespace Toybox.Toys.People;

/// <summary>Creates the shell of a helmet that encloses the whole head, and the parts on its surface.</summary>
static class HelmetShell
{
    /// <summary>Outer surface of a helmet, relative to the centre of the head.</summary>
    static readonly Shape shell = Sdf.Ellipsoid(1.14f, 1.0f, 1.06f).At(0, .06f, -.04f);

    /// <summary>Creates a helmet around the whole head, with an opening for the face.</summary>
    /// <param name="draw">Draws the details of the helmet, relative to the centre of the head.</param>
    public static Hat CreateHelmet(FaceOpening opening, Action<MeshBuilder, FaceOpening> draw)
    {
        var openShell = shell.SubtractedBy(blendDistance: .05f, opening.Shape);
        var helmet = ShapeMesher.Build(openShell.At(0, HeadBuilder.CentreHeight, 0), Paint.Tinted.WithGloss(.6f));
        return new(helmet) { HidesHair = true, Details = HeadBuilder.CreateHeadModel(mesh => draw(mesh, opening)) };
    }

    /// <summary>Draws the rim around the visor of a helmet or the face opening of a hood.</summary>
    /// <param name="surface">Surface on which the rim lies, or null for the surface of a helmet.</param>
    public static void DrawFrame(MeshBuilder mesh, FaceOpening opening, float thickness, Shape? surface = null)
    {
        // The centre line of the rim lies slightly inside the edge of the opening.
        const float FrameScale = .98f;
        var outline = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(24, min: 12)).Select(direction => new Vector3(
            direction.X * opening.HalfWidth * FrameScale, direction.Y * opening.HalfHeight * FrameScale + opening.Height, 0));
        mesh.AddTube(thickness, segments: 8, [.. outline.Select(point => (surface ?? shell).FindSurfacePoint(point, Vector3.UnitZ))]);
    }

    public static void DrawRaisedVisor(MeshBuilder mesh, float thickness, float elevation)
    {
        var visor = Angle.DirectionsBetween(-84, 84, mesh.GetStepCount(14, min: 7))
            .Select(direction => HatParts.FindPointOn(shell, direction, elevation));
        mesh.AddTube(thickness, segments: 8, [.. visor]);
    }
}
