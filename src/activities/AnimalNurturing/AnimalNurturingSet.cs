using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.AnimalNurturing;

namespace Mobbi.AnimalNurturing;

/// <summary>
/// Registers the play set in which the player looks after a pet. The pet's house is a single sub-scene with buttons for changing rooms.
/// </summary>
public static class AnimalNurturingSet
{
    /// <summary>Name of the play set's main scene, which the main menu loads.</summary>
    public const string SceneName = "AnimalNurturing";

    /// <summary>Returns the prefab of a happy pet, for overview pictures.</summary>
    public static IPrefab CreatePet(PetType pet) => new InteractiveToy($"{pet}", sceneObject =>
    {
        Pets.GetPrefab(pet).Build(sceneObject);
        sceneObject.Require<RiggedModelRenderer>().FaceOverride = (int)Expression.Happy;
    });

    /// <summary>Name of the sub-scene that contains the pet's house.</summary>
    internal const string HomeSceneName = $"{SceneName}/Home";

    public static void Register()
    {
        PetSounds.Book.Install();
        PlaySet.Register(SceneName, static () => new AnimalNurturingScene(),
            ("Home", static () => new HomeScene(), new(Text.AN_header, Goal.eq_care_others)));
        // These additional scene names open the house directly in a room.
        RegisterScene("Choice", room: null);
        foreach (var room in Enum.GetValues<RoomState>()) RegisterScene($"{room}", room);
    }

    static void RegisterScene(string name, RoomState? room) =>
        Scenes.Register($"{SceneName}/{name}", () => new AnimalNurturingScene { InitialRoom = room });
}
