namespace Toybox.Examples;

/// <summary>A book in front of a meadow: a page to scroll, three languages to choose from, buttons to turn the page.</summary>
sealed class Reading : Scene
{
    // Where lines come into sight and leave it.
    const float Fade = 14;

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        eye.IsMain = true;
        eye.Transform.LocalAngles = new(6, 0, 0);
        Add<Stage>();
        this.Pave(6, -2, 3, (_, _, share) => Backdrops.Grass(share), (_, _) => false);
        this.RaiseHills();
        this.HangSky(new(17, 15, 44), false, new(-15, 14, 40), new(3, 15.5f, 42));

        Add(Toy.Tractor(Palette.Poppy), new(-8.3f, 0, -1.5f), 122, .7f);
        Add(Toy.Animal("chicken"), new(6.7f, 0, -1.5f), -130, 1.25f);
        Add(Toy.Animal("chicken"), new(8.7f, 0, -1.2f), -150, .8f);

        // Toys pass before the page, buttons lie over everything.
        var book = Add<UiRoot>(name: "Book");
        (book.ReferenceSize, book.Camera, book.PlaneDistance) = (new(1280, 720), eye, 27);
        var root = Add<UiRoot>(name: "Buttons");
        root.ReferenceSize = new(1280, 720);
        var screen = root.Rect;
        var page = book.Rect.AddPanel("Page", Palette.Milk, new(860, 580), new(0, 46)).Rect;
        var reading = page.With<ReadingPage>();
        reading.title = page.AddLabel("Title", "", 52, new(700, 80), new(0, -20), new(.5f, 1));
        (reading.title.IsBold, reading.title.Colour, reading.title.Fits) = (true, Palette.Poppy, true);

        var view = page.Add("View").Fill(new(56, 100, 70, 92));
        view.With<UiMask>(mask => mask.Softness = new(0, Fade));
        view.With<UiImage>(image => image.Alpha = 0);
        var text = view.Add("Text", anchor: new(.5f, 1));
        (text.AnchorLow, text.AnchorHigh, text.FitsHeight) = (new(0, 1), Vector2.One, true);
        text.LowerOffset = text.UpperOffset = Vector2.Zero;
        text.With<UiColumn>(column => (column.Padding, column.FillsBreadth) = (new(0, Fade, 0, Fade), true));
        reading.story = text.Add("Story").With<UiLabel>(label => (label.Size, label.LineHeight) = (31, 1.35f));
        reading.scroll = view.With<UiScroll>(scroll => scroll.Content = text);

        var groove = page.Add("Groove", new(14, 0), new(-38, 4), new(1, .5f));
        (groove.AnchorLow, groove.AnchorHigh) = (new(1, 0), new(1, 1));
        groove.Height = 360;
        groove.With<UiImage>(image =>
            (image.Picture, image.Slices, image.SliceScale, image.Colour) =
                (UiPictures.Field, UiPictures.FieldSlices, .15f, Palette.Straw));
        reading.progress = groove.Add("Progress").Fill(new(3))
            .With<UiImage>(image => (image.Colour, image.FillsFrom) = (Palette.Carrot, UiFill.Top));

        screen.AddRoundButton("Back", UiPictures.Arrow, Palette.Ocean, 128, new(32, 0), new(0, .5f)).Clicked += () => reading.TurnPage(-1);
        screen.Transform.Find("Back/Sign")!.LocalAngles = new(0, 0, 180);
        screen.AddRoundButton("Next", UiPictures.Arrow, Palette.Ocean, 128, new(-32, 0), new(1, .5f)).Clicked += () => reading.TurnPage(1);
        screen.AddRoundButton("Home", UiPictures.House, Palette.Poppy, 104, new(28, -24), new(0, 1));
        screen.AddRoundButton("Star", UiPictures.Star, Palette.Honey, 104, new(-28, -24), new(1, 1));
        AddLanguages(page, reading);
    }

    static void AddLanguages(UiRect page, ReadingPage reading)
    {
        var row = page.Add("Languages", new(460, 64), new(0, 26), new(.5f, 0));
        row.With<UiRow>(layout => (layout.Spacing, layout.Align) = (16, Align.Centre));
        var group = row.With<UiToggleGroup>();
        string[] names = ["English", "العربية", "中文"];
        reading.languages = [.. names.Select((name, i) =>
        {
            var plate = row.AddPanel(name, Palette.Straw.Mix(Palette.Milk, .5f), new(140, 64));
            var mark = plate.Rect.Add("Mark").Fill();
            mark.With<UiImage>(image => image.ShowPlate(Palette.Honey)).ReceivesTouches = false;
            plate.Rect.AddLabel("Name", name, 26, new(120, 50), new(0, 3)).IsBold = true;
            return plate.With<UiToggle>(toggle => (toggle.Mark, toggle.Group, toggle.IsOn) = (mark, group, i == 0));
        })];
    }
}
