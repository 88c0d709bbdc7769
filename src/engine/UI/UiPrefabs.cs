namespace Toybox;

/// <summary>Ready parts for screens: <c>rect.AddRoundButton("Home", UiPictures.House, Palette.Poppy)</c>.</summary>
public static class UiPrefabs
{
    public static UiImage AddImage(this UiRect parent, string name, Texture texture, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        var image = parent.Add(name, size, position, anchor).Add<UiImage>();
        image.Texture = texture;
        image.PreservesAspect = true;
        return image;
    }

    /// <summary>A real toy that goes along with a rectangle. Its root must hang before a camera.</summary>
    /// <param name="scale">Units of the rectangle for one of the toy.</param>
    /// <param name="position">In units of the rectangle; z below 0 is before it.</param>
    public static SceneObject AddToy(this UiRect parent, IPrefab toy, float scale, Vector3 position = default, float yaw = 0)
    {
        var sceneObject = parent.Object.Scene.Add(toy, position, yaw, parent: parent.Transform);
        sceneObject.Transform.LocalScale *= scale * parent.Transform.Unit / sceneObject.Transform.Unit;
        // Held up in the air, it would throw a stray shadow on the ground.
        foreach (var renderer in sceneObject.GetAllBelow<Renderer>(inactive: true))
            if (renderer.Role == RenderRole.Toy) renderer.Role = RenderRole.Backdrop;
        return sceneObject;
    }

    /// <summary>A plate to put other things on.</summary>
    public static UiImage AddPanel(this UiRect parent, string name, Colour colour, Vector2 size, Vector2 position = default,
        Vector2? anchor = null) =>
        parent.Add(name, size, position, anchor).Add<UiImage>(image => image.StyleAsPlate(colour));

    public static UiLabel AddLabel(this UiRect parent, string name, string text, float size, Vector2 room, Vector2 position = default,
        Vector2? anchor = null) =>
        parent.Add(name, room, position, anchor).Add<UiLabel>(label => (label.Text, label.Size) = (text, size));

    /// <summary>A round plate with a white sign.</summary>
    public static UiButton AddRoundButton(this UiRect parent, string name, Texture sign, Colour colour, float size = 120,
        Vector2 position = default,
        Vector2? anchor = null)
    {
        var rect = parent.Add(name, new(size), position, anchor);
        rect.Add<UiImage>(image => (image.Texture, image.Colour, image.TouchMargin) = (UiTextures.Disc, colour, size * .15f));
        rect.Add("Sign", new(size * .56f), new(0, size * .025f))
            .Add<UiImage>(image => (image.Texture, image.ReceivesTouches) = (sign, false));
        return rect.Add<UiButton>();
    }

    /// <summary>A plate with a word on it.</summary>
    public static UiButton AddTextButton(this UiRect parent, string name, string text, Colour colour, Vector2 size,
        Vector2 position = default,
        Vector2? anchor = null)
    {
        var plate = parent.AddPanel(name, colour, size, position, anchor);
        plate.TouchMargin = 12;
        plate.Rect.Add("Text").Fill(new(20, 16, 20, 8)).Add<UiLabel>(label =>
            (label.Text, label.Size, label.IsBold, label.ShrinksToFit, label.Colour) = (text, size.Y * .42f, true, true, Palette.Milk));
        return plate.Add<UiButton>();
    }

    /// <summary>A switch with a knob: left is off, right is on.</summary>
    public static UiToggle AddToggle(this UiRect parent, string name, bool isOn, Vector2 position = default, Vector2? anchor = null)
    {
        var track = parent.Add(name, new(112, 60), position, anchor);
        Track(track, Palette.Straw.Mix(Palette.Cocoa, .15f), 0).TouchMargin = 16;
        var mark = track.Add("On").Fill();
        Track(mark, Palette.Leaf, 1).ReceivesTouches = false;
        return track.Add<UiToggle>(toggle => (toggle.Mark, toggle.IsOn) = (mark, isOn));

        static UiImage Track(UiRect rect, Colour colour, float side)
        {
            var image = rect.Add<UiImage>(image => image.StyleAsField(colour, .54f));
            rect.Add("Knob", new(60), new(0, -1.5f), new(side, .5f)).Add<UiImage>(knob =>
                (knob.Texture, knob.Colour, knob.ReceivesTouches) = (UiTextures.Disc, Palette.Milk, false));
            return image;
        }
    }

    /// <summary>A groove that fills: its <see cref="UiImage.FillAmount"/> says how far.</summary>
    public static UiImage AddProgressBar(this UiRect parent, string name, Colour colour, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        var groove = parent.Add(name, size, position, anchor);
        groove.Add<UiImage>(image => image.StyleAsField(Palette.Straw, size.Y / 110)).ReceivesTouches = false;
        return groove.Add("Filling").Fill(new(size.Y * .12f)).Add<UiImage>(image =>
        {
            image.StyleAsField(colour, size.Y * .76f / 110);
            image.ReceivesTouches = false;
        });
    }

    /// <summary>A field to write in.</summary>
    public static UiTextField AddTextField(this UiRect parent, string name, string hint, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        var field = parent.Add(name, size, position, anchor);
        field.Add<UiImage>(image => image.StyleAsField(Palette.Milk, .5f));
        UiLabel Line(string name, string text, Tint colour) => field.Add(name).Fill(new(24, 4, 24, 4)).Add<UiLabel>(label =>
            (label.Text, label.Size, label.Align, label.Colour, label.Wraps) = (text, size.Y * .48f, Align.Left, colour, false));
        return field.Add<UiTextField>(input =>
            (input.Hint, input.Label) = (Line("Hint", hint, ((Tint)Palette.Night).WithAlpha(.4f)), Line("Text", "", Palette.Night)));
    }

    /// <summary>Gives an image the look of a groove.</summary>
    public static void StyleAsField(this UiImage image, Colour colour, float scale) =>
        (image.Texture, image.Slices, image.SliceScale, image.Colour) = (UiTextures.Field, UiTextures.FieldSlices, scale, colour);

    /// <summary>Gives an image the look of a plate.</summary>
    public static void StyleAsPlate(this UiImage image, Colour colour) =>
        (image.Texture, image.Slices, image.SliceScale, image.Colour) = (UiTextures.Plate, UiTextures.PlateSlices, .5f, colour);
}
