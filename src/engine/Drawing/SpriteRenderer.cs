namespace Toybox;

/// <summary>Shows a picture in the world, upright in the plane of its object.</summary>
public sealed class SpriteRenderer : FlatRenderer
{
    Vector2 size;
    Bounds bounds;
    (int Version, Texture? Picture, Vector2 Size, Vector2 Pivot) boundsOf = (-1, null, default, default);

    public Texture? Texture { get; set; }

    /// <summary>Drawn width and height in units. By itself it follows the picture's pixels.</summary>
    public Vector2 Size
    {
        get => size != default || Texture is null ? size : new Vector2(Texture.Width, Texture.Height) / Texture.PixelsPerUnit;
        set => size = value;
    }

    /// <summary>The point of the picture that stands on the object, as shares from the lower left.</summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>Turns to the camera whatever way its object is turned.</summary>
    public bool FacesCamera { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var now = (Transform.Version, Texture, Size, Pivot);
            if (now == boundsOf) return bounds;
            var low = -Size * Pivot;
            var local = new Bounds(new(low, 0), new(low + Size, 0));
            var place = Transform.ToWorld;
            boundsOf = (Transform.Version, Texture, Size, Pivot);
            if (!FacesCamera) return bounds = local.Transformed(place);
            var reach = new Vector3(Size.Length() * Transform.Scale.Length() / MathF.Sqrt(3));
            return bounds = new(place.Translation - reach, place.Translation + reach);
        }
    }

    internal override void Draw(SpriteBatch batch)
    {
        var texture = Surface.Texture ?? Texture;
        var colour = FinalColour;
        batch.SetTexture(this, texture);
        var place = Transform.ToWorld;
        Vector3 right = new(place.M11, place.M12, place.M13);
        Vector3 up = new(place.M21, place.M22, place.M23);
        if (FacesCamera)
        {
            right = batch.Right * right.Length();
            up = batch.Up * up.Length();
        }
        var extent = Size;
        var window = Surface.Window;
        if (FlipX) window = new(window.X + window.Z, window.Y, -window.Z, window.W);
        if (FlipY) window = new(window.X, window.Y + window.W, window.Z, -window.W);
        batch.AddQuad(place.Translation - right * extent.X * Pivot.X - up * extent.Y * Pivot.Y, right * extent.X, up * extent.Y, colour,
            window);
    }

    private protected override void InvalidateBounds() => boundsOf.Version = -1;
}
