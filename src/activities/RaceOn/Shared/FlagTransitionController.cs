using SkiaSharp;

namespace Mobbi.RacingCars;

/// <summary>
/// Component for a chequered flag that waves across the screen, for instance at the start and at the finish of a race. Each sub-scene has
/// its own flag.
/// </summary>
public sealed class FlagTransitionController : Component
{
    const int Columns = 16;
    const int Rows = 6;
    const float Width = 2.3f;
    const float Height = 1.5f;
    const float Seconds = 1.3f;

    static readonly WorldSingleton<FlagTransitionController> flags = new();

    static readonly Texture chequeredTexture = Texture.FromDrawing(width: 256, height: 160, static canvas =>
    {
        canvas.Clear(new(0xFFFFFAEE));
        using var paint = new SKPaint { Color = new(0xFF25305C) };
        for (int i = 0; i < 40; i++)
        {
            int column = i % 8;
            int row = i / 8;
            if ((column + row) % 2 == 0) canvas.DrawRect(SKRect.Create(column * 32, row * 32, width: 32, height: 32), paint);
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
        Over(ref waving, Seconds, Fly, onComplete: () => cloth.IsEnabled = false);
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
        for (int row = 0; row <= Rows; row++)
        {
            for (int column = 0; column <= Columns; column++)
            {
                AddVertex(column, row);
                if (row < Rows && column < Columns) AddSquare(column, row);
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
        cloth.Mesh.TextureCoordinates.Add(new(column / (float)Columns, row / (float)Rows));
    }

    void AddSquare(int column, int row)
    {
        int index = row * (Columns + 1) + column;
        int above = index + Columns + 1;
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
        float frontX = float.Lerp(-halfViewWidth - Width * scale, halfViewWidth + Width * scale, progress);
        float centreY = halfViewHeight * (.45f * MathF.Sin(MathF.PI * progress) - .1f);
        for (int i = 0; i < cloth.Mesh.Vertices.Count; i++)
        {
            // Position in the cloth, from 0 to 1. The front edge is at u = 1.
            float u = i % (Columns + 1) / (float)Columns;
            float v = i / (Columns + 1) / (float)Rows;
            float wavePhase = 9 * u - 16 * progress + .8f * v;
            // The waves are strongest at the trailing end.
            float amplitude = .17f * (.25f + .75f * (1 - u));
            float y = centreY + scale * (Height * (v - .5f) + amplitude * MathF.Sin(wavePhase));
            cloth.Mesh.Vertices[i] = new Vector3(frontX + (u - 1) * Width * scale, y, distance);
            float brightness = .86f + .14f * MathF.Cos(wavePhase);
            cloth.Mesh.Colours[i] = new(brightness, brightness, brightness);
        }
        cloth.Mesh.Upload();
    }
}
