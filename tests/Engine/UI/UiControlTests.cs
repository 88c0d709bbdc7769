namespace Toybox.Engine.Tests;

public sealed class UiControlTests
{
    readonly UiRect screen;
    readonly List<string> events = [];

    public UiControlTests()
    {
        World.Start();
        Screen.Resize(1280, 720);
        screen = new SceneObject("Root").Add<UiRoot>().Rect;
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
    public void Only_the_button_on_top_is_clicked_and_only_if_all_allow_it()
    {
        var low = AddButton("Low", new(0, 0));
        var group = screen.AddChild("Group").FillParent().Add<UiGroup>();
        var high = AddButton("High", new(50, 0), group.Object.Get<UiRect>());
        Time.Scale = 0;
        Tap(70, 50);
        Tap(20, 50);
        Assert.Equal(["High", "Low"], events);
        events.Clear();

        low.Transform.MoveToFront();
        Tap(70, 50);
        low.Transform.SiblingIndex = 0;
        group.IsInteractable = false;
        Tap(70, 50);
        group.BlocksTouches = false;
        Tap(70, 50);
        low.IsInteractable = false;
        Tap(20, 50);
        Assert.Equal(["Low", "Low"], events);
        Assert.False(high.CanInteract);
    }

    [Fact]
    public void A_button_is_held_until_the_last_finger_that_came_down_on_it_leaves()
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
    public void Listeners_come_and_go_and_one_that_fails_stops_no_other()
    {
        var button = AddButton("Button", default);
        void Second() => events.Add("second");
        button.Clicked += () => throw new InvalidOperationException();
        button.Clicked += Second;
        button.Click();
        button.Clicked -= Second;
        button.Click();
        button.ClearClicked();
        button.Click();
        Assert.Equal(["Button", "second", "Button"], events);
    }

    [Fact]
    public void A_mask_hides_from_fingers_what_it_hides_from_eyes()
    {
        var window = screen.AddChild("Window", new(100), default, Vector2.Zero);
        window.Add<UiMask>();
        AddButton("Button", new(50, 0), window);
        Tap(120, 50);
        Tap(90, 50);
        Assert.Equal(["Button"], events);
    }

    [Fact]
    public void Toys_in_front_of_the_plane_of_a_camera_are_touched_before_the_page()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -20);
        (screen.Root!.Camera, screen.Root.PlaneDistance) = (camera, 20);
        World.Step();
        var page = screen.AddChild("Page", new(1280, 720)).Add<UiImage>();
        var toy = new SceneObject("Toy");
        toy.Add<BoxCollider>();
        toy.Add<PointerEventRecorder>();
        toy.Transform.Position = new(0, 0, -3);
        Assert.Equal(["Toy", "Page"], Pointers.FindHits(new(640, 360)).Select(hit => hit.Object.Name));
        toy.Transform.Position = new(0, 0, 3);
        Assert.Equal(["Page", "Toy"], Pointers.FindHits(new(640, 360)).Select(hit => hit.Object.Name));
        page.ReceivesTouches = false;
        Assert.Equal("Toy", Assert.Single(Pointers.FindHits(new(640, 360))).Object.Name);
    }

    UiToggle Toggle(string name, UiToggleGroup? group, bool isOn = false)
    {
        var toggle = screen.AddChild(name).Add<UiToggle>(toggle => (toggle.Group, toggle.IsOn) = (group, isOn));
        toggle.Changed += on => events.Add($"{name} {(on ? "on" : "off")}");
        return toggle;
    }

    [Fact]
    public void Toggles_tell_real_changes_only_and_one_of_a_group_stays_on()
    {
        var group = screen.Add<UiToggleGroup>();
        UiToggle a = Toggle("A", group, isOn: true);
        UiToggle b = Toggle("B", group);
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
        group.SwitchAllOff();
        group.AllowsNone = true;
        b.Click();
        b.Click();
        Assert.Equal(["A off", "B on", "B off"], events);
    }

    [Fact]
    public void A_field_takes_what_is_typed_while_it_has_the_focus()
    {
        var field = screen.AddChild("Field", new(300, 50), default, Vector2.Zero);
        field.Add<UiImage>();
        var label = field.AddChild("Text").FillParent().Add<UiLabel>();
        var input = field.Add<UiTextField>(input => (input.Label, input.MaxLength) = (label, 6));
        input.Submitted += text => events.Add(text);
        Keyboard.Type("x");
        World.Step();
        Tap(20, 20);
        Keyboard.Type("<b>łóżko");
        World.Step();
        Assert.Equal("<b>łóż", input.Text);
        Assert.Equal("<b>łóż", label.Text);
        foreach (var key in new[] { Key.Home, Key.Delete, Key.End, Key.Left, Key.Backspace, Key.Enter })
        {
            Keyboard.Press(key);
            World.Step();
            Keyboard.Release(key);
            World.Step();
        }
        Assert.Equal(["b>łż"], events);
        Assert.False(input.HasFocus);
    }
}
