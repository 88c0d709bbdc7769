using static Mobbi.SpaceExplorers.PlanetLoop;

namespace Mobbi.SpaceExplorers;

/// <summary>
/// 3D models of the planet's ground and mountains, which are tinted in the planet's colours. Each covers the full circumference twice, so
/// that its ends always stay off-screen.
/// </summary>
static class LandModels
{
    /// <summary>Number of quads in each row of the ground mesh.</summary>
    const int GroundColumns = 256;

    /// <summary>World-space z coordinates of the ground mesh's vertex rows, with the highest density where the explorers move.</summary>
    static readonly float[] groundRows = [-7, -4.5f, -2.6f, -1.2f, 0, 1.2f, 2.6f, 4.2f, 6, 8.5f, 12, 16];

    /// <summary>3D model of the ground that the explorers move on.</summary>
    public static readonly Model Ground = Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.08f);
        uint[][] rows = [.. groundRows.Select(z => AddGroundVertices(mesh, z))];
        for (int row = 0; row + 1 < rows.Length; row++) AddStrip(mesh, rows[row], rows[row + 1]);
    });

    /// <summary>3D model of the low mountain ridge just behind the ground.</summary>
    public static readonly Model NearRidges = CreateRidge(height: 1.6f, amplitude: .55f, peaks: 7, phase: .3f);

    /// <summary>3D model of the mountain ridge in the middle distance.</summary>
    public static readonly Model MiddleRidges = CreateRidge(height: 2.6f, amplitude: .9f, peaks: 5, phase: 1.9f);

    /// <summary>3D model of the high mountain ridge in the far distance.</summary>
    public static readonly Model FarRidges = CreateRidge(height: 4.2f, amplitude: 1.7f, peaks: 3, phase: .8f);

    static uint[] AddGroundVertices(MeshBuilder mesh, float z)
    {
        var row = new uint[GroundColumns + 1];
        for (int column = 0; column < row.Length; column++)
        {
            float progress = column / (float)GroundColumns;
            float x = (progress - .5f) * 2 * Length;
            row[column] = mesh.AddVertex(GetPointOnGround(x, z), GetGroundNormal(x, z));
        }
        return row;
    }

    /// <summary>Adds a strip of quads between two vertex rows to the mesh.</summary>
    static void AddStrip(MeshBuilder mesh, uint[] frontRow, uint[] backRow)
    {
        for (int column = 0; column < GroundColumns; column++)
            mesh.AddQuad(frontRow[column], backRow[column], backRow[column + 1], frontRow[column + 1]);
    }

    static Vector3 GetGroundNormal(float x, float z)
    {
        const float SampleDistance = .3f;
        float slopeX = GetHeight(x - SampleDistance, z) - GetHeight(x + SampleDistance, z);
        float slopeZ = GetHeight(x, z - SampleDistance) - GetHeight(x, z + SampleDistance);
        return new Vector3(slopeX, 2 * SampleDistance, slopeZ).Normalized();
    }

    static Model CreateRidge(float height, float amplitude, int peaks, float phase) => Model.Create(mesh =>
    {
        const int Segments = 220;
        const float BottomY = -4;
        const float Width = 2 * Length;
        var outline = new Vector2[Segments + 3];
        for (int i = 0; i <= Segments; i++)
        {
            float x = Width * (.5f - i / (float)Segments);
            outline[i] = new(x, GetRidgeHeight(x));
        }
        outline[Segments + 1] = new(-Width / 2, BottomY);
        outline[Segments + 2] = new(Width / 2, BottomY);
        mesh.SetPaint(Paint.Tinted.WithGloss(0)).AddExtruded(mesh.RoundedOutline(.02f, outline), thickness: .6f, edgeRadius: .1f);

        float GetRidgeHeight(float x)
        {
            float angle = x / Length * MathF.Tau;
            float wave = MathF.Sin(peaks * angle + phase) + .4f * MathF.Sin((2 * peaks + 1) * angle + 2 * phase);
            return height + amplitude * wave;
        }
    });
}
