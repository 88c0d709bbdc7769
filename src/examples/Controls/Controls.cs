namespace Toybox.Examples;

/// <summary>Every part that screens are made of, to look at and to press.</summary>
sealed class Controls : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        eye.Transform.LocalAngles = new(6, 0, 0);
        Add<Stage>();
        this.Pave(6, -2, 3, (_, _, share) => Backdrops.Grass(share), (_, _) => false);
        this.RaiseHills();
        var sign = Add<TextRenderer>(new(0, 1.1f, -1.5f), "Sign");
        (sign.Text, sign.Size, sign.IsBold, sign.Colour) =
            ("Letters that stand on the <color=#D4382F>grass</color>", .9f, true, Palette.Night);

        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var panel = root.Rect.AddPanel("Panel", Palette.Milk, new(1120, 480), new(0, 90)).Rect;
        Buttons(panel);
        Settings(panel);
        Progress(panel);
        Pictures(panel);
    }

    static void Buttons(UiRect panel)
    {
        var row = panel.Add("Buttons", new(540, 130), new(40, -30), new(0, 1));
        row.With<UiRow>(layout => (layout.Spacing, layout.Align) = (14, Align.Left));
        row.AddRoundButton("House", UiPictures.House, Palette.Poppy);
        row.AddRoundButton("Tick", UiPictures.Tick, Palette.Leaf);
        row.AddRoundButton("Cross", UiPictures.Cross, Palette.Plum);
        row.AddRoundButton("Asleep", UiPictures.Star, Palette.Honey).IsInteractable = false;
        var play = panel.AddTextButton("Play", "Play!", Palette.Carrot, new(230, 96), new(40, -180), new(0, 1));
        var answer = panel.AddLabel("Answer", "Press me", 30, new(260, 60), new(290, -196), new(0, 1));
        answer.Align = Align.Left;
        int count = 0;
        play.Clicked += () => answer.Text = $"Pressed <b>{++count}</b> times";
    }

    static void Settings(UiRect panel)
    {
        var column = panel.Add("Settings", new(460, 200), new(-40, -34), Vector2.One);
        column.With<UiColumn>(layout => (layout.Spacing, layout.FillsBreadth) = (12, true));
        foreach (var (name, isOn) in new[] { ("Music", true), ("Bedtime", false) })
        {
            var row = column.Add(name);
            row.With<UiRow>(layout => layout.Align = Align.Left);
            var label = row.AddLabel("Name", name, 34, new(100));
            (label.Align, label.Rect.Stretch) = (Align.Left, 1);
            row.AddSwitch("Switch", isOn);
        }
        column.AddInput("Field", "Your name", new(100, 64));
    }

    static void Progress(UiRect panel)
    {
        panel.AddBar("Bar", Palette.Leaf, new(480, 40), new(40, 120), Vector2.Zero).Filled = .6f;
        panel.AddBar("Thin", Palette.Ocean, new(480, 20), new(40, 80), Vector2.Zero).Filled = .35f;
        var ring = panel.Add("Ring", new(130), new(0, 50), new(.55f, 0));
        ring.With<UiImage>(image => (image.Picture, image.Colour) = (UiPictures.Disc, Palette.Straw));
        ring.Add("Filling").Fill().With<UiImage>(image =>
            (image.Picture, image.Colour, image.Filled, image.FillsFrom) = (UiPictures.Disc, Palette.Blossom, .7f, UiFill.Round));
        ring.AddLabel("Number", "70", 44, new(130), new(0, 4)).IsBold = true;
    }

    // A round window onto a turned chequered cloth.
    static void Pictures(UiRect panel)
    {
        var window = panel.Add("Window", new(170), new(-60, 34), new(1, 0));
        window.With<UiMask>(mask => mask.Radius = 85);
        var cloth = window.Add("Cloth", new(280));
        cloth.Transform.LocalAngles = new(0, 0, 20);
        cloth.With<UiGrid>(grid => (grid.Cell, grid.Columns) = (new(40), 7));
        for (int i = 0; i < 49; i++) cloth.Add($"{i}").With<UiImage>().Colour = i % 2 == 0 ? Palette.Sky : Palette.Milk;
    }
}
