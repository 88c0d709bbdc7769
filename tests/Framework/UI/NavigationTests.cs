using Mobbi.UI;
using Quillmark.Core;
using Quillmark.UI;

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

    void Strike(Key key)
    {
        Keys.Press(key);
        Keys.Release(key);
        World.Run(.1f);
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
        Strike(Key.Back);
        Assert.Empty(undone);
        navigation.PopNavigationCommand();
        Strike(Key.Back);
        Strike(Key.Back);
        Assert.Equal(["overlay", "screen"], undone);
    }

    [Theory]
    [InlineData(DialogButtonOptions.YesNo, "Positive", DialogResult.Yes)]
    [InlineData(DialogButtonOptions.NoYes, "Negative", DialogResult.No)]
    [InlineData(DialogButtonOptions.OkCancel, "Positive", DialogResult.Ok)]
    [InlineData(DialogButtonOptions.Ok, "Positive", DialogResult.Ok)]
    [InlineData(DialogButtonOptions.Ok, null, DialogResult.Cancel)]
    public void A_dialog_tells_how_it_was_closed(DialogButtonOptions buttons, string? pressed, DialogResult result)
    {
        DialogResult? told = null;
        DialogService.Instance.ShowUserDialog("Go on?", buttons, answer => told = answer);
        World.Step();
        if (pressed is null) Strike(Key.Back);
        else Scenes.FindObject(pressed)!.Get<UiButton>()!.Click();
        World.Step();
        Assert.Equal((result, null), (told, Scenes.FindObject("UserDialogView")));
    }
}
