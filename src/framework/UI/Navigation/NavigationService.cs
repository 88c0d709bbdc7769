using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>The one way back through the app, also for the back key.</summary>
public class NavigationService : Singleton<NavigationService>, INavigationService
{
    readonly Stack<NavigationCommand> navCommands = new();

    public virtual void PushNavigationCommand(NavigationCommand command)
    {
        if (command is TerminatingNavigationCommand or SceneNavigationCommand) navCommands.Clear();
        if (command is not TerminatingNavigationCommand) navCommands.Push(command);
    }

    public virtual void PopNavigationCommand()
    {
        // Off the stack first: undoing it may push others.
        if (navCommands.TryPop(out var command)) command.Back();
    }

    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.Back) && navCommands.TryPeek(out var top) && top is not NoBackButtonNavigationCommand) PopNavigationCommand();
    }
}
