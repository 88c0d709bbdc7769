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

    [Fact]
    public void Latest_command_is_undone_first()
    {
        navigation.PushNavigationCommand(new ScreenNavigationCommand(LogUndo("screen")));
        navigation.PushNavigationCommand(new DialogNavigationCommand(LogUndo("dialog")));

        PopCommands(2);

        Assert.Equal(["dialog", "screen"], undone);
    }

    [Fact]
    public void Commands_before_a_scene_are_never_undone()
    {
        navigation.PushNavigationCommand(new ScreenNavigationCommand(LogUndo("screen")));
        navigation.PushNavigationCommand(new SceneNavigationCommand(LogUndo("scene")));

        PopCommands(3);

        Assert.Equal(["scene"], undone);
    }

    [Fact]
    public void Command_that_is_added_while_another_one_is_undone_comes_next()
    {
        navigation.PushNavigationCommand(new SceneNavigationCommand(LogUndo("scene")));
        navigation.PushNavigationCommand(new DialogNavigationCommand(() =>
        {
            undone.Add("dialog");
            navigation.PushNavigationCommand(new DialogNavigationCommand(LogUndo("next dialog")));
        }));

        PopCommands(4);

        Assert.Equal(["dialog", "next dialog", "scene"], undone);
    }

    [Fact]
    public void Commands_before_a_terminating_command_are_never_undone()
    {
        navigation.PushNavigationCommand(new SceneNavigationCommand(LogUndo("gone")));
        navigation.PushNavigationCommand(new TerminatingNavigationCommand());

        PopCommands(2);

        Assert.Empty(undone);
    }

    [Fact]
    public void Back_key_undoes_only_commands_that_allow_it()
    {
        navigation.PushNavigationCommand(new ScreenNavigationCommand(LogUndo("screen")));
        navigation.PushNavigationCommand(new NoBackButtonNavigationCommand(LogUndo("overlay")));
        TestKeyboard.PressBack();
        Assert.Empty(undone);

        navigation.PopNavigationCommand();
        TestKeyboard.PressBack();
        TestKeyboard.PressBack();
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

        TestKeyboard.PressBack();
        Assert.Equal(["failed"], undone);
        Assert.False(NavigationUtils.IsAgeGateOpen);

        TestKeyboard.PressBack();
        Assert.Equal(["failed", "page"], undone);
    }

    Action LogUndo(string name) => () => undone.Add(name);

    void PopCommands(int count)
    {
        for (int i = 0; i < count; i++) navigation.PopNavigationCommand();
    }
}
