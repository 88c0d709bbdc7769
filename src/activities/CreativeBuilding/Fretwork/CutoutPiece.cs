namespace Mobbi.CreativeBuilding.Models;

/// <summary>Coloured piece of a <see cref="CutoutModel"/>, with a flat front and rounded edges.</summary>
/// <param name="Shape">Shape of the flat front, without the rounded edge around it, in drawing units.</param>
/// <param name="FrontZ">Z coordinate of the front, in world units.</param>
/// <param name="BackZ">Z coordinate of the back, in world units.</param>
/// <param name="Rounding">Radius of the rounded edge, in world units.</param>
sealed record CutoutPiece(PieceKind Kind, FlatShape Shape, Colour Colour, float FrontZ, float BackZ, float Rounding)
{
    /// <summary>
    /// Shape of the limb or patch to which the piece belongs, such as an ear or a wheel. Null for pieces of the body. Only pieces of the
    /// body are cut where two bricks meet.
    /// </summary>
    public FlatShape? Attachment { get; init; }

    /// <summary>Whether the piece is unlit, so that it has its full brightness in any lighting.</summary>
    public bool IsUnlit { get; init; }

    /// <summary>Whether the piece belongs to a limb. Limbs are behind the front of the body, and patches are in front of it.</summary>
    public bool IsOnLimb => Attachment is not null && FrontZ > BrickParts.FrontZ;

    /// <summary>Returns the parts of the piece inside an area of the drawing. Tiny fragments are discarded.</summary>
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
    /// <param name="origin">Point of the drawing that becomes the origin of the mesh, in drawing units.</param>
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
        var triangles = Triangulator.Triangulate(rings);
        AddFace(FrontZ, new(0, 0, -1));
        AddFace(BackZ, new(0, 0, 1));
        foreach (var ring in rings) DrawEdge(mesh, ring);

        void AddFace(float z, Vector3 normal)
        {
            uint[] vertices = [.. rings.SelectMany(static ring => ring).Select(corner => mesh.AddVertex(new(corner, z), normal))];
            for (int i = 0; i < triangles.Count; i += 3)
                mesh.AddTriangle(vertices[triangles[i]], vertices[triangles[i + 1]], vertices[triangles[i + 2]]);
        }
    }

    /// <summary>
    /// Returns each corner of a polygon with its outward normal. A sharp corner is returned several times, with different normals, so that
    /// the edge is rounded there.
    /// </summary>
    static IEnumerable<(Vector2 Position, Vector2 Normal)> GetOutwardNormals(Vector2[] ring)
    {
        for (int i = 0; i < ring.Length; i++)
        {
            var corner = ring[i];
            Vector2 previousSide = corner - ring[(i + ring.Length - 1) % ring.Length];
            Vector2 nextSide = ring[(i + 1) % ring.Length] - corner;
            foreach (var normal in GetCornerNormals(previousSide, nextSide)) yield return (corner, normal);
        }
    }

    /// <summary>Returns the normals of a corner between two sides of a polygon: one for a smooth corner, several for a sharp one.</summary>
    static IEnumerable<Vector2> GetCornerNormals(Vector2 previousSide, Vector2 nextSide)
    {
        const float MaxTurnPerNormal = 32;
        float normalAngle = AngleOf(previousSide) - 90;
        float turn = Angle.Difference(normalAngle, AngleOf(nextSide) - 90);
        int steps = (int)(MathF.Abs(turn) / MaxTurnPerNormal);
        bool isSmooth = steps == 0;
        if (isSmooth)
        {
            // The normal is closer to that of the longer side, so that long straight sides look flat.
            float fraction = nextSide.Length() / (previousSide.Length() + nextSide.Length());
            return [Angle.Direction(normalAngle + turn * fraction)];
        }
        // Only a convex corner is rounded. The rounded edges at a concave corner overlap.
        bool isConvex = turn > 0;
        int roundingSteps = isConvex ? steps : 1;
        return Angle.DirectionsBetween(normalAngle, normalAngle + turn, roundingSteps);

        static float AngleOf(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
    }

    /// <summary>
    /// Adds the rounded edge around a polygon. It extends outward, because an inward edge would tear the front of a thin piece.
    /// </summary>
    void DrawEdge(MeshBuilder mesh, Vector2[] ring)
    {
        var corners = GetOutwardNormals(ring).ToArray();
        int frontSteps = Kind == PieceKind.Body ? mesh.GetStepCount(2) : 1;
        // The cross-section of the edge. X points outward, and y to the back.
        Vector2[] profile = [.. Angle.DirectionsBetween(-90, 0, frontSteps), .. Angle.DirectionsBetween(0, 90, steps: 1)];
        uint[]? previousRow = null;
        for (int i = 0; i < profile.Length; i++)
        {
            bool isFront = i <= frontSteps;
            uint[] row = AddRow(profile[i], isFront ? FrontZ + Rounding : BackZ - Rounding);
            if (previousRow is not null) ConnectRows(previousRow, row);
            previousRow = row;
        }

        uint[] AddRow(Vector2 direction, float centreZ)
        {
            float z = centreZ + direction.Y * Rounding;
            return
            [
                .. corners.Select(corner =>
                {
                    var outward = corner.Normal * direction.X;
                    return mesh.AddVertex(new(corner.Position + outward * Rounding, z), new(outward, direction.Y));
                }),
            ];
        }

        void ConnectRows(uint[] previous, uint[] row)
        {
            for (int i = 0; i < row.Length; i++)
            {
                int next = (i + 1) % row.Length;
                mesh.AddQuad(previous[i], previous[next], row[next], row[i]);
            }
        }
    }
}
