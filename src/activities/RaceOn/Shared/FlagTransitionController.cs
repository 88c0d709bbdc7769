using SkiaSharp;

namespace Mobbi.RacingCars;

/// <summary>
/// Component for a chequered flag that waves across the screen, for instance at the start and at the finish of a race. Each sub-scene has
/// its own flag.
/// </summary>
public sealed class FlagTransitionController : Component
{
    /// <summary>Number of columns in the cloth's mesh grid.</summary>
    const int ClothColumns = 16;

    /// <summary>Number of rows in the cloth's mesh.</summary>
    const int ClothRows = 6;

    const float FlagWidth = 2.3f;
    const float FlagHeight = 1.5f;
    const float FlightSeconds = 1.3f;

    /// <summary>Phase offset of the waves between the trailing and the front edge of the cloth, in radians.</summary>
    const float WavePhaseAlongCloth = 9;

    /// <summary>Phase shift of the waves during a flight of the flag, in radians.</summary>
    const float WavePhasePerFlight = 16;

    /// <summary>Phase offset of the waves between the lower and the upper edge of the cloth, in radians.</summary>
    const float WaveSlant = .8f;

    const float MaxWaveHeight = .17f;

    static readonly WorldSingleton<FlagTransitionController> flags = new();

    static readonly Texture chequeredTexture = Texture.FromDrawing(width: 256, height: 160, static canvas =>
    {
        const int SquareSize = 32;
        canvas.Clear(new(0xFFFFFAEE));
        using var paint = new SKPaint { Color = new(0xFF25305C) };
        for (int row = 0; row < 5; row++)
        {
            for (int column = row % 2; column < 8; column += 2)
                canvas.DrawRect(SKRect.Create(column * SquareSize, row * SquareSize, SquareSize, SquareSize), paint);
        }
    });

    /// <summary>Distance of the flag from the camera, in units.</summary>
    public float distance = 3;

    MeshRenderer cloth = null!;
    Coroutine? waving;

    public static FlagTransitionController Instance => flags.Current!;

    public void WaveFlag()
    {
        Sound.Restart(SFX.rcrs_flag_transtition, Transform);
        cloth.IsEnabled = true;
        Over(ref waving, FlightSeconds, Fly, onComplete: () => cloth.IsEnabled = false);
    }

    protected override void OnCreated()
    {
        flags.Add(this);
        cloth = Object.AddChild("Cloth").Add<MeshRenderer>(static mesh =>
        {
            mesh.Texture = chequeredTexture;
            mesh.SortingOrder = CelebrationEffect.BaseSortingOrder;
            mesh.IsEnabled = false;
        });
        for (int row = 0; row <= ClothRows; row++)
        {
            for (int column = 0; column <= ClothColumns; column++)
            {
                AddVertex(column, row);
                if (row < ClothRows && column < ClothColumns) AddSquare(column, row);
            }
        }
        Fly(0);
    }

    protected override void OnDisabled() => cloth.IsEnabled = false;

    protected override void OnDestroyed() => flags.Remove(this);

    void AddVertex(int column, int row)
    {
        cloth.Mesh.Vertices.Add(default);
        cloth.Mesh.Colours.Add(RgbaColour.White);
        cloth.Mesh.TextureCoordinates.Add(new(column / (float)ClothColumns, row / (float)ClothRows));
    }

    void AddSquare(int column, int row)
    {
        int index = row * (ClothColumns + 1) + column;
        int above = index + ClothColumns + 1;
        cloth.Mesh.Triangles.AddRange([index, above, index + 1, index + 1, above, above + 1]);
    }

    /// <summary>Moves the flag in an arc from the lower left to the lower right edge of the view.</summary>
    /// <param name="progress">From 0 to 1.</param>
    void Fly(float progress)
    {
        var camera = Camera.GetCameraOf(this);
        float halfViewHeight = distance / camera.ProjectionScale;
        float halfViewWidth = halfViewHeight * camera.Aspect;
        float scale = halfViewHeight / 1.5f;
        float frontX = float.Lerp(-halfViewWidth - FlagWidth * scale, halfViewWidth + FlagWidth * scale, progress);
        float centreY = halfViewHeight * (.45f * MathF.Sin(MathF.PI * progress) - .1f);
        for (int i = 0; i < cloth.Mesh.Vertices.Count; i++)
        {
            // Position in the cloth, from 0 to 1. The front edge is at u = 1.
            float u = i % (ClothColumns + 1) / (float)ClothColumns;
            float v = i / (ClothColumns + 1) / (float)ClothRows;
            float wavePhase = WavePhaseAlongCloth * u - WavePhasePerFlight * progress + WaveSlant * v;
            // The waves are strongest at the trailing end.
            float amplitude = MaxWaveHeight * (.25f + .75f * (1 - u));
            float y = centreY + scale * (FlagHeight * (v - .5f) + amplitude * MathF.Sin(wavePhase));
            cloth.Mesh.Vertices[i] = new Vector3(frontX + (u - 1) * FlagWidth * scale, y, distance);
            float brightness = .86f + .14f * MathF.Cos(wavePhase);
            cloth.Mesh.Colours[i] = new(brightness, brightness, brightness);
        }
        cloth.Mesh.ApplyChanges();
    }
}
