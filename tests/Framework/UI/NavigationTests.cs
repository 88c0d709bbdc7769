using Mobbi.UI;
using Quillmark.AgeGate;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

public sealed class NavigationTests
{
    readonly List<string> undone = [];
    readonly NavigationService navigation;

    public NavigationTests()
    {
        World.Start();
        navigation = NavigationService.Instance;
        ServiceContainer.AddService<INavigationService>(navigation);
    }

    Action Undo(string name) => () => undone.Add(name);

    void PressKey(Key key)
    {
        Keyboard.Press(key);
        Keyboard.Release(key);
        World.Simulate(.1f);
    }

    [Fact]
    public void Steps_are_undone_one_by_one_until_a_scene_or_the_end()
    {
        navigation.PushNavigationCommand(new ScreenNavigationCommand(Undo("screen")));
        navigation.PushNavigationCommand(new SceneNavigationCommand(Undo("scene")));
        navigation.PushNavigationCommand(new DialogNavigationCommand(() =>
        {
            undone.Add("dialog");
            navigation.PushNavigationCommand(new DialogNavigationCommand(Undo("next dialog")));
        }));
        for (int i = 0; i < 5; i++) navigation.PopNavigationCommand();
        Assert.Equal(["dialog", "next dialog", "scene"], undone);

        navigation.PushNavigationCommand(new SceneNavigationCommand(Undo("gone")));
        navigation.PushNavigationCommand(new TerminatingNavigationCommand());
        navigation.PopNavigationCommand();
        Assert.Equal(3, undone.Count);
    }

    [Fact]
    public void The_back_key_undoes_what_may_be_undone()
    {
        navigation.PushNavigationCommand(new ScreenNavigationCommand(Undo("screen")));
        navigation.PushNavigationCommand(new NoBackButtonNavigationCommand(Undo("overlay")));
        PressKey(Key.Back);
        Assert.Empty(undone);
        navigation.PopNavigationCommand();
        PressKey(Key.Back);
        PressKey(Key.Back);
        Assert.Equal(["overlay", "screen"], undone);
    }

    [Fact]
    public void The_back_key_closes_the_gate_and_leaves_the_page_below_it()
    {
        AgeGateHandlerFactory.ConstructService("AgeGateHandler");
        navigation.PushNavigationCommand(new SceneNavigationCommand(Undo("page")));
        NavigationUtils.ShowAgeGateThen(Undo("passed"), Undo("failed"));
        // A second gate is refused, and the first one stays.
        NavigationUtils.ShowAgeGateThen(Undo("never"), Undo("never"));
        Assert.True(NavigationUtils.IsAgeGateOpen);
        PressKey(Key.Back);
        Assert.Equal("failed", string.Join(' ', undone));
        Assert.False(NavigationUtils.IsAgeGateOpen);
        PressKey(Key.Back);
        Assert.Equal(["failed", "page"], undone);
    }
}
