namespace Toybox.Engine.Tests;

public sealed class UiControlTests
{
    readonly UiRect screen;
    readonly List<string> events = [];

    public UiControlTests()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        screen = new SceneObject(name: "Root").Add<UiRoot>().Rect;
    }

    static void Tap(float x, float y)
    {
        Pointers.Press(1, new(x, y));
        World.Step();
        Pointers.Release(1);
        World.Simulate(.1f);
    }

    UiButton AddButton(string name, Vector2 position, UiRect? parent = null)
    {
        var rect = (parent ?? screen).AddChild(name, new(100), position, Vector2.Zero);
        rect.Add<UiImage>();
        var button = rect.Add<UiButton>();
        button.Clicked += () => events.Add(name);
        return button;
    }

    [Fact]
    public void Only_the_topmost_button_is_clicked()
    {
        var lower = AddButton("Lower", new(0, 0));
        AddButton("Upper", new(50, 0));

        Tap(70, 50);
        Tap(20, 50);
        Assert.Equal(["Upper", "Lower"], events);

        events.Clear();
        lower.Transform.MoveToFront();
        Tap(70, 50);
        Assert.Equal(["Lower"], events);
    }

    [Fact]
    public void Buttons_work_while_time_stands_still()
    {
        AddButton("Button", default);
        Time.Scale = 0;

        Tap(20, 50);

        Assert.Equal(["Button"], events);
    }

    [Fact]
    public void Disabled_group_blocks_touches_unless_it_lets_them_through()
    {
        AddButton("Lower", new(0, 0));
        var group = screen.AddChild("Group").FillParent().Add<UiGroup>();
        var upper = AddButton("Upper", new(50, 0), group.Object.Get<UiRect>());

        group.IsInteractable = false;
        Tap(70, 50);
        Assert.False(upper.CanInteract);
        Assert.Empty(events);

        group.BlocksTouches = false;
        Tap(70, 50);
        Assert.Equal(["Lower"], events);
    }

    [Fact]
    public void Disabled_button_is_not_clicked()
    {
        AddButton("Button", default).IsInteractable = false;

        Tap(20, 50);

        Assert.Empty(events);
    }

    [Fact]
    public void Button_is_held_until_the_last_finger_is_lifted()
    {
        var button = AddButton("Button", default);
        Pointers.Press(1, new(30, 50));
        Pointers.Press(2, new(20, 50));
        World.Step();
        Pointers.Release(1);
        World.Simulate(.1f);
        Assert.True(button.IsHeld);

        Pointers.Release(2);
        World.Simulate(.1f);
        Assert.False(button.IsHeld);
    }

    [Fact]
    public void Click_listener_can_be_removed()
    {
        var button = AddButton("Button", default);
        void AddEvent() => events.Add("second");

        button.Clicked += AddEvent;
        button.Click();
        button.Clicked -= AddEvent;
        button.Click();
        button.ClearClicked();
        button.Click();

        Assert.Equal(["Button", "second", "Button"], events);
    }

    [Fact]
    public void Exception_in_a_click_listener_does_not_affect_the_others()
    {
        var button = AddButton("Button", default);
        button.Clicked += () => throw new InvalidOperationException();
        button.Clicked += () => events.Add("second");

        button.Click();

        Assert.Equal(["Button", "second"], events);
    }

    [Fact]
    public void Masked_part_of_a_button_cannot_be_clicked()
    {
        var window = screen.AddChild("Window", new(100), default, Vector2.Zero);
        window.Add<UiMask>();
        AddButton("Button", new(50, 0), window);

        Tap(120, 50);
        Tap(90, 50);

        Assert.Equal(["Button"], events);
    }

    [Fact]
    public void Toys_in_front_of_the_user_interface_are_touched_first()
    {
        var camera = new SceneObject(name: "Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -20);
        screen.Root!.Camera = camera;
        screen.Root.PlaneDistance = 20;
        World.Step();
        var page = screen.AddChild("Page", new(1280, 720)).Add<UiImage>();
        var toy = new SceneObject(name: "Toy");
        toy.Add<BoxCollider>();
        toy.Add<PointerEventRecorder>();

        toy.Transform.Position = new(0, 0, -3);
        Assert.Equal(["Toy", "Page"], FindHitsInCentre());

        toy.Transform.Position = new(0, 0, 3);
        Assert.Equal(["Page", "Toy"], FindHitsInCentre());

        page.ReceivesTouches = false;
        Assert.Equal(["Toy"], FindHitsInCentre());

        static IEnumerable<string> FindHitsInCentre() => Pointers.FindHits(Screen.Size / 2).Select(static hit => hit.Object.Name);
    }

    UiToggle AddToggle(string name, UiToggleGroup? group, bool isOn = false)
    {
        var toggle = screen.AddChild(name).Add<UiToggle>(toggle =>
        {
            toggle.Group = group;
            toggle.IsOn = isOn;
        });
        toggle.Changed += isOn => events.Add(isOn ? $"{name} on" : $"{name} off");
        return toggle;
    }

    [Fact]
    public void Toggles_report_only_changes_and_exclude_each_other_in_a_group()
    {
        var group = screen.Add<UiToggleGroup>();
        UiToggle a = AddToggle("A", group, isOn: true);
        UiToggle b = AddToggle("B", group);
        World.Step();

        a.IsOn = true;
        a.Click();
        Assert.Empty(events);

        b.Click();
        Assert.Equal(["A off", "B on"], events);

        events.Clear();

        a.SetSilently(true);
        Assert.Equal(a, group.SelectedToggle);
        Assert.False(b.IsOn);
        Assert.Empty(events);
    }

    [Fact]
    public void Group_can_allow_that_all_toggles_are_off()
    {
        var group = screen.Add<UiToggleGroup>();
        AddToggle("A", group, isOn: true);
        UiToggle b = AddToggle("B", group);
        World.Step();

        group.SwitchAllOff();
        Assert.Equal(["A off"], events);

        group.AllowsNone = true;
        b.Click();
        b.Click();
        Assert.Equal(["A off", "B on", "B off"], events);
    }

    [Fact]
    public void Text_field_accepts_input_while_it_has_the_focus()
    {
        var field = screen.AddChild("Field", new(300, 50), default, Vector2.Zero);
        field.Add<UiImage>();
        var label = field.AddChild("Text").FillParent().Add<UiLabel>();
        var input = field.Add<UiTextField>(input =>
        {
            input.Label = label;
            input.MaxLength = 6;
        });
        input.Submitted += events.Add;

        Keyboard.Type("x");
        World.Step();
        Assert.Equal("", input.Text);

        Tap(20, 20);
        Keyboard.Type("<b>łóżko");
        World.Step();
        Assert.Equal("<b>łóż", input.Text);
        Assert.Equal("<b>łóż", label.Text);

        PressKeys(Key.Home, Key.Delete, Key.End, Key.Left, Key.Backspace, Key.Enter);
        Assert.Equal(["b>łż"], events);
        Assert.False(input.HasFocus);
    }

    static void PressKeys(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            Keyboard.Press(key);
            World.Step();
            Keyboard.Release(key);
            World.Step();
        }
    }
}
