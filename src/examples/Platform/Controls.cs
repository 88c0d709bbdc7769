namespace Toybox.Examples;

/// <summary>Gallery page of all UI controls.</summary>
sealed class Controls : SubScene
{
    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        var sign = Add<TextRenderer>(new(0, 1.1f, -1.5f), name: "Sign");
        sign.Text = "Letters that stand on the <color=#D4382F>grass</color>";
        sign.FontSize = .9f;
        sign.IsBold = true;
        sign.Colour = Palette.Night;

        var panel = this.AddScreen().AddPanel("Panel", Palette.Milk, size: new(1120, 480), position: new(0, 90)).Rect;
        AddButtons(panel);
        AddSettings(panel);
        AddProgressBars(panel);
        AddWindow(panel);
    }

    static void AddButtons(UiRect panel)
    {
        var row = panel.AddChild("Buttons", size: new(540, 130), position: new(40, -30), anchor: new(0, 1));
        row.Add<UiRow>().Spacing = 14;
        row.AddRoundButton("House", UiTextures.House, Palette.Poppy);
        row.AddRoundButton("Tick", UiTextures.Tick, Palette.Leaf);
        row.AddRoundButton("Cross", UiTextures.Cross, Palette.Plum);
        row.AddRoundButton("Asleep", UiTextures.Star, Palette.Honey).IsInteractable = false;

        var answer = panel.AddLabel("Answer", "Press me", fontSize: 30, room: new(260, 60), position: new(290, -196), anchor: new(0, 1));
        answer.Align = Align.Left;
        int count = 0;
        var button = panel.AddTextButton("Play", "Play!", Palette.Carrot, size: new(230, 96), position: new(40, -180), anchor: new(0, 1));
        button.Clicked += () =>
        {
            count++;
            answer.Text = $"Pressed <b>{count}</b> times";
        };
    }

    static void AddSettings(UiRect panel)
    {
        var column = panel.AddChild("Settings", size: new(460, 200), position: new(-40, -34), anchor: Vector2.One);
        var layout = column.Add<UiColumn>();
        layout.Spacing = 12;
        layout.FillsCrossAxis = true;
        AddSetting("Music", isOn: true);
        AddSetting("Bedtime", isOn: false);
        column.AddTextField("Field", "Your name", new(100, 64));

        void AddSetting(string name, bool isOn)
        {
            var row = column.AddChild(name);
            row.Add<UiRow>().Align = Align.Left;
            var label = row.AddLabel("Name", name, fontSize: 34, new(100));
            label.Align = Align.Left;
            label.Rect.StretchWeight = 1;
            row.AddToggle("Switch", isOn);
        }
    }

    static void AddProgressBars(UiRect panel)
    {
        panel.AddProgressBar("Bar", Palette.Leaf, size: new(480, 40), position: new(40, 120), anchor: Vector2.Zero).FillAmount = .6f;
        panel.AddProgressBar("Thin", Palette.Ocean, size: new(480, 20), position: new(40, 80), anchor: Vector2.Zero).FillAmount = .35f;
        var ring = panel.AddImage("Ring", UiTextures.Disc, size: new(130), position: new(0, 50), anchor: new(.55f, 0));
        ring.Colour = Palette.Straw;
        var filling = ring.Rect.AddChild("Filling").FillParent().Add<UiImage>();
        filling.Texture = UiTextures.Disc;
        filling.Colour = Palette.Blossom;
        filling.FillOrigin = UiFill.Radial;
        filling.FillAmount = .7f;
        ring.Rect.AddLabel("Number", "70", fontSize: 44, room: new(130), position: new(0, 4)).IsBold = true;
    }

    // Adds an example of a mask to a panel: a round window with a rotated chequered pattern behind it.
    static void AddWindow(UiRect panel)
    {
        var window = panel.AddChild("Window", size: new(170), position: new(-60, 34), anchor: new(1, 0));
        window.Add<UiMask>().Radius = 85;
        const int Columns = 7;
        const float CellSize = 40;
        var cloth = window.AddChild("Cloth", new(Columns * CellSize));
        cloth.Transform.LocalEulerAngles = new(0, 0, 20);
        var grid = cloth.Add<UiGrid>();
        grid.CellSize = new(CellSize);
        grid.ColumnCount = Columns;
        for (int i = 0; i < Columns * Columns; i++) cloth.AddChild($"{i}").Add<UiImage>().Colour = i % 2 == 0 ? Palette.Sky : Palette.Milk;
    }
}
