using SkiaSharp;

namespace Mobbi.RacingCars;

/// <summary>Chequered flag cloth that ripples in the wind, as an animated vertex grid.</summary>
sealed class FlagCloth
{
    public const float Width = 2.3f;

    const float Height = 1.5f;
    const int ColumnCount = 16;
    const int RowCount = 6;

    /// <summary>Phase difference of the waves between the trailing and front edges of the cloth, in radians.</summary>
    const float WavePhaseAlongCloth = 9;

    /// <summary>Phase shift of the waves over one flight of the flag, in radians.</summary>
    const float WavePhasePerFlight = 16;

    /// <summary>Phase difference of the waves between the bottom and top edges of the cloth, in radians.</summary>
    const float WaveSlant = .8f;

    const float MaxWaveHeight = .17f;

    static readonly Texture chequeredTexture = Texture.FromDrawing(width: 256, height: 160, static canvas =>
    {
        const int SquareSize = 32;
        canvas.Clear(new(0xFFFFFAEE));
        using var paint = new SKPaint { Color = new(0xFF25305C) };
        foreach (var (column, row, isEven) in Chequers.GetSquares(columnCount: 8, rowCount: 5))
            if (isEven) canvas.DrawRect(SKRect.Create(column * SquareSize, row * SquareSize, SquareSize, SquareSize), paint);
    });

    readonly MeshRenderer renderer;

    /// <summary>Adds a cloth to a flag, initially invisible.</summary>
    public FlagCloth(SceneObject flag)
    {
        renderer = flag.AddChild("Cloth").Add<MeshRenderer>(static mesh =>
        {
            mesh.Texture = chequeredTexture;
            mesh.SortingOrder = CelebrationEffect.BaseSortingOrder;
            mesh.IsEnabled = false;
        });
        for (int row = 0; row <= RowCount; row++)
        {
            for (int column = 0; column <= ColumnCount; column++)
            {
                AddVertex(column, row);
                if (row < RowCount && column < ColumnCount) AddSquare(column, row);
            }
        }
    }

    public bool IsVisible { set => renderer.IsEnabled = value; }

    /// <summary>Moves the cloth and updates its waves.</summary>
    /// <param name="front">Midpoint of the front edge, in local space.</param>
    /// <param name="flightProgress">Progress of the flag's flight, from 0 to 1.</param>
    public void Wave(Vector3 front, float scale, float flightProgress)
    {
        for (int i = 0; i < renderer.Mesh.Vertices.Count; i++)
        {
            // Position in the cloth, from 0 to 1. The front edge is at u = 1.
            float u = i % (ColumnCount + 1) / (float)ColumnCount;
            float v = i / (ColumnCount + 1) / (float)RowCount;
            float wavePhase = WavePhaseAlongCloth * u - WavePhasePerFlight * flightProgress + WaveSlant * v;
            // The waves are strongest at the trailing end.
            float amplitude = MaxWaveHeight * (.25f + .75f * (1 - u));
            float y = front.Y + scale * (Height * (v - .5f) + amplitude * MathF.Sin(wavePhase));
            renderer.Mesh.Vertices[i] = new Vector3(front.X + (u - 1) * Width * scale, y, front.Z);
            float brightness = .86f + .14f * MathF.Cos(wavePhase);
            renderer.Mesh.Colours[i] = new(brightness, brightness, brightness);
        }
        renderer.Mesh.ApplyChanges();
    }

    void AddVertex(int column, int row)
    {
        renderer.Mesh.Vertices.Add(default);
        renderer.Mesh.Colours.Add(RgbaColour.White);
        renderer.Mesh.TextureCoordinates.Add(new(column / (float)ColumnCount, row / (float)RowCount));
    }

    void AddSquare(int column, int row)
    {
        int index = row * (ColumnCount + 1) + column;
        int above = index + ColumnCount + 1;
        renderer.Mesh.Triangles.AddRange([index, above, index + 1, index + 1, above, above + 1]);
    }
}
