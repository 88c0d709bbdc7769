namespace Mobbi.UI;

/// <summary>Prefab of a dialog: a panel shaped like a toy brick on a dimmed screen, with an optional badge.</summary>
/// <param name="addContent">Adds text and buttons. Called with the dialog's object and its panel.</param>
public sealed class DialogPrefab(string name, Action<SceneObject, UiRect> addContent) : IPrefab
{
    /// <summary>Sorting order of dialogs: in front of all scenes, but behind the age gate and the debug console.</summary>
    public const int SortingOrder = 9000;

    const float BadgeSize = 124;
    const float BadgeFontSize = 76;

    // Width of a peg and its distance from the centre, as fractions of the brick's width.
    const float RelativePegWidth = .17f;
    const float RelativePegDistance = .33f;

    const float PegHeight = 90;

    // Height of the part of a peg that is above the brick, in canvas units.
    const float VisiblePegHeight = 26;

    public string Name => name;

    public Vector2 Size { get; init; } = new(780, 440);

    /// <summary>One or two letters or symbols on the badge of the dialog, such as an exclamation mark. Empty for no badge.</summary>
    public string Badge { get; init; } = "";

    public Colour Colour { get; init; } = Palette.Ocean;

    /// <summary>Adds a full-screen canvas that dims everything behind it and blocks touches.</summary>
    /// <param name="opacity">Opacity of the black overlay, from 0 to 1.</param>
    public static UiRoot AddDimmedCanvas(SceneObject dialog, float opacity)
    {
        var root = dialog.Add<UiRoot>();
        root.ReferenceSize = new(1280, 720);
        root.SortingOrder = SortingOrder;
        root.Rect.AddChild("Shade").FillParent().Add<UiImage>(shade => shade.Colour = ((RgbaColour)Palette.Night).WithAlpha(opacity));
        return root;
    }

    public void Build(SceneObject dialog)
    {
        var brick = AddDimmedCanvas(dialog, opacity: .45f).Rect.AddChild("Brick", Size, position: new(0, -16));
        brick.Add<PopIn>();
        AddPegs(brick);
        var panel = brick.AddPanel("Face", Palette.Milk, Size).Rect;
        if (Badge != "") AddBadge(brick);
        addContent(dialog, panel);
    }

    void AddBadge(UiRect brick)
    {
        // The centre of the badge is on the upper edge of the brick.
        var badge = brick.AddChild("Badge", new(BadgeSize), position: new(0, BadgeSize / 2), anchor: new(.5f, 1));
        var disc = badge.Add<UiImage>();
        disc.Texture = UiTextures.Disc;
        disc.Colour = Colour;
        disc.ReceivesTouches = false;
        var letter = badge.AddLabel("Sign", Badge, BadgeFontSize, room: new(100, 100), position: new(0, 4));
        letter.IsBold = true;
        letter.Colour = Palette.Milk;
    }

    void AddPegs(UiRect brick)
    {
        var colour = Palette.Milk.Mix(Palette.Straw, .5f);
        var size = new Vector2(Size.X * RelativePegWidth, PegHeight);
        float distanceFromCentre = Size.X * RelativePegDistance;
        foreach (float x in (ReadOnlySpan<float>)[-distanceFromCentre, distanceFromCentre])
            brick.AddPanel("Peg", colour, size, position: new(x, VisiblePegHeight), anchor: new(.5f, 1)).ReceivesTouches = false;
    }
}
