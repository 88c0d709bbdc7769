namespace Toybox;

/// <summary>
/// Extension methods that create common UI elements, such as <c>rect.AddRoundButton("Home", UiPictures.House, Palette.Poppy)</c>.
/// </summary>
public static class UiPrefabs
{
    // Height of a field whose texture is not scaled, in units.
    const float FieldHeight = 110;

    /// <summary>Adds an image that keeps its aspect ratio.</summary>
    public static UiImage AddImage(this UiRect parent, string name, Texture texture, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        var image = parent.AddChild(name, size, position, anchor).Add<UiImage>();
        image.Texture = texture;
        image.PreservesAspect = true;
        return image;
    }

    /// <summary>Adds a 3D object as a child of a UI element. It is only visible if a camera renders the user interface.</summary>
    /// <param name="scale">Size of one unit of the object, in units of the UI element.</param>
    /// <param name="position">Position in units of the UI element. A negative z is in front of the element.</param>
    public static SceneObject AddToy(this UiRect parent, IPrefab toy, float scale, Vector3 position = default, float yaw = 0)
    {
        var sceneObject = parent.Object.Scene.Add(toy, position, yaw, parent: parent.Transform);
        sceneObject.Transform.LocalScale *= scale * parent.Transform.UnitScale / sceneObject.Transform.UnitScale;
        // The object casts no shadow, since it is in front of the camera and its shadow would fall on the ground of the scene.
        foreach (var renderer in sceneObject.GetAllInChildren<Renderer>(includeInactive: true))
        {
            if (renderer.Role == RenderRole.Toy) renderer.Role = RenderRole.Backdrop;
        }
        return sceneObject;
    }

    /// <summary>Adds a panel with rounded corners. Used as a background for other elements.</summary>
    public static UiImage AddPanel(this UiRect parent, string name, Colour colour, Vector2 size, Vector2 position = default,
        Vector2? anchor = null) =>
        parent.AddChild(name, size, position, anchor).Add<UiImage>(image => image.StyleAsPanel(colour));

    /// <summary>Adds a text label.</summary>
    public static UiLabel AddLabel(this UiRect parent, string name, string text, float fontSize, Vector2 room, Vector2 position = default,
        Vector2? anchor = null) =>
        parent.AddChild(name, room, position, anchor).Add<UiLabel>(label =>
        {
            label.Text = text;
            label.FontSize = fontSize;
        });

    /// <summary>Adds a round button with a white icon.</summary>
    public static UiButton AddRoundButton(this UiRect parent, string name, Texture icon, Colour colour, float size = 120,
        Vector2 position = default, Vector2? anchor = null) =>
        parent.AddRoundIcon(name, icon, colour, size, position, anchor).Add<UiButton>();

    /// <summary>Adds a white icon on a coloured disc, which looks like a round button.</summary>
    public static UiRect AddRoundIcon(this UiRect parent, string name, Texture icon, Colour colour, float size = 120,
        Vector2 position = default, Vector2? anchor = null)
    {
        var rect = parent.AddChild(name, new(size), position, anchor);
        rect.Add<UiImage>(image =>
        {
            image.Texture = UiTextures.Disc;
            image.Colour = colour;
            image.TouchMargin = size * .15f;
        });
        rect.AddChild("Sign", new(size * .56f), new(0, size * .025f)).Add<UiImage>(image =>
        {
            image.Texture = icon;
            image.ReceivesTouches = false;
        });
        return rect;
    }

    /// <summary>Adds a button with a text label.</summary>
    public static UiButton AddTextButton(this UiRect parent, string name, string text, Colour colour, Vector2 size,
        Vector2 position = default, Vector2? anchor = null)
    {
        var plate = parent.AddPanel(name, colour, size, position, anchor);
        plate.TouchMargin = 12;
        plate.Rect.AddChild("Text").FillParent(new(20, 16, 20, 8)).Add<UiLabel>(label =>
        {
            label.Text = text;
            label.FontSize = size.Y * .42f;
            label.IsBold = true;
            label.ShrinksToFit = true;
            label.Colour = Palette.Milk;
        });
        return plate.Add<UiButton>();
    }

    /// <summary>Adds a toggle switch. Its knob is on the left if it is off, and on the right if it is on.</summary>
    public static UiToggle AddToggle(this UiRect parent, string name, bool isOn, Vector2 position = default, Vector2? anchor = null)
    {
        var rect = parent.AddChild(name, new(112, 60), position, anchor);
        AddTrack(rect, Palette.Straw.Mix(Palette.Cocoa, .15f), knobX: 0).TouchMargin = 16;
        var mark = rect.AddChild("On").FillParent();
        AddTrack(mark, Palette.Leaf, knobX: 1).ReceivesTouches = false;
        return rect.Add<UiToggle>(toggle =>
        {
            toggle.CheckMark = mark;
            toggle.IsOn = isOn;
        });

        static UiImage AddTrack(UiRect rect, Colour colour, float knobX)
        {
            var track = rect.Add<UiImage>(image => image.StyleAsField(colour, scale: .54f));
            rect.AddChild("Knob", new(60), new(0, -1.5f), new(knobX, .5f)).Add<UiImage>(knob =>
            {
                knob.Texture = UiTextures.Disc;
                knob.Colour = Palette.Milk;
                knob.ReceivesTouches = false;
            });
            return track;
        }
    }

    /// <summary>Adds a progress bar. Set its progress with the <see cref="UiImage.FillAmount"/> of the returned image.</summary>
    public static UiImage AddProgressBar(this UiRect parent, string name, Colour colour, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        var groove = parent.AddChild(name, size, position, anchor);
        groove.Add<UiImage>(image => image.StyleAsField(Palette.Straw, size.Y / FieldHeight)).ReceivesTouches = false;
        return groove.AddChild("Filling").FillParent(new(size.Y * .12f)).Add<UiImage>(image =>
        {
            image.StyleAsField(colour, size.Y * .76f / FieldHeight);
            image.ReceivesTouches = false;
        });
    }

    /// <summary>Adds a text field.</summary>
    /// <param name="hint">Placeholder text, which is displayed while the field is empty.</param>
    public static UiTextField AddTextField(this UiRect parent, string name, string hint, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        var field = parent.AddChild(name, size, position, anchor);
        field.Add<UiImage>(image => image.StyleAsField(Palette.Milk, scale: .5f));
        return field.Add<UiTextField>(input =>
        {
            var hintLabel = AddLine("Hint", hint, ((RgbaColour)Palette.Night).WithAlpha(.4f));
            var textLabel = AddLine("Text", "", Palette.Night);
            input.Hint = hintLabel;
            input.Label = textLabel;
        });

        UiLabel AddLine(string name, string text, RgbaColour colour) =>
            field.AddChild(name).FillParent(new(24, 4, 24, 4)).Add<UiLabel>(label =>
            {
                label.Text = text;
                label.FontSize = size.Y * .48f;
                label.Align = Align.Left;
                label.Colour = colour;
                label.Wraps = false;
            });
    }

    /// <summary>Styles an image as a flat, recessed background, for example for a text field.</summary>
    public static void StyleAsField(this UiImage image, Colour colour, float scale)
    {
        image.Texture = UiTextures.Field;
        image.Slices = UiTextures.FieldSlices;
        image.SliceScale = scale;
        image.Colour = colour;
    }

    /// <summary>Styles an image as a raised panel.</summary>
    public static void StyleAsPanel(this UiImage image, Colour colour)
    {
        image.Texture = UiTextures.Panel;
        image.Slices = UiTextures.PanelSlices;
        image.SliceScale = .5f;
        image.Colour = colour;
    }
}
