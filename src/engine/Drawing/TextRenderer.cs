namespace Toybox;

/// <summary>Letters and numbers that stand in the world. Every text is drawn once and kept while it shows.</summary>
public sealed class TextRenderer : FlatRenderer
{
    // Height of the letters in the picture: enough for a number that fills a quarter of the screen.
    const int Fineness = 96;

    Picture? picture;
    string drawn = "";

    public string Text { get; set; } = "";

    /// <summary>Height of the letters in units.</summary>
    public float Size { get; set; } = .5f;

    /// <summary>0 starts at the object, .5 is centred on it, 1 ends there.</summary>
    public float Align { get; set; } = .5f;

    public bool FacesCamera { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (Drawn is not { } picture) return new(Transform.Position, Transform.Position);
            var extent = new Vector2(picture.Width, picture.Height) * Size / Fineness;
            var low = new Vector3(-extent.X * Align, -extent.Y / 2, 0);
            return new Bounds(low, low + new Vector3(extent, 0)).At(Transform.ToWorld);
        }
    }

    Picture? Drawn
    {
        get
        {
            if (drawn == Text) return picture;
            drawn = Text;
            return picture = Text == "" ? null : Lettering.Picture(Text, Fineness);
        }
    }

    internal override void Draw(Brush brush)
    {
        if (Drawn is not { } picture) return;
        brush.Dip(this, picture);
        var place = Transform.ToWorld;
        Vector3 right = new(place.M11, place.M12, place.M13), up = new(place.M21, place.M22, place.M23);
        if (FacesCamera) (right, up) = (brush.Right * right.Length(), brush.Up * up.Length());
        var extent = new Vector2(picture.Width, picture.Height) * Size / Fineness;
        brush.Quad(place.Translation - right * extent.X * Align - up * extent.Y / 2, right * extent.X, up * extent.Y, FullColour, new(0, 0, 1, 1));
    }
}
