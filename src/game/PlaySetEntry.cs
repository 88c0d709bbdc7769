using Mobbi;

namespace Toybox.Game;

/// <summary>
/// Entry for a play set: an assembly with one or more activities, loaded on demand. The build generates the list of all play sets,
/// <see cref="All"/>, as defined in PlaySets.targets.
/// </summary>
/// <param name="Name">Name of the play set's folder and of its first scene.</param>
/// <param name="InMenu">Activities listed in the main menu. Each has a scene of the same name.</param>
/// <param name="Register">Loads the assembly and registers the play set's scenes.</param>
sealed partial record PlaySetEntry(string Name, IReadOnlyList<MobbiIAPProductID> InMenu, Action Register)
{
    public void RegisterLazy()
    {
        Scenes.RegisterLazy(Name, Register);
        foreach (var activity in InMenu) Scenes.RegisterLazy(activity.ToString(), Register);
    }
}
