namespace Toybox;

/// <summary>Ready parts for screens: <c>rect.AddRoundButton("Home", UiPictures.House, Palette.Poppy)</c>.</summary>
public static class UiDesigns
{
    public static UiImage AddPicture(this UiRect on, string name, Picture picture, Vector2 size, Vector2 at = default,
        Vector2? anchor = null)
    {
        var image = on.Add(name, size, at, anchor).With<UiImage>();
        image.Picture = picture;
        image.KeepsShape = true;
        return image;
    }

    /// <summary>A real toy that goes along with a rectangle. Its root must hang before a camera.</summary>
    /// <param name="scale">Units of the rectangle for one of the toy.</param>
    /// <param name="at">In units of the rectangle; z below 0 is before it.</param>
    public static SceneObject AddToy(this UiRect on, IDesign toy, float scale, Vector3 at = default, float yaw = 0)
    {
        var thing = on.Object.Scene.Add(toy, at, yaw, parent: on.Transform);
        thing.Transform.LocalScale *= scale * on.Transform.Unit / thing.Transform.Unit;
        // Held up in the air, it would throw a stray shadow on the ground.
        foreach (var look in thing.GetAllBelow<Renderer>(inactive: true))
            if (look.Role == Role.Toy) look.Role = Role.Backdrop;
        return thing;
    }

    /// <summary>A plate to put other things on.</summary>
    public static UiImage AddPanel(this UiRect on, string name, Colour colour, Vector2 size, Vector2 at = default,
        Vector2? anchor = null) =>
        on.Add(name, size, at, anchor).With<UiImage>(image => image.ShowPlate(colour));

    public static UiLabel AddLabel(this UiRect on, string name, string text, float size, Vector2 room, Vector2 at = default,
        Vector2? anchor = null) =>
        on.Add(name, room, at, anchor).With<UiLabel>(label => (label.Text, label.Size) = (text, size));

    /// <summary>A round plate with a white sign.</summary>
    public static UiButton AddRoundButton(this UiRect on, string name, Picture sign, Colour colour, float size = 120, Vector2 at = default,
        Vector2? anchor = null)
    {
        var rect = on.Add(name, new(size), at, anchor);
        rect.With<UiImage>(image => (image.Picture, image.Colour, image.TouchMargin) = (UiPictures.Disc, colour, size * .15f));
        rect.Add("Sign", new(size * .56f), new(0, size * .025f))
            .With<UiImage>(image => (image.Picture, image.ReceivesTouches) = (sign, false));
        return rect.With<UiButton>();
    }

    /// <summary>A plate with a word on it.</summary>
    public static UiButton AddTextButton(this UiRect on, string name, string text, Colour colour, Vector2 size, Vector2 at = default,
        Vector2? anchor = null)
    {
        var plate = on.AddPanel(name, colour, size, at, anchor);
        plate.TouchMargin = 12;
        plate.Rect.Add("Text").Fill(new(20, 16, 20, 8)).With<UiLabel>(label =>
            (label.Text, label.Size, label.IsBold, label.Fits, label.Colour) = (text, size.Y * .42f, true, true, Palette.Milk));
        return plate.With<UiButton>();
    }

    /// <summary>A switch with a knob: left is off, right is on.</summary>
    public static UiToggle AddSwitch(this UiRect on, string name, bool isOn, Vector2 at = default, Vector2? anchor = null)
    {
        var track = on.Add(name, new(112, 60), at, anchor);
        Track(track, Palette.Straw.Mix(Palette.Cocoa, .15f), 0).TouchMargin = 16;
        var mark = track.Add("On").Fill();
        Track(mark, Palette.Leaf, 1).ReceivesTouches = false;
        return track.With<UiToggle>(toggle => (toggle.Mark, toggle.IsOn) = (mark, isOn));

        static UiImage Track(UiRect rect, Colour colour, float side)
        {
            var image = rect.With<UiImage>(image => image.ShowField(colour, .54f));
            rect.Add("Knob", new(60), new(0, -1.5f), new(side, .5f)).With<UiImage>(knob =>
                (knob.Picture, knob.Colour, knob.ReceivesTouches) = (UiPictures.Disc, Palette.Milk, false));
            return image;
        }
    }

    /// <summary>A groove that fills: its <see cref="UiImage.Filled"/> says how far.</summary>
    public static UiImage AddBar(this UiRect on, string name, Colour colour, Vector2 size, Vector2 at = default, Vector2? anchor = null)
    {
        var groove = on.Add(name, size, at, anchor);
        groove.With<UiImage>(image => image.ShowField(Palette.Straw, size.Y / 110)).ReceivesTouches = false;
        return groove.Add("Filling").Fill(new(size.Y * .12f)).With<UiImage>(image =>
        {
            image.ShowField(colour, size.Y * .76f / 110);
            image.ReceivesTouches = false;
        });
    }

    /// <summary>A field to write in.</summary>
    public static UiInput AddInput(this UiRect on, string name, string hint, Vector2 size, Vector2 at = default, Vector2? anchor = null)
    {
        var field = on.Add(name, size, at, anchor);
        field.With<UiImage>(image => image.ShowField(Palette.Milk, .5f));
        UiLabel Line(string name, string text, Tint colour) => field.Add(name).Fill(new(24, 4, 24, 4)).With<UiLabel>(label =>
            (label.Text, label.Size, label.Align, label.Colour, label.Wraps) = (text, size.Y * .48f, Align.Left, colour, false));
        return field.With<UiInput>(input =>
            (input.Hint, input.Label) = (Line("Hint", hint, ((Tint)Palette.Night).Faded(.4f)), Line("Text", "", Palette.Night)));
    }

    /// <summary>Gives an image the look of a groove.</summary>
    public static void ShowField(this UiImage image, Colour colour, float scale) =>
        (image.Picture, image.Slices, image.SliceScale, image.Colour) = (UiPictures.Field, UiPictures.FieldSlices, scale, colour);

    /// <summary>Gives an image the look of a plate.</summary>
    public static void ShowPlate(this UiImage image, Colour colour) =>
        (image.Picture, image.Slices, image.SliceScale, image.Colour) = (UiPictures.Plate, UiPictures.PlateSlices, .5f, colour);
}
