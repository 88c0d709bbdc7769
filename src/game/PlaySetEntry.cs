using Mobbi;

namespace Toybox.Game;

/// <summary>
/// All that the program knows of a play set before it is opened. The build lists them as <see cref="All"/>: see PlaySets.targets.
/// </summary>
/// <param name="Name">Of its folder, and of its first scene.</param>
/// <param name="InMenu">The activities that the menu opens, each by the scene of its name.</param>
/// <param name="Register">Calling it loads the play set's code.</param>
sealed partial record PlaySetEntry(string Name, IReadOnlyList<MobbiIAPProductID> InMenu, Action Register)
{
    public void RegisterLazy()
    {
        Scenes.RegisterLazy(Name, Register);
        foreach (var activity in InMenu) Scenes.RegisterLazy(activity.ToString(), Register);
    }
}
