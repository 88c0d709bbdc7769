using SkiaSharp;

namespace Mobbi.RacingCars;

/// <summary>The chequered flag that is waved across the picture when somebody sets out or has made it. Each place has its own.</summary>
public sealed class FlagTransitionController : Component
{
    const int Columns = 16;
    const int Rows = 6;
    const float Width = 2.3f;
    const float Height = 1.5f;
    const float Seconds = 1.3f;

    static readonly WorldSingleton<FlagTransitionController> flags = new();

    static readonly Texture chequeredTexture = Texture.Draw(256, 160, static canvas =>
    {
        canvas.Clear(new(0xFFFFFAEE));
        using var paint = new SKPaint { Color = new(0xFF25305C) };
        for (int i = 0; i < 40; i++)
            if ((i % 8 + i / 8) % 2 == 0) canvas.DrawRect(SKRect.Create(i % 8 * 32, i / 8 * 32, 32, 32), paint);
    });

    /// <summary>How far before the camera it flies.</summary>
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
        cloth = Object.AddChild("Cloth").Add<MeshRenderer>(mesh =>
        {
            mesh.Texture = chequeredTexture;
            mesh.SortingOrder = CelebrationEffect.BaseSortingOrder;
            mesh.IsEnabled = false;
        });
        for (int row = 0; row <= Rows; row++)
            for (int column = 0; column <= Columns; column++)
            {
                cloth.Mesh.Vertices.Add(default);
                cloth.Mesh.Colours.Add(Tint.White);
                cloth.Mesh.TextureCoordinates.Add(new(column / (float)Columns, row / (float)Rows));
                if (row == Rows || column == Columns) continue;
                int at = row * (Columns + 1) + column;
                cloth.Mesh.Triangles.AddRange([at, at + Columns + 1, at + 1, at + 1, at + Columns + 1, at + Columns + 2]);
            }
        Fly(0);
    }

    protected override void OnDisabled() => cloth.IsEnabled = false;

    protected override void OnDestroyed() => flags.Remove(this);

    // From the lower left over the middle to the lower right, with its tail behind.
    void Fly(float progress)
    {
        var camera = Camera.For(this);
        float half = distance / camera.ProjectionScale;
        float across = half * camera.Aspect;
        float size = half / 1.5f;
        float x = float.Lerp(-across - Width * size, across + Width * size, progress);
        float y = half * (.45f * MathF.Sin(MathF.PI * progress) - .1f);
        for (int i = 0; i < cloth.Mesh.Vertices.Count; i++)
        {
            float back = i % (Columns + 1) / (float)Columns;
            float up = i / (Columns + 1) / (float)Rows;
            float wave = 9 * back - 16 * progress + .8f * up;
            float loose = .25f + .75f * (1 - back);
            cloth.Mesh.Vertices[i] = new Vector3(x + (back - 1) * Width * size, y + size * (Height * (up - .5f)
                + .17f * loose * MathF.Sin(wave)), distance);
            float light = .86f + .14f * MathF.Cos(wave);
            cloth.Mesh.Colours[i] = new(light, light, light);
        }
        cloth.Mesh.Upload();
    }
}
