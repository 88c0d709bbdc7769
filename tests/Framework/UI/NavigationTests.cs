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

    Action LogUndo(string name) => () => undone.Add(name);

    void PressKey(Key key)
    {
        Keyboard.Press(key);
        Keyboard.Release(key);
        World.Simulate(.1f);
    }

    [Fact]
    public void Commands_are_undone_one_by_one_up_to_a_scene_or_a_terminating_command()
    {
        navigation.PushNavigationCommand(new ScreenNavigationCommand(LogUndo("screen")));
        navigation.PushNavigationCommand(new SceneNavigationCommand(LogUndo("scene")));

        navigation.PushNavigationCommand(new DialogNavigationCommand(() =>
        {
            undone.Add("dialog");
            navigation.PushNavigationCommand(new DialogNavigationCommand(LogUndo("next dialog")));
        }));

        for (int i = 0; i < 5; i++) navigation.PopNavigationCommand();
        Assert.Equal(["dialog", "next dialog", "scene"], undone);

        navigation.PushNavigationCommand(new SceneNavigationCommand(LogUndo("gone")));
        navigation.PushNavigationCommand(new TerminatingNavigationCommand());
        navigation.PopNavigationCommand();
        Assert.Equal(3, undone.Count);
    }

    [Fact]
    public void Back_key_undoes_only_commands_that_allow_it()
    {
        navigation.PushNavigationCommand(new ScreenNavigationCommand(LogUndo("screen")));
        navigation.PushNavigationCommand(new NoBackButtonNavigationCommand(LogUndo("overlay")));
        PressKey(Key.Back);
        Assert.Empty(undone);

        navigation.PopNavigationCommand();
        PressKey(Key.Back);
        PressKey(Key.Back);
        Assert.Equal(["overlay", "screen"], undone);
    }

    [Fact]
    public void Back_key_closes_the_age_gate_before_it_leaves_the_page()
    {
        AgeGateHandlerFactory.ConstructService("AgeGateHandler");
        navigation.PushNavigationCommand(new SceneNavigationCommand(LogUndo("page")));
        NavigationUtils.ShowAgeGateThen(LogUndo("passed"), LogUndo("failed"));
        // A second gate is rejected, and the first one stays open.
        NavigationUtils.ShowAgeGateThen(LogUndo("never"), LogUndo("never"));
        Assert.True(NavigationUtils.IsAgeGateOpen);

        PressKey(Key.Back);
        Assert.Equal("failed", string.Join(' ', undone));
        Assert.False(NavigationUtils.IsAgeGateOpen);

        PressKey(Key.Back);
        Assert.Equal(["failed", "page"], undone);
    }
}
