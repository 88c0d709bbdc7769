using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Back stack of the app. Handles the back button by undoing the top entry.</summary>
public class NavigationService : Singleton<NavigationService>, INavigationService
{
    readonly List<NavigationCommand> navCommands = [];

    long handledFrame = -1;

    /// <summary>Whether the back button has already been handled in this frame. If so, other code should ignore it.</summary>
    public bool HasHandledBackKey => handledFrame == Time.FrameCount;

    // The service is updated before the scenes, which can also react to the back button.
    protected override int Order => -100;

    public virtual void PushNavigationCommand(NavigationCommand command)
    {
        if (command is TerminatingNavigationCommand or SceneNavigationCommand) navCommands.Clear();
        if (command is not TerminatingNavigationCommand) navCommands.Add(command);
    }

    protected override void OnUpdate()
    {
        if (!Keyboard.WasPressed(Key.Back)) return;
        // The age gate covers everything else, so the back button only closes the gate.
        if (NavigationUtils.IsAgeGateOpen)
        {
            handledFrame = Time.FrameCount;
            NavigationUtils.CloseAgeGate();
        }
        else if (navCommands is [.., var latestCommand])
        {
            handledFrame = Time.FrameCount;
            if (CanUndo(latestCommand)) PopNavigationCommand();
        }
    }

    static bool CanUndo(NavigationCommand command) => command switch
    {
        NoBackButtonNavigationCommand => false,
        // A scene cannot be closed while it is loading.
        SceneNavigationCommand => ServiceContainer.GetService<ISceneLoadingService>() is not { IsLoading: true },
        _ => true,
    };

    public virtual void PopNavigationCommand()
    {
        if (navCommands is not [.., var command]) return;
        // The command is removed before it is undone, because undoing it can add other commands.
        navCommands.RemoveAt(navCommands.Count - 1);
        command.Back();
    }

    public void RemoveNavigationCommand(NavigationCommand command) => navCommands.Remove(command);

    public bool IsInHistory(NavigationCommand command) => navCommands.Contains(command);
}
