using Mobbi;

namespace Toybox.Game;

/// <summary>
/// Entry for a play set, which contains the code of one or more activities. The entry is available before that code is loaded. The build
/// creates <see cref="All"/>: see PlaySets.targets.
/// </summary>
/// <param name="Name">Name of the play set's folder and of its first scene.</param>
/// <param name="InMenu">Activities that the main menu offers. Each has a scene of the same name.</param>
/// <param name="Register">Registers the scenes. Calling it loads the play set's code.</param>
sealed partial record PlaySetEntry(string Name, IReadOnlyList<MobbiIAPProductID> InMenu, Action Register)
{
    public void RegisterLazy()
    {
        Scenes.RegisterLazy(Name, Register);
        foreach (var activity in InMenu) Scenes.RegisterLazy(activity.ToString(), Register);
    }
}
