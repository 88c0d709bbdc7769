namespace Toybox;

/// <summary>Draws a sprite in the x-y plane of its object.</summary>
public sealed class SpriteRenderer : FlatRenderer
{
    Vector2 size;
    CachedBounds<(int TransformVersion, Texture? Texture, Vector2 Size, Vector2 Pivot, bool FacesCamera)> bounds;

    public Texture? Texture { get; set; }

    /// <summary>
    /// Width and height, in units. By default, the size of the texture in pixels, divided by its <see cref="Texture.PixelsPerUnit"/>.
    /// </summary>
    public Vector2 Size
    {
        get => size != default || Texture is null ? size : new Vector2(Texture.Width, Texture.Height) / Texture.PixelsPerUnit;
        set => size = value;
    }

    /// <summary>
    /// Pivot point of the sprite, which lies at the object's position. (0, 0) is the lower left corner, (1, 1) the upper right corner.
    /// </summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>Whether the sprite is a billboard, which always faces the camera.</summary>
    public bool FacesCamera { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var key = (Transform.Version, Texture, Size, Pivot, FacesCamera);
            if (!bounds.IsValidFor(key)) bounds.Store(key, ComputeBounds());
            return bounds.Value;
        }
    }

    Bounds ComputeBounds()
    {
        var toWorld = Transform.LocalToWorld;
        if (FacesCamera)
        {
            var radius = new Vector3(Size.Length() * Transform.Scale.Length() / MathF.Sqrt(3));
            return new(toWorld.Translation - radius, toWorld.Translation + radius);
        }
        var min = -Size * Pivot;
        return new Bounds(new(min, 0), new(min + Size, 0)).Transformed(toWorld);
    }

    internal override void Draw(SpriteBatch batch)
    {
        batch.StartDrawCall(this, Surface.Texture ?? Texture);
        var (right, up) = GetAxes(batch.Camera, FacesCamera);
        right *= Size.X;
        up *= Size.Y;
        var lowerLeft = Transform.LocalToWorld.Translation - right * Pivot.X - up * Pivot.Y;
        batch.AddQuad(lowerLeft, right, up, FinalColour, GetTextureArea());
    }

    TextureArea GetTextureArea()
    {
        var area = Surface.TextureArea;
        if (FlipX) area = area.MirroredHorizontally;
        if (FlipY) area = area.MirroredVertically;
        return area;
    }

    private protected override void InvalidateBounds() => bounds.Invalidate();
}
