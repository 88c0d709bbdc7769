namespace Mobbi.CreativeBuilding.Models;

/// <summary>Coloured piece of a <see cref="CutoutModel"/>, with a flat front and rounded edges.</summary>
/// <param name="Shape">Shape of the flat front without its rounded edge, in drawing units.</param>
/// <param name="FrontZ">Z coordinate of the front, in world units.</param>
/// <param name="BackZ">Z coordinate of the back, in world units.</param>
/// <param name="Rounding">Radius of the rounded edge, in world units.</param>
sealed record CutoutPiece(PieceKind Kind, FlatShape Shape, Colour Colour, float FrontZ, float BackZ, float Rounding)
{
    /// <summary>
    /// Shape of the back part or front part to which the piece belongs, such as an ear or a wheel. Null for pieces of the body and prints
    /// on it, the only ones that are cut where two bricks meet.
    /// </summary>
    public FlatShape? Attachment { get; init; }

    /// <summary>Whether the piece is unlit, and so keeps its full brightness in any lighting.</summary>
    public bool IsUnlit { get; init; }

    /// <summary>Whether the piece belongs to a back part, such as an ear, which lies behind the front of the body.</summary>
    public bool IsOnBackPart => Attachment is not null && FrontZ > BrickParts.FrontZ;

    /// <summary>Clips the piece to an area of the drawing, and returns the resulting parts. Discards tiny fragments.</summary>
    public IEnumerable<CutoutPiece> CutTo(UiArea area)
    {
        const float MinBodyHeight = .8f, MinPrintHeight = .2f;
        bool isOutside = Shape.Max.X <= area.Min.X || Shape.Max.Y <= area.Min.Y || Shape.Min.X >= area.Max.X || Shape.Min.Y >= area.Max.Y;
        if (isOutside) return [];
        bool isInside = Vector2.Max(Shape.Min, area.Min) == Shape.Min && Vector2.Min(Shape.Max, area.Max) == Shape.Max;
        if (isInside) return [this];

        float minHeight = Kind == PieceKind.Body ? MinBodyHeight : MinPrintHeight;
        var clipped = Shape & FlatShapes.Box(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y);
        return clipped.GetIslands().Where(island => island.Max.Y - island.Min.Y > minHeight).Select(island => this with { Shape = island });
    }

    /// <summary>Adds the piece's triangles to a mesh.</summary>
    /// <param name="origin">Point of the drawing that becomes the mesh origin, in drawing units.</param>
    public void Draw(MeshBuilder mesh, Vector2 origin)
    {
        mesh.SetPaint(IsUnlit ? Colour.Unlit() : Colour);
        if (Kind == PieceKind.Ball)
        {
            Vector3 centre = new((Shape.Centre - origin) * CutoutModel.UnitSize, BackZ);
            Vector3 radii = new((Shape.Max - Shape.Centre) * CutoutModel.UnitSize, BackZ - FrontZ);
            mesh.AddSphere(centre, radii, radii.X > .3f ? 7 : 4);
            return;
        }
        Vector2[][] rings = [.. Shape.Rings.Select(ring => ring.Select(corner => (corner - origin) * CutoutModel.UnitSize).ToArray())];
        int frontSteps = Kind == PieceKind.Body ? mesh.GetStepCount(2) : 1;
        new RoundedPlate(rings, FrontZ, BackZ, Rounding, frontSteps).Draw(mesh);
    }
}
