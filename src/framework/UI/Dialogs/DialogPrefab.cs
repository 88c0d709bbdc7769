namespace Mobbi.UI;

/// <summary>A brick in the middle of the shaded screen, with a badge and room for a text and buttons.</summary>
/// <param name="furnish">Gets the object of the dialog and the face of the brick.</param>
public sealed class DialogPrefab(string name, Action<SceneObject, UiRect> furnish) : IPrefab
{
    /// <summary>Over all scenes, below the parental gate and the debug console.</summary>
    public const int Layer = 9000;

    public string Name => name;

    public Vector2 Size { get; init; } = new(780, 440);

    /// <summary>One or two letters.</summary>
    public string Badge { get; init; } = "";

    public Colour Colour { get; init; } = Palette.Ocean;

    /// <summary>A shaded screen that lets no finger through.</summary>
    public static UiRoot Shade(SceneObject thing, float depth)
    {
        var root = thing.Add<UiRoot>();
        root.ReferenceSize = new(1280, 720);
        root.SortingOrder = Layer;
        root.Rect.Add("Shade").Fill().Add<UiImage>(shade => shade.Colour = ((Tint)Palette.Night).WithAlpha(depth));
        return root;
    }

    public void Build(SceneObject thing)
    {
        var brick = Shade(thing, .45f).Rect.Add("Brick", Size, new(0, -16));
        brick.Add<PopIn>();
        foreach (float x in (ReadOnlySpan<float>)[-.33f, .33f])
            brick.AddPanel("Peg", Palette.Milk.Mix(Palette.Straw, .5f), new(Size.X * .17f, 90), new(x * Size.X, 26),
                new(.5f, 1)).ReceivesTouches = false;
        var face = brick.AddPanel("Face", Palette.Milk, Size).Rect;
        if (Badge != "")
        {
            var badge = brick.Add("Badge", new(124), new(0, 62), new(.5f, 1));
            var disc = badge.Add<UiImage>();
            disc.Texture = UiTextures.Disc;
            disc.Colour = Colour;
            disc.ReceivesTouches = false;
            var sign = badge.AddLabel("Sign", Badge, 76, new(100, 100), new(0, 4));
            sign.IsBold = true;
            sign.Colour = Palette.Milk;
        }
        furnish(thing, face);
    }
}
