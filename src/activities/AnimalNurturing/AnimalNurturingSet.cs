using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.AnimalNurturing;

namespace Mobbi.AnimalNurturing;

/// <summary>The play set of the pet and its house: one place, whose rooms the child changes by buttons.</summary>
public static class AnimalNurturingSet
{
    /// <summary>The menu opens it by this name.</summary>
    public const string SceneName = "AnimalNurturing";

    /// <summary>A pet that is glad to see you, for pictures.</summary>
    public static IPrefab Pet(PetType pet) => new InteractiveToy($"{pet}", sceneObject =>
    {
        Pets.PrefabOf(pet).Build(sceneObject);
        sceneObject.Require<RiggedModelRenderer>().FaceOverride = (int)Expression.Happy;
    });

    internal const string Home = $"{SceneName}/Home";

    public static void Register()
    {
        PetSounds.Book.Install();
        PlaySet.Register(SceneName, static () => new AnimalNurturingScene(),
            ("Home", static () => new HomeScene(), new(Text.AN_header, Goal.eq_care_others)));
        // To begin in a room, with a pet that is at home there.
        RegisterScene("Choice", null);
        foreach (var room in Enum.GetValues<RoomState>()) RegisterScene($"{room}", room);
    }

    static void RegisterScene(string name, RoomState? room) =>
        Scenes.Register($"{SceneName}/{name}", () => new AnimalNurturingScene { InitialRoom = room });
}
