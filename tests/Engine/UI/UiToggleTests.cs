namespace Toybox.Engine.Tests;

public sealed class UiToggleTests
{
    readonly UiRect screen = UiScreen.Open();
    readonly List<string> events = [];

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
}
