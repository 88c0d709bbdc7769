namespace Toybox;

/// <summary>Draws a texture in the x-y plane of its object.</summary>
public sealed class SpriteRenderer : FlatRenderer
{
    Vector2 size;
    Bounds bounds;
    (int TransformVersion, Texture? Texture, Vector2 Size, Vector2 Pivot, bool FacesCamera) boundsKey = (-1, null, default, default, false);

    public Texture? Texture { get; set; }

    /// <summary>Width and height in units. By default, calculated from the texture and its <see cref="Texture.PixelsPerUnit"/>.</summary>
    public Vector2 Size
    {
        get => size != default || Texture is null ? size : new Vector2(Texture.Width, Texture.Height) / Texture.PixelsPerUnit;
        set => size = value;
    }

    /// <summary>
    /// Pivot of the sprite, which is placed at the object's position. (0, 0) is the lower left corner, (1, 1) the upper right corner.
    /// </summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>Whether the sprite is a billboard, which always faces the camera regardless of the object's rotation.</summary>
    public bool FacesCamera { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var key = (Transform.Version, Texture, Size, Pivot, FacesCamera);
            if (key == boundsKey) return bounds;
            boundsKey = key;
            bounds = ComputeBounds();
            return bounds;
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
        var texture = Surface.Texture ?? Texture;
        var colour = FinalColour;
        batch.StartDrawCall(this, texture);
        var toWorld = Transform.LocalToWorld;
        Vector3 right = new(toWorld.M11, toWorld.M12, toWorld.M13);
        Vector3 up = new(toWorld.M21, toWorld.M22, toWorld.M23);
        if (FacesCamera)
        {
            right = batch.Camera.Right * right.Length();
            up = batch.Camera.Up * up.Length();
        }
        right *= Size.X;
        up *= Size.Y;
        var area = Surface.TextureArea;
        if (FlipX) area = area.MirroredHorizontally;
        if (FlipY) area = area.MirroredVertically;
        batch.AddQuad(toWorld.Translation - right * Pivot.X - up * Pivot.Y, right, up, colour, area);
    }

    private protected override void InvalidateBounds() => boundsKey.TransformVersion = -1;
}
