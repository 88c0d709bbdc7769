using static Mobbi.SpaceExplorers.PlanetLoop;

namespace Mobbi.SpaceExplorers;

/// <summary>
/// 3D models of the planet's ground and of the mountains behind it, which are tinted in the colours of the planet. Each model contains the
/// full circumference twice, so that its ends are always off the screen.
/// </summary>
static class LandModels
{
    /// <summary>3D model of the ground, on which the explorers move.</summary>
    public static readonly Model Ground = Model.Create(mesh =>
    {
        const int ColumnCount = 256;
        float[] rowDepths = [-7, -4.5f, -2.6f, -1.2f, 0, 1.2f, 2.6f, 4.2f, 6, 8.5f, 12, 16];
        mesh.Paint = Paint.Tinted.WithGloss(.08f);
        var vertices = new uint[rowDepths.Length, ColumnCount + 1];
        for (int row = 0; row < rowDepths.Length; row++)
        {
            for (int column = 0; column <= ColumnCount; column++)
            {
                float progress = column / (float)ColumnCount;
                float x = (progress - .5f) * 2 * Length;
                float z = rowDepths[row];
                vertices[row, column] = mesh.AddVertex(GetPointOnGround(x, z), GetGroundNormal(x, z));
            }
        }
        for (int row = 0; row + 1 < rowDepths.Length; row++)
        {
            for (int column = 0; column < ColumnCount; column++)
            {
                mesh.AddQuad(
                    vertices[row, column], vertices[row + 1, column],
                    vertices[row + 1, column + 1], vertices[row, column + 1]);
            }
        }
    });

    /// <summary>3D model of the low mountain ridge directly behind the ground.</summary>
    public static readonly Model NearRidges = CreateRidge(height: 1.6f, amplitude: .55f, peaks: 7, phase: .3f);

    /// <summary>3D model of the mountain ridge in the middle distance.</summary>
    public static readonly Model MiddleRidges = CreateRidge(height: 2.6f, amplitude: .9f, peaks: 5, phase: 1.9f);

    /// <summary>3D model of the highest and most distant mountain ridge.</summary>
    public static readonly Model FarRidges = CreateRidge(height: 4.2f, amplitude: 1.7f, peaks: 3, phase: .8f);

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
            float angle = x / Length * MathF.Tau;
            float wave = MathF.Sin(peaks * angle + phase) + .4f * MathF.Sin((2 * peaks + 1) * angle + 2 * phase);
            outline[i] = new(x, height + amplitude * wave);
        }
        outline[Segments + 1] = new(-Width / 2, BottomY);
        outline[Segments + 2] = new(Width / 2, BottomY);
        mesh.SetPaint(Paint.Tinted.WithGloss(0)).AddExtruded(mesh.RoundedOutline(.02f, outline), thickness: .6f, edgeRadius: .1f);
    });
}
