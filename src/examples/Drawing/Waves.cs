using SkiaSharp;

namespace Toybox.Examples;

/// <summary>Water surface with waves, animated by updating a dynamic mesh every frame.</summary>
public sealed class Waves : Component
{
    const int SegmentCount = 40;
    const float Width = 5;
    const float Height = 2.2f;

    DynamicMesh mesh = null!;

    /// <summary>Creates a vertical gradient texture for the water, from bright at the surface to dark at the bottom.</summary>
    public static Texture CreateTexture()
    {
        const int PixelWidth = 8, PixelHeight = 128;
        return Texture.FromDrawing(PixelWidth, PixelHeight, static canvas =>
        {
            using var shades = SKShader.CreateLinearGradient(new(0, 0), new(0, PixelHeight),
                [new(0xFFFFFFFF), new(0xFFBFEBFA), new(0xE074C9F0), new(0xE01F64C4)], [0, .05f, .08f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shades };
            canvas.DrawPaint(paint);
        });
    }

    protected override void OnStarted()
    {
        mesh = this.Require<MeshRenderer>().Mesh;
        for (int i = 0; i <= SegmentCount; i++)
        {
            float x = (i / (float)SegmentCount - .5f) * Width;
            mesh.Vertices.AddRange([new(x, Height, 0), new(x, 0, 0)]);
            mesh.TextureCoordinates.AddRange([new(.5f, 1), new(.5f, 0)]);
            if (i > 0) mesh.Triangles.AddRange([2 * i - 2, 2 * i, 2 * i - 1, 2 * i, 2 * i + 1, 2 * i - 1]);
        }
    }

    protected override void OnUpdate()
    {
        float now = (float)Time.Now;
        for (int i = 0; i < mesh.Vertices.Count; i += 2)
        {
            float height = Height + .16f * MathF.Sin(.16f * i + 2 * now) + .07f * MathF.Sin(.37f * i - 3 * now);
            mesh.Vertices[i] = mesh.Vertices[i] with { Y = height };
        }
        mesh.ApplyChanges();
    }
}
