using Toybox.Toys.Sounds;

namespace Mobbi.FoodFun;

/// <summary>Base class for the sub-scenes of the food play set.</summary>
abstract class FoodFunSubScene : SubScene
{
    /// <summary>Sets the music and the ambient sound of the sub-scene, and returns a sound bank for its other sounds.</summary>
    /// <param name="ambience">Name of the ambient sound. There is a version of the music for each of these names.</param>
    protected SoundBank AddSoundscape(string ambience)
    {
        SetLoops(ambience);
        return new(this, FoodSounds.Book);
    }

    void SetLoops(string ambience)
    {
        ViewSettings.musicLoop = FoodSounds.Book.GetClip($"mus_bakery_{ambience}_loop");
        ViewSettings.ambientLoop = FoodSounds.Book.GetClip(ambience);
    }

    /// <summary>
    /// Adds a person with the animations of the food play set. If the person can hold food, also adds the point at which the food is held.
    /// </summary>
    public T AddPerson<T>(Appearance appearance, Vector3 position, float yaw) where T : Human, new()
    {
        var person = base.AddRoundPerson<T>(appearance, position, yaw, animatorController: FoodAnimators.Person);
        if (person is FoodFunHuman foodHuman)
        {
            foodHuman.ItemHoldParent = person.Object.Require(HoldSockets.BothHands).Transform;
            foodHuman.snapRefTransform = person.Object.AddChild("Chest", new(0, 1.1f, 0)).Transform;
        }
        return person;
    }

    /// <summary>Returns the sound of a word spoken in a person's voice.</summary>
    public static SoundClip GetSpokenWord(Appearance appearance, string word) =>
        Sound.GetClip(Voice.ForAppearance(appearance).GetSoundName(word));

    /// <summary>Adds an inactive prefab for objects that are copied during play. Its dimensions are in toy units.</summary>
    public SceneObject AddToyTemplate(string name)
    {
        var template = MakeTemplate(name);
        template.Transform.Sizing = Sizing.Toy;
        return template;
    }

    /// <summary>Adds a toy without its collider. Touches are received by the collider of its parent.</summary>
    public SceneObject AddVisual(SceneObject sceneObject, Toy toy, Vector3 position = default, float scale = 1, float yaw = 0) =>
        Add(toy, position, yaw, scale, sceneObject.Transform).MakeCollidersTriggers();

    /// <summary>Adds steam to food that comes out of the oven.</summary>
    /// <param name="height">Height of the steam above the food's origin, in units.</param>
    public Steam AddSteam(SceneObject food, float height)
    {
        var steam = Add(SteamAndSuds.CreateSteam(FoodModels.SteamingTop), new(0, height, 0), scale: .55f, parent: food.Transform)
            .Require<Steam>();
        steam.worldSpace = false;
        steam.poolSize = 5;
        steam.rate = 2.5f;
        return steam;
    }
}
