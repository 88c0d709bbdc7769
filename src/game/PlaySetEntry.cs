using Mobbi;

namespace Toybox.Game;

/// <summary>
/// Registration of a play set: an assembly with one or more activities, which is loaded on demand. The build generates the list of all play
/// sets, <see cref="All"/>, as defined in PlaySets.targets.
/// </summary>
/// <param name="Name">Name of the play set's folder and of its first scene.</param>
/// <param name="InMenu">Activities that the main menu offers. Each has a scene of the same name.</param>
/// <param name="Register">Registers the scenes of the play set. Calling it loads the assembly.</param>
sealed partial record PlaySetEntry(string Name, IReadOnlyList<MobbiIAPProductID> InMenu, Action Register)
{
    public void RegisterLazy()
    {
        Scenes.RegisterLazy(Name, Register);
        foreach (var activity in InMenu) Scenes.RegisterLazy(activity.ToString(), Register);
    }
}
