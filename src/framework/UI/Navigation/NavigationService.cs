using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>The one way back through the app, also for the back key.</summary>
public class NavigationService : Singleton<NavigationService>, INavigationService
{
    readonly List<NavigationCommand> navCommands = [];

    long answeredIn = -1;

    /// <summary>The back key went down in this frame and has done its work: nobody else should answer to it.</summary>
    public bool HasAnsweredBackKey => answeredIn == Time.Frame;

    // Before scenes that listen to the key too.
    protected override int Order => -100;

    public virtual void PushNavigationCommand(NavigationCommand command)
    {
        if (command is TerminatingNavigationCommand or SceneNavigationCommand) navCommands.Clear();
        if (command is not TerminatingNavigationCommand) navCommands.Add(command);
    }

    public virtual void PopNavigationCommand()
    {
        if (navCommands is not [.., var command]) return;
        // Off the stack first: undoing it may push others.
        navCommands.RemoveAt(navCommands.Count - 1);
        command.Back();
    }

    public bool Remembers(NavigationCommand command) => navCommands.Contains(command);

    public void ForgetNavigationCommand(NavigationCommand command) => navCommands.Remove(command);

    protected override void OnUpdate()
    {
        if (!Keyboard.WasPressed(Key.Back)) return;
        // The gate lies over everything. Whoever closes it stays on the page below.
        if (NavigationUtils.IsAgeGateOpen)
        {
            answeredIn = Time.Frame;
            NavigationUtils.CloseAgeGate();
        }
        else if (navCommands is [.., var top])
        {
            answeredIn = Time.Frame;
            // A scene that is still being entered cannot be left yet; the press would only lose the way back.
            bool mustWait = top is NoBackButtonNavigationCommand
                || top is SceneNavigationCommand && ServiceContainer.GetService<ISceneLoadingService>() is { IsLoading: true };
            if (!mustWait) PopNavigationCommand();
        }
    }
}
