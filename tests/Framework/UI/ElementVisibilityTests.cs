using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class ElementVisibilityTests
{
    readonly UiRoot root;

    public ElementVisibilityTests()
    {
        World.Start();
        root = new SceneObject(name: "Screen").Add<UiRoot>();
    }

    [Fact]
    public void Elements_of_other_platforms_are_hidden()
    {
        SceneObject platform = AddElement<PlatformHider>();
        SceneObject ios = AddElement<ShowOnlyOnIos>();
        SceneObject iosWithoutCorvel = AddElement<ShowOnIosNotCorvel>();
        SceneObject coloured = AddElement<ColorTagRemover>();
        World.Step();

        Assert.True(platform.IsActive);
        Assert.False(ios.IsActive);
        Assert.False(iosWithoutCorvel.IsActive);
        Assert.StartsWith("<color", coloured.Get<UiLabel>()!.Text);
    }

    [Fact]
    public void Row_without_active_children_is_hidden()
    {
        var empty = new SceneObject(name: "Empty");
        new SceneObject(name: "Asleep", empty.Transform, isActive: false);
        SceneObject row = AddElement<ScrollViewRowHider>(hider => hider.parentObject = empty);
        World.Step();

        Assert.False(row.IsActive);
    }

    [Fact]
    public void English_label_is_hidden_in_other_languages()
    {
        // Resets the language, which another test may have stored.
        Languages.CurrentName = "English";
        SceneObject label = AddElement<ShowOnlyInEnglish>();
        World.Step();
        Assert.True(label.Get<UiLabel>()!.IsEnabled);

        Languages.CurrentName = "German";
        label.IsActive = false;
        label.IsActive = true;
        Assert.False(label.Get<UiLabel>()!.IsEnabled);
    }

    SceneObject AddElement<T>(Action<T>? configure = null) where T : Component, new()
    {
        var sceneObject = root.Rect.AddChild(typeof(T).Name).Object;
        sceneObject.Add<UiLabel>().Text = "<color=#ff0000>red</color>";
        sceneObject.Add(configure);
        return sceneObject;
    }
}
